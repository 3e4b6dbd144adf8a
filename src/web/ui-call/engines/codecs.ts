/** H.264 first, in the form that phones make and read in a chip of their own. */

type Codec = Pick<RTCRtpCodec, 'mimeType' | 'sdpFmtpLine'>;

const RANKS = ['video/vp8', 'video/vp9', 'video/av1'];

function rank({ mimeType, sdpFmtpLine = '' }: Codec): number {
  const type = mimeType.toLowerCase();
  if (type !== 'video/h264') return RANKS.includes(type) ? 2 + RANKS.indexOf(type) : 2 + RANKS.length;
  const plain = /profile-level-id=42e0/i.test(sdpFmtpLine) && /packetization-mode=1/.test(sdpFmtpLine);
  return plain ? 0 : 1;
}

/** The codecs in the order of preference; null leaves the platform's own. */
export function orderCodecs<C extends Codec>(codecs: readonly C[]): C[] | null {
  const sorted = [...codecs].sort((a, b) => rank(a) - rank(b));
  return sorted[0] && rank(sorted[0]) < 2 ? sorted : null;
}

export function preferCodecs(pc: RTCPeerConnection): void {
  try {
    const codecs = orderCodecs(RTCRtpReceiver.getCapabilities('video')?.codecs ?? []);
    if (!codecs) return;
    for (const transceiver of pc.getTransceivers())
      if (transceiver.receiver.track.kind === 'video') transceiver.setCodecPreferences(codecs);
  } catch {
    // The platform's own order does as well.
  }
}

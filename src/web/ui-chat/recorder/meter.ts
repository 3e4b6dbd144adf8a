/** How loud a microphone is. */

const WINDOW = 1024;
const EVERY_MS = 40;
const DEAF_MS = 1000;

/** Listens to a stream on an audio context, and answers how to ask for the level and how to end it. */
function listen(context: AudioContext, stream: MediaStream) {
  const source = context.createMediaStreamSource(stream);
  const analyser = context.createAnalyser();
  const hush = context.createGain();
  const samples = new Float32Array(WINDOW);
  analyser.fftSize = WINDOW;
  hush.gain.value = 0;
  // Some engines only work out what reaches the output.
  source.connect(analyser).connect(hush).connect(context.destination);
  if (context.state !== 'running') context.resume().catch(() => {});
  return {
    level(): number {
      analyser.getFloatTimeDomainData(samples);
      let sum = 0;
      for (const sample of samples) sum += sample * sample;
      return Math.sqrt(sum / WINDOW);
    },
    end() {
      source.disconnect();
      hush.disconnect();
    },
  };
}

/**
 * Tells the level 25 times a second until the answer is called. A context of the page that did not start together
 * with the microphone hears nothing: then it gets one of its own.
 */
export function meter(
  stream: MediaStream,
  context: AudioContext | null,
  tell: (level: number) => void,
): () => void {
  let own: AudioContext | null = null;
  let ear: ReturnType<typeof listen> | null = null;
  let hears = false;
  const listenOn = (on: AudioContext) => {
    try {
      ear?.end();
      ear = listen(on, stream);
    } catch {
      // Not at this rate. Without any meter the clip gets its shape once it is recorded.
    }
  };
  if (context) listenOn(context);
  let told = performance.now();
  const sampler = setInterval(() => {
    const level = ear?.level() ?? 0;
    hears ||= level > 0;
    // Timers of a page in the background come late: the level then stands for the whole gap.
    for (; performance.now() - told >= EVERY_MS / 2; told += EVERY_MS) tell(level);
  }, EVERY_MS);
  const check = setTimeout(() => {
    if (hears) return;
    const { sampleRate } = stream.getAudioTracks()[0]?.getSettings() ?? {};
    own = new AudioContext(sampleRate ? { sampleRate } : {});
    listenOn(own);
  }, DEAF_MS);
  return () => {
    clearInterval(sampler);
    clearTimeout(check);
    ear?.end();
    void own?.close();
  };
}

/** Sounds made in the page, and a phone app with a voice engine of its own. */
import { Phone } from '../../src/web/host/device/phone.ts';
import type { StandIn } from './stand-in.ts';

/** The address of a hum of that many seconds. */
export function clip(seconds: number, type = 'audio/wav'): string {
  const rate = 8000;
  const samples = Math.round(rate * seconds);
  const bytes = new DataView(new ArrayBuffer(44 + samples * 2));
  const head = [0x52494646, 0, 0x57415645, 0x666d7420, 0x10000000, 0x01000100, 0, 0, 0x02001000, 0x64617461];
  for (const [i, word] of head.entries()) bytes.setUint32(i * 4, word);
  bytes.setUint32(4, 36 + samples * 2, true);
  bytes.setUint32(24, rate, true);
  bytes.setUint32(28, rate * 2, true);
  bytes.setUint32(40, samples * 2, true);
  for (let i = 0; i < samples; i++) bytes.setInt16(44 + i * 2, 3000 * Math.sin(i / 5), true);
  return URL.createObjectURL(new Blob([bytes], { type }));
}

type Told = Record<string, unknown>;

/**
 * Stands on the page as the phone app does: it hears messages, and answers what carries an `ask`. Give its
 * questions to the stand-in host with `nvoice: phone.ask`.
 */
export function voicePhone(answers: Record<string, (told: Told) => Told>) {
  /** Every voice message, without the id of its question. */
  const heard: Told[] = [];
  const tell = (detail: Told) => dispatchEvent(new CustomEvent('xavo-native', { detail }));
  const bridge = {
    post(name: string, { ask, ...told }: Told) {
      if (name !== 'voice') return;
      heard.push(told);
      if (ask) setTimeout(() => tell({ ask, ...(answers[String(told.op)]?.(told) ?? { ok: true }) }));
    },
  };
  Object.assign(globalThis, { XavoNative: bridge });
  const phone = new Phone(bridge);
  addEventListener('xavo-native', (event) => phone.take((event as CustomEvent).detail));
  return {
    heard,
    ask: (command: Told) => phone.ask('voice', command),
    /** What the app tells by itself goes on to the screens. */
    lead: (door: StandIn) => phone.listen({ voice: (event) => door.send('nvoice', event) }),
    tell: (event: Told) => tell({ type: 'voice', ...event }),
  };
}

/** What winks.ts shows, as code of the page: a talk to play over, and a clock that only moves when told. */
import type { MessageOf } from '../../src/shared/contract/records.ts';
import { contact } from '../support/stand-in.ts';
import { message, talk } from '../support/talk.ts';
import { photo } from './copies-page.ts';

const LAKE = photo(600, 400);

const TALK: Partial<MessageOf<'msg'>>[] = [
  { text: 'Morning! Did the boat survive the storm?' },
  { text: 'It did. The cover is somewhere in Spain', mine: true },
  { text: 'We could go out on Saturday if the wind turns' },
  { text: 'Yes!', mine: true, reactions: { a: '❤️' } },
  { text: 'I will bring the good coffee, and Tom his guitar. You know what that means' },
  { text: 'Earplugs', mine: true },
  { kind: 'media', media: { kind: 'image', w: 600, h: 400, thumb: LAKE, state: 'ok' } } as never,
  { text: 'Took this there last autumn. Not a filter, I __promise__.' },
  { text: 'Sold. Nine at the pier?', mine: true },
  { text: 'Nine it is' },
];

/** So many messages, the newest as they are written above, and the line of a wink under them. */
export function door(count = TALK.length, wink = 'hearts') {
  const begin = Date.now() - count * 200_000;
  const lines = Array.from({ length: count }, (_, i) =>
    message({
      at: begin + i * 200_000,
      sent: true,
      seen: true,
      ...TALK.at((i - count) % TALK.length),
    } as never),
  );
  const last = message({ kind: 'wink', wink, mine: true, text: '' } as never);
  return talk(contact('Ines Duarte'), count ? [...lines, last] : []);
}

let now = performance.now();
let frames: FrameRequestCallback[] = [];
const moving: { animation: Animation; begun: number }[] = [];

/** From here on time stands still for what the page draws. */
export function hold(): void {
  performance.now = () => now;
  globalThis.requestAnimationFrame = (frame) => frames.push(frame);
  const { animate } = Element.prototype;
  Element.prototype.animate = function (...how) {
    const animation = animate.apply(this, how);
    animation.pause();
    animation.currentTime = 0;
    moving.push({ animation, begun: now });
    return animation;
  };
}

/** So many milliseconds pass, in frames of a display with this rate. */
export function pass(ms: number, rate = 60): void {
  for (const end = now + ms; now < end - 1; ) {
    now += 1000 / rate;
    for (const { animation, begun } of moving) animation.currentTime = now - begun;
    const due = frames;
    frames = [];
    for (const frame of due) frame(now);
  }
}

/** A wink has begun, and waits for its first frame. */
export const waits = (): boolean => frames.length > 0;

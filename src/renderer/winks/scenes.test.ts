/*
 * Plays whole scenes against a pen that records instead of painting, and checks what a frame shows
 * and which bubbles get moved. A fresh world of three bubbles is built before each test, and its
 * list and pokes are shared variables that tests replace or read. Time and chance are both under
 * control: frames advance by a fixed step and the random numbers come from a fixed seed. The last
 * tests call the landing, line-breaking and colour functions directly.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { WINKS, type WinkId } from '../winks.ts';
import type { Move } from './moves.ts';
import { luckOf } from './numbers.ts';
import type { Pen, Picture } from './pen.ts';
import { WINK_SCENES } from './scenes/index.ts';
import { linesOf, paletteOf, wordsOf } from './text3d.ts';
import { type Bubble, hit, type World } from './world.ts';

/** What was drawn: a picture's token, words, or the name of the pen's call. */
interface Mark {
  what: string;
  x: number;
  y: number;
  alpha: number;
}

/** A pen that notes what it draws, and where as long as it was only moved. */
function recorder() {
  // Only the offset and the opacity are tracked. Turning and scaling are ignored, so a mark's
  // place is the sum of the translations, not where a path was drawn.
  let state = { x: 0, y: 0, alpha: 1 };
  const saved: (typeof state)[] = [];
  let marks: Mark[] = [];
  const mark = (what: string) => marks.push({ what, ...state });
  // Calls that matter to the tests; others are accepted and do nothing.
  const calls: Record<string, (...args: never[]) => unknown> = {
    save: () => saved.push({ ...state }),
    restore: () => {
      const last = saved.pop();
      if (!last) throw new Error('restored more than was saved');
      state = last;
    },
    translate: (x: number, y: number) => Object.assign(state, { x: state.x + x, y: state.y + y }),
    drawImage: (pic: { token: string }) => mark(pic.token),
    fillText: mark,
    fill: () => mark('fill'),
    stroke: () => mark('stroke'),
    fillRect: () => mark('fillRect'),
  };
  const gradient = { addColorStop: () => {} };
  // Answers to any name, so scenes can use the whole canvas interface without a list of it here.
  const pen = new Proxy({} as Pen, {
    get: (_, name: string) => {
      if (name === 'globalAlpha') return state.alpha;
      return (...args: never[]) => {
        // A canvas silently skips many calls with NaN or infinite numbers; here they fail the
        // test, with the name of the call.
        for (const arg of args as unknown[])
          if (typeof arg === 'number' && !Number.isFinite(arg)) throw new Error(`${name}(${args})`);
        return name.startsWith('create') ? gradient : calls[name]?.(...args);
      };
    },
    set: (_, name, value) => {
      if (name === 'globalAlpha') {
        // A real canvas ignores an opacity outside 0 to 1 and keeps the old one, which would hide
        // the mistake.
        if (!(value >= 0 && value <= 1)) throw new Error(`opacity ${value}`);
        state.alpha = value;
      }
      // A set trap that doesn't return true makes the assignment throw in strict code.
      return true;
    },
  });
  return {
    pen,
    /** The marks since the last call. Whatever a frame changed about the pen has to be undone. */
    frame(): Mark[] {
      // An unmatched save, or an offset or opacity left changed, would carry over into the next
      // frame.
      expect(saved).toEqual([]);
      expect(state).toEqual({ x: 0, y: 0, alpha: 1 });
      const done = marks;
      marks = [];
      return done;
    },
  };
}

const [W, H] = [400, 700];
let list: Bubble[];
let pokes: [key: unknown, kind: Move['kind']][];
let world: World;
beforeEach(() => {
  pokes = [];
  const bubble = (key: string, x: number, y: number): Bubble => {
    return { key, el: {} as HTMLElement, x, y, w: 180, h: 60, r: 20 };
  };
  // The first key is a name that plain objects treat specially, so code that files bubbles under
  // their keys in such an object would stumble.
  list = [bubble('__proto__', 10, 150), bubble('b', 200, 320), bubble('c', 10, 480)];
  world = {
    ...{ stage: {} as Element, dark: false, W, H },
    // A getter, so that a test can swap the list in mid-scene and the scene sees the new one.
    get list() {
      return list;
    },
    of: (key) => list.find((one) => one.key === key) ?? null,
    origin: () => ({ x: W / 2, y: H - 34 }),
    // Notes the move instead of animating; the elements here are empty objects.
    poke: ({ key }, { kind }) => pokes.push([key, kind]),
  };
});

/** Plays a scene from its first frame; the result goes on to a time and answers what that frame shows. */
function play(id: WinkId, rate = 60) {
  // A simple multiplying generator: the first number is 7 * 48271 / 2147483647, about 0.00016.
  // Each play starts from the same seed, so its scenes repeat exactly.
  let seed = 7;
  const luck = luckOf(() => {
    seed = (seed * 48271) % 2147483647;
    return seed / 2147483647;
  });
  const pic = (token: string) => ({ token, complete: true, naturalWidth: 128 }) as unknown as Picture;
  const measure = (words: string) => words.length * 60;
  const scene = WINK_SCENES[id](world, { luck, pic, measure }, 'Hip hip hurray');
  const { pen, frame } = recorder();
  let t = 0;
  let shown: Mark[] = [];
  // Time only goes forward: a later call goes on from the frame after the last one, and a call
  // that reaches no new frame returns the old marks.
  const until = (end: number) => {
    for (; t <= end; t += 1000 / rate) {
      // The first frame moves nothing; after that f is 2 at 30 frames a second and about 0.42 at
      // 144.
      scene.draw(pen, t, t ? 60 / rate : 0, scene.dur);
      shown = frame();
    }
    // What fills a ground has its opacity in its colours.
    return shown.filter(({ what, alpha }) => what !== 'fillRect' && alpha > 0.001);
  };
  return { scene, until };
}

const within = ({ x, y }: Mark, { x: left, y: top, w, h }: Bubble) =>
  x >= left && x <= left + w && y >= top && y <= top + h;

describe.each(WINKS)('$id', ({ id }) => {
  it.each([30, 60, 144])('draws all along at %d frames a second, and has faded when it ends', (rate) => {
    const { scene, until } = play(id, rate);
    for (const part of [0.1, 0.3, 0.5, 0.7, 0.85]) expect(until(scene.dur * part)).not.toEqual([]);
    // Going one frame length further makes sure that the last frame shown lies after the end.
    expect(until(scene.dur + 1000 / rate)).toEqual([]);
  });

  it('plays without a bubble', () => {
    // Emptied before play, because a scene may read the bubbles while it is being made.
    list = [];
    const { scene, until } = play(id);
    expect(until(scene.dur / 2)).not.toEqual([]);
    until(scene.dur);
    expect(pokes).toEqual([]);
  });
});

it('seats fourteen hearts on the bubbles; they scroll along, and hide with their bubble', () => {
  const { until } = play('hearts');
  // A seated heart is known by its height alone, exactly 2 px below a bubble's upper edge.
  const seated = (marks: Mark[]) => marks.filter(({ y }) => list.some((bubble) => y === bubble.y + 2));
  expect(seated(until(3400))).toHaveLength(14);
  // The half pixel keeps the new heights from matching hearts that stayed where they were.
  list = list.map((bubble) => ({ ...bubble, y: bubble.y - 100.5 }));
  expect(seated(until(3450))).toHaveLength(14);
  const gone = list.pop();
  const left = seated(until(3480)).length;
  expect(left).toBeLessThan(14);
  list.push(gone as Bubble);
  expect(seated(until(3500))).toHaveLength(14);
  expect(pokes.filter(([, kind]) => kind === 'beat')).toHaveLength(3);
});

it('kisses every bubble before one twice', () => {
  const { until } = play('kiss');
  const stamps = until(3200).filter(({ what }) => what === '💋');
  // Three bubbles and four stamps: each has at least one, so the fourth is a second kiss.
  expect(stamps).toHaveLength(4);
  for (const bubble of list) expect(stamps.some((stamp) => within(stamp, bubble))).toBe(true);
});

it('lets confetti lie on bubbles and on the floor, and nowhere else', () => {
  const { until } = play('confetti');
  const before = until(3900);
  const after = until(3990);
  // Paper with exactly the same place in two frames 90 ms apart counts as lying; whatever still
  // falls has moved.
  const lying = after.filter(({ x, y }) => before.some((mark) => mark.x === x && mark.y === y));
  expect(lying.length).toBeGreaterThan(50);
  for (const { y } of lying)
    expect(y > H - 5 || list.some((bubble) => y < bubble.y && y > bubble.y - 2.3)).toBe(true);
});

it.each<[WinkId, Move['kind'][]]>([
  ['laugh', ['laugh', 'bump']],
  ['fireworks', ['push']],
  ['congrats', ['bump']],
  ['text3d', ['push', 'bump']],
  ['rain', ['jolt']],
  ['sun', ['squish']],
])('%s moves the bubbles', (id, kinds) => {
  const { scene, until } = play(id);
  until(scene.dur);
  // Compares the kinds of moves, not how many there were or in which order they came.
  expect([...new Set(pokes.map(([, kind]) => kind))].sort()).toEqual(kinds.sort());
});

it('lands only what falls onto an upper edge', () => {
  // The first bubble's upper edge is at 150 and its left side at 10. A fall from 151 still counts,
  // one from 152 doesn't, and neither does one at x = 12, too near the corner.
  const at = (x: number, y0: number, y1: number) => hit(list, x, y0, y1)?.key;
  expect([at(100, 140, 155), at(100, 151, 155), at(100, 152, 155), at(12, 140, 155)]).toEqual([
    '__proto__',
    '__proto__',
    undefined,
    undefined,
  ]);
  // A long step lands on the first edge in its way.
  expect(at(100, 100, 600)).toBe('__proto__');
});

// Eleven characters stay on one line and twelve are split, unless there is no space to split at.
// The split evens the lines out: "aaaaa" and "b cccc" rather than "aaaaa b" and "cccc". Blank text
// gets a default.
it.each([
  ['  ', ['Xavo!']],
  ['Happy birth', ['Happy birth']],
  ['Happy birthd', ['Happy', 'birthd']],
  ['aaaaa b cccc', ['aaaaa', 'b cccc']],
  ['Congratulations', ['Congratulations']],
  // The cut would go through the cake.
  ['Happy birthday to you, 🎂', ['Happy birthday', 'to you,']],
])('sets "%s" in lines', (text, lines) => {
  expect(linesOf(wordsOf(text))).toEqual(lines);
});

// Fixed colours are expected, so a change in how words choose their palette shows up here.
it('gives the same words the same colours, however long they are', () => {
  const colours = ['Happy birthday 🎂', 'zzzzzzzzzzzzzzzzzzzzzzzz', 'a', 'b'].map(
    (words) => paletteOf(words)[2],
  );
  expect(colours).toEqual(['#1fb86b', '#ff9f1c', '#b34dff', '#1a6ff0']);
});

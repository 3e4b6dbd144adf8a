/** The thin bars over a meteor: one for each that its author has up. */
import { html, qsa, setHtml } from '../ui/index.ts';

interface Bars {
  count(all: number): void;
  /** This one is next: those before it are full, the others empty. */
  begin(place: number): void;
  /** It goes from this part of its length to its end, or stands there when it has no time. */
  run(from: number, ms: number): void;
}

export function createBars(node: HTMLElement): Bars {
  let fills: HTMLElement[] = [];
  let now: HTMLElement | undefined;
  let running: Animation | undefined;
  const fill = (one: HTMLElement, part: number) => one.style.setProperty('--p', String(part));

  return {
    count(all) {
      setHtml(node, html`${Array.from({ length: all }, () => html`<i><i></i></i>`)}`);
      fills = qsa('i > i', node);
    },
    begin(place) {
      running?.cancel();
      now = fills[place];
      for (const [i, one] of fills.entries()) fill(one, i < place ? 1 : 0);
    },
    run(from, ms) {
      running?.cancel();
      if (!now) return;
      fill(now, from);
      const way = { transform: [`scaleX(${from})`, 'scaleX(1)'] };
      if (ms) running = now.animate(way, { duration: ms, fill: 'forwards' });
    },
  };
}

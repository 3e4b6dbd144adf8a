/** The space that something leaves in the list. */
import { clamp } from '../../renderer/curves.ts';
import { px } from '../ui/index.ts';

/**
 * Closes the element's space and removes it. What lies below stays where it is on the screen, what lies above
 * comes down; `onShift` hears how far the list was really scrolled for it. A list at its top, or too short to
 * scroll, can't be: then what lies below comes up.
 */
export function collapse(
  node: HTMLElement,
  scroller: HTMLElement,
  ms = 380,
  onShift: (delta: number) => void = () => {},
  now: () => number = () => performance.now(),
): Promise<void> {
  return new Promise((done) => {
    if (!node.isConnected) return done();
    const height = node.getBoundingClientRect().height;
    const { marginTop, marginBottom } = getComputedStyle(node);
    const [top, bottom] = [px(marginTop), px(marginBottom)];
    // Nothing of it is seen any more, and a padding would keep its last pixels open.
    Object.assign(node.style, {
      overflow: 'hidden',
      boxSizing: 'border-box',
      paddingBlock: '0',
      minHeight: '0',
    });
    node.style.height = `${height}px`;
    const started = now();
    let last = height + top + bottom;
    /** Lists scroll by whole pixels of the screen: what one frame could not take the next one does. */
    let owed = 0;

    const frame = () => {
      if (!node.isConnected) return done();
      const k = clamp((now() - started) / ms);
      const left = (1 - k) ** 3;
      const before = scroller.scrollTop;
      node.style.height = `${height * left}px`;
      node.style.marginTop = `${top * left}px`;
      node.style.marginBottom = `${bottom * left}px`;
      const total = (height + top + bottom) * left;
      owed += last - total;
      last = total;
      if (owed !== 0) {
        scroller.scrollTop = before - owed;
        const moved = scroller.scrollTop - before;
        owed += moved;
        // More than rounding: the list is at its end.
        if (Math.abs(owed) >= 1) owed = 0;
        if (moved !== 0) onShift(moved);
      }
      if (k < 1) {
        requestAnimationFrame(frame);
        return;
      }
      const place = scroller.scrollTop;
      node.remove();
      scroller.scrollTop = place;
      done();
    };
    requestAnimationFrame(frame);
  });
}

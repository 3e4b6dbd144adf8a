/** Files that a lost line cut off, on their way up or down: they go again by themselves once it is back. */
import type { MediaRecord } from '../../contract/records.ts';
import type { Cx } from '../base/context.ts';

/** A film that never gets there would use up what somebody pays for. */
const MOST = 10;

const cuts = new WeakMap<MediaRecord, number>();

/** Waits until the line is back. False when this file has been cut off too often. */
export async function lineBack(cx: Cx, media: MediaRecord): Promise<boolean> {
  const times = (cuts.get(media) ?? 0) + 1;
  cuts.set(media, times);
  if (times > MOST) return false;
  await new Promise<void>((go) => cx.run.cut.push(go));
  return true;
}

export function tellLine(cx: Cx): void {
  for (const go of cx.run.cut.splice(0)) go();
}

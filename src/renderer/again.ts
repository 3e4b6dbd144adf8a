/** The first time at once: most often the cloud has just taken in a new version. Then not to burden a broken one. */
const FIRST_MS = 1_000;
const LATER_MS = 10_000;

let asked = false;

/**
 * Loads the page again since a file that it can't do without could not be had: the line failed, or a new version took
 * the place of this one while it was loading.
 */
export function loadAgain(): void {
  if (asked) return;
  asked = true;
  const [before] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  setTimeout(() => location.reload(), before?.type === 'reload' ? LATER_MS : FIRST_MS);
}

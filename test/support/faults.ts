import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';

/** Serious faults that an automatic check finds for those who hear a page or see it otherwise. */
export async function faultsOf(page: Page): Promise<(place?: string) => Promise<string[]>> {
  await page.evaluate(readFileSync('node_modules/axe-core/axe.min.js', 'utf8'));
  return (place = 'html') =>
    page.evaluate(
      `axe.run('${place}', { rules: { region: { enabled: false } } }).then(({ violations }) => violations.filter(({ impact }) => impact === 'serious' || impact === 'critical').map(({ id, nodes }) => id + ' ' + nodes.map((node) => node.html).join()))`,
    );
}

/** `npx tsx test/look/updates.ts`: pictures of the window for new versions and notices, in three languages. */
import { mkdirSync } from 'node:fs';
import type { Notice, Release, UpdateView } from '../../src/shared/contract/update.ts';
import { closeBrowser } from '../support/browser.ts';
import { openUpdatePage } from '../support/update-page.ts';

const FOLDER = '/tmp/xavo-updates';
mkdirSync(FOLDER, { recursive: true });

const release: Release = {
  version: '2.10.0',
  date: '2027-03-03',
  url: '',
  notes: {
    en: 'Hello again.\n- Calls with several people\n- Winks that you draw\n\nThank you for all your letters.',
    de: '- Anrufe mit mehreren Personen\n- Zwinker, die du selbst zeichnest\n\nDanke für all eure Briefe.',
    ar: '- مكالمات مع عدة أشخاص\n- غمزات ترسمها بنفسك\n\nشكرا على رسائلكم.',
  },
};
const notice: Notice = {
  id: '1',
  kind: 'celebration',
  title: 'One year of Xavo!',
  body: 'A year ago the first two people said hello.\n\n- Thank you\n- And to many more',
  button: 'See the pictures',
  url: 'https://example.org',
};
const check = { mode: 'update', mine: '2.5.0' } as const;
const VIEWS: Record<string, UpdateView> = {
  found: { ...check, state: 'found', release },
  bare: { ...check, state: 'found', release: { ...release, date: '2026-13-45', notes: {} } },
  long: { ...check, state: 'found', release: { ...release, notes: { en: '- One more thing\n'.repeat(60) } } },
  checking: { ...check, state: 'checking', release: null },
  current: { ...check, state: 'current', release: null },
  failed: { ...check, state: 'failed', release: null },
  notice: { mode: 'notice', notice },
  warning: { mode: 'notice', notice: { ...notice, kind: 'warning', body: '', button: '' } },
};

for (const lang of ['en', 'de', 'ar'])
  for (const [name, view] of Object.entries(VIEWS)) {
    const { page } = await openUpdatePage(view, lang);
    await page.waitForTimeout(400);
    await page.screenshot({ path: `${FOLDER}/${lang}-${name}.png` });
    await page.context().close();
  }
await closeBrowser();

import { expect, it } from 'vitest';
import { browserKind, findKind, kindClasses, webSystem } from './kinds.ts';

const MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko)';
const PHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15';

it.each([
  [`${PHONE} Version/17.0 Mobile/15E148 Safari/604.1`, 'iPhone Web', 'Web, Safari, iPhone'],
  [`${MAC} Version/17.0 Mobile/15E148 Safari/604.1`, 'iPad Web', 'Web, Safari, Mac'],
  [`${MAC} Version/17.0 Safari/605.1.15`, 'Web', 'Web, Safari, Mac'],
  ['(Linux; Android 14) Chrome/120.0 Mobile Safari/537.36', 'Android Web', 'Web, Chrome, Android'],
  ['(Windows NT 10.0) Chrome/120.0 Safari/537.36 Edg/120.0', 'Web', 'Web, Edge, Windows'],
  ['something else', 'Web', 'Web'],
])('knows the browser of "%s"', (agent, device, system) => {
  expect([browserKind(agent), webSystem(agent)]).toEqual([device, system]);
});

it.each([
  [{}, 'web', [], 'https://xavo.test', 'emoji/'],
  [{ XAVO_CLOUD: 'https://cloud.test/' }, 'web', [], 'https://cloud.test', 'https://cloud.test/web/emoji/'],
  // The phone app goes before a desktop program; a bridge without `post` is none.
  [
    { XavoNative: { post() {} }, XavoDesktop: { post() {} } },
    'ios',
    ['native'],
    'https://xavo.test',
    'emoji/',
  ],
  [{ XavoNative: {} }, 'web', [], 'https://xavo.test', 'emoji/'],
  [
    { XavoDesktop: { post() {}, platform: 'windows', cloud: 'https://cloud.test' } },
    ...(['windows', ['desktop', 'win'], 'https://cloud.test', 'https://cloud.test/web/emoji/'] as const),
  ],
])('finds where the page lives by %o', (globals, platform, classes, cloud, emoji) => {
  const page = { location: { origin: 'https://xavo.test' }, navigator: { userAgent: '' }, ...globals };
  const kind = findKind(page);
  expect(kind).toMatchObject({ platform, cloud, emoji });
  expect(kindClasses(kind)).toEqual(classes);
});

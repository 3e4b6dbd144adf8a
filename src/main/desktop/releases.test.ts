import { afterEach, expect, test, vi } from 'vitest';
import type { ShellPlatform } from '../../shared/contract/shell.ts';
import { DOWNLOAD_HOST } from './cloud.ts';
import { newer, Releases, readRelease } from './releases.ts';

afterEach(() => void vi.unstubAllEnvs());

test.each([
  ['2.10.0', '2.9.9', true],
  ['2.5', '2.5.0', false],
  ['2.5.0.1', '2.5.0', true],
  ['2.4.9', '2.5', false],
])('%s is newer than %s: %s', (a, b, answer) => {
  expect(newer(a, b)).toBe(answer);
});

test('reads what is a release, and of it what can be trusted', () => {
  const read = (more: object) => readRelease({ version: ' 2.10.0 ', ...more });
  for (const version of ['v2.10', '2.10-beta', '2', '1.2.3.4.5', '12345.0', 2.1, undefined])
    expect(read({ version })).toBeNull();
  const host = `https://${DOWNLOAD_HOST}`;
  expect(
    read({ date: '2027-03-03', url: `${host}/x`, notes: { en: 'n'.repeat(7000), de: 7, pt: '' } }),
  ).toEqual({
    version: '2.10.0',
    date: '2027-03-03',
    url: `${host}/x`,
    notes: { en: 'n'.repeat(6000), pt: '' },
  });
  const bare = { version: '2.10.0', date: '', url: '', notes: {} };
  expect(read({ date: 'today', url: `${host}.example.org/x`, notes: 'new' })).toEqual(bare);
  expect(read({ url: `http://${DOWNLOAD_HOST}/x` })).toEqual(bare);
  expect(read({ url: host })?.url).toBe(host);
});

const LIST = {
  version: '2.10.0',
  mac: { file: 'xavo.dmg' },
  win: { file: '../xavo.exe' },
  linux: { file: 'xavo.AppImage', deb: { file: 'xavo.deb' } },
};

test.each<[ShellPlatform, string, string]>([
  ['mac', '', '/download/xavo.dmg'],
  ['windows', '', '/#download'],
  ['linux', '', '/download/xavo.deb'],
  ['linux', '/home/ada/xavo.AppImage', '/download/xavo.AppImage'],
])('on %s (%s) the program is at %s', async (system, image, address) => {
  vi.stubEnv('APPIMAGE', image);
  const cloud = 'https://cloud.example';
  let list: unknown;
  const ask = async (path: string) => (path === '/download/latest.json' ? list : undefined);
  const releases = new Releases({ cloud, ask, system, hello: async () => null });
  expect(await releases.newest()).toBeNull();
  const release = { version: '2.10.0', date: '', notes: {}, url: '' };
  expect(releases.address(release)).toBe(`${cloud}/#download`);
  // Without any other word the list tells of the release itself, and the last good one stays.
  for (list of [LIST, undefined]) expect(await releases.newest()).toEqual(release);
  expect(releases.address(release)).toBe(cloud + address);
  expect(releases.address({ ...release, url: 'https://own.example' })).toBe('https://own.example');
});

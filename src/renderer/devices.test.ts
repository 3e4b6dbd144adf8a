import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import { closeBrowser, modulePage } from '../../test/support/browser.ts';

/** The browser's own pretended devices; `asked` counts how often the system's list was read. */
const PAGE = `
  import { Devices } from './src/renderer/devices.ts';
  const media = navigator.mediaDevices;
  const list = media.enumerateDevices.bind(media);
  window.asked = 0;
  media.enumerateDevices = () => (asked++, list());
  const tracks = async (saved, options) =>
    (await Devices.open(saved, options))?.getTracks().map((track) => track.kind + ' ' + track.label) ?? null;
  await media.getUserMedia({ audio: true, video: true });
  Object.assign(window, { Devices, tracks });`;

let page: Awaited<ReturnType<typeof modulePage>>;
beforeEach(async () => {
  page = await modulePage({ code: PAGE });
  await page.waitForFunction('window.Devices');
});
afterAll(closeBrowser);

describe('media devices', () => {
  test('a microphone that came back with a new id is found by its name', async () => {
    const label = 'Fake Audio Input 2';
    expect(await page.evaluate(`tracks({ mic: { id: 'gone', label: '${label}' } })`)).toEqual([
      `audio ${label}`,
    ]);
  });

  test('a chosen device that is gone gives way to the system its own', async () => {
    expect(
      await page.evaluate(
        `tracks({ mic: { id: 'gone', label: '' }, cam: { id: 'gone', label: 'x' } }, { video: true })`,
      ),
    ).toEqual([expect.stringMatching(/^audio Fake Default/), expect.stringMatching(/^video fake/)]);
  });

  test('without a camera a video call opens with sound; refused altogether it opens nothing', async () => {
    await page.evaluate(`{
      const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
      window.refuse = (what) => { navigator.mediaDevices.getUserMedia = (c) => what in c && c[what] ? Promise.reject(new Error()) : open(c); };
      refuse('video');
    }`);
    expect(await page.evaluate('tracks({}, { video: true })')).toEqual([expect.stringMatching(/^audio/)]);
    await page.evaluate(`refuse('audio')`);
    expect(await page.evaluate('tracks({}, { video: true })')).toBeNull();
  });

  test('the same choice is looked up again after a minute, another name at once', async () => {
    const lookUps = await page.evaluate(`(async () => {
      const now = performance.now();
      const at = async (seconds, label) => {
        performance.now = () => now + seconds * 1000;
        await Devices.resolve('audioinput', { id: 'x', label });
        return asked;
      };
      return [await at(0, 'a'), await at(30, 'a'), await at(61, 'a'), await at(62, 'b')];
    })()`);
    expect(lookUps).toEqual([1, 1, 2, 3]);
  });
});

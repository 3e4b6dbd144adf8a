/** What the program is to the computer: tray, menus, attention, new versions. */
import { describe, expect, test } from 'vitest';
import type { TestAccount } from '../core/support.ts';
import { hasDisplay } from '../support/display.ts';
import { until } from '../support/wait.ts';
import { useDesk } from './desk.ts';
import type { DesktopProgram } from './support.ts';

const RELEASE = { version: '2.10.0', date: '2027-03-03', notes: { en: '- Calls\n- Winks' } };
const NOTICE = {
  title: '<img src=x onerror="globalThis.hurt = 1">',
  body: 'Hello\n- one',
  button: 'Go',
  url: 'http://example.org',
};

describe.skipIf(!hasDisplay())('the desktop program at home', () => {
  const desk = useDesk({ settings: { release: RELEASE, notice: NOTICE } });

  const journal = async (program: DesktopProgram, name: string) =>
    (await program.ask('journal')).filter(([what]) => what === name).map(([, ...details]) => details);
  const tip = async (program: DesktopProgram) => (await journal(program, 'tray')).at(-1)?.[1];

  /** Calls somebody, and answers the signals that have reached them. */
  async function ring(program: DesktopProgram, { route, events }: TestAccount): Promise<() => string[]> {
    const row = `document.querySelector('[data-route="${route}"]')`;
    const button = `document.querySelector('#chat [data-act="voice"]')`;
    for (const pressed of [row, button]) {
      await program.until(`!!${pressed}`);
      await program.evaluate(`${pressed}.click()`);
    }
    const signals = () =>
      events.flatMap((one) => (one.name === 'rtc' ? [(one.data.data as { kind: string }).kind] : []));
    await until(() => signals().includes('offer'));
    return signals;
  }

  test('tells the status both ways, calls for attention, leads everywhere and ends a call as it quits', async () => {
    const program = await desk.open();
    expect(await tip(program)).toBe('Xavo Radovoriz: Offline');
    await program.call('createAccount', { name: 'Ada' });
    const grace = await desk.friend(program, 'Grace');
    const seen = () => grace.core.snapshot().contacts.find(({ route }) => route === grace.mine)?.status;
    await until(seen, (status) => status === 'online');

    for (const text of ['One', 'Two', 'Three']) grace.core.say(grace.mine, text);
    await until(
      () => tip(program),
      (text) => text === 'Xavo Radovoriz: Online (3)',
    );
    await program.ask('choose', 'tray', 'Busy');
    await until(seen, (status) => status === 'busy');
    await until(
      () => tip(program),
      (text) => text === 'Xavo Radovoriz: Busy (3)',
    );
    await program.ask('choose', 'tray', 'Online');
    await until(seen, (status) => status === 'online');

    // Ten minutes pass, for the page and for the cloud that checks the page's clock.
    await program.ask('idle', 700);
    desk.cloud.shift(601_000);
    await program.evaluate('{ const now = Date.now; Date.now = () => now() + 601_000; }');
    await until(seen, (status) => status === 'away');
    await program.ask('idle', 1);
    await program.ask('wake');
    await until(seen, (status) => status === 'online');

    const place = () => program.evaluate('[screenX, screenY].join()');
    const stood = await place();
    await program.evaluate(`XavoDesktop.post('attention', { kind: 'nudge' });
      setTimeout(() => XavoDesktop.post('attention', { kind: 'nudge' }), 150)`);
    await until(place, (now) => now !== stood);
    await until(place, (now) => now === stood);

    const top = `[...document.querySelectorAll('.sheet h2')].at(-1)?.textContent`;
    const tab = (name: string) => `document.querySelector('#tabbar .on')?.dataset.tab === '${name}'`;
    for (const [label, shows] of [
      ['New group', `${top} === 'New group'`],
      ['New event', `${top} === 'New event'`],
      ['You', tab('me')],
      ['Conversations', tab('chats')],
    ] as const) {
      await program.ask('choose', 'bar', label);
      await program.until(shows);
    }

    // Chromium has no menus: the program hears their keys, and keeps the browser's own from the person.
    const press = (key: string) =>
      program.evaluate(`document.body.dispatchEvent(
        new KeyboardEvent('keydown', { key: '${key}', ctrlKey: true, bubbles: true, cancelable: true }))`);
    expect([await press('c'), await press('p'), await press('3')]).toEqual([true, false, false]);
    await program.until(tab('me'));
    await press('1');
    await program.until(tab('chats'));

    const signals = await ring(program, grace);
    await program.ask('choose', 'tray', 'Quit Xavo Radovoriz');
    await program.ended;
    await until(() => signals().includes('end'));
  });

  test('ends a call also when a signal ends the program', async () => {
    const program = await desk.open();
    await program.call('createAccount', { name: 'Ada' });
    const grace = await desk.friend(program, 'Grace');
    grace.core.say(grace.mine, 'Call me');
    const signals = await ring(program, grace);
    program.interrupt();
    expect(await program.ended).toBe(0);
    await until(() => signals().includes('end'));
  });

  test('shows a new version first and then the notice that came with it, where no account can be reached', async () => {
    const program = await desk.open();
    const page = (code: string) => program.ask('evaluateUpdate', code).catch(() => '');
    const shows = (text: string) =>
      until(
        () => page('document.body.innerText'),
        (shown) => String(shown).includes(text),
      );
    const press = (act: string) => page(`document.querySelector('[data-act="${act}"]').click()`);

    await program.ask('pass', 20_000);
    await shows('2.10.0 is from March 3, 2027.');
    expect(await program.evaluate('XavoDesktop.update()')).toBe('2.10.0');
    expect(await page('typeof XavoDesktop + localStorage.length')).toBe('undefined0');
    await press('later');
    await shows(NOTICE.title);
    expect(await page('[globalThis.hurt, document.querySelectorAll("footer button").length].join()')).toBe(
      ',1',
    );
    await press('close');
    await until(
      () => program.ask('windows'),
      (count) => count === 1,
    );

    // Put off, and the notice was given; asked by hand it is there all the same.
    await program.ask('choose', 'tray', 'Check for Updates...');
    await shows('Download Xavo 2.10.0');
    await press('download');
    await until(
      () => program.ask('windows'),
      (count) => count === 1,
    );
    expect(await journal(program, 'openOut')).toEqual([[`${desk.cloud.url}/#download`]]);
  });
});

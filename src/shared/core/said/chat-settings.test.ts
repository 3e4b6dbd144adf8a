import { describe, expect, it } from 'vitest';
import type { Route } from '../../contract/ids.ts';
import { testCore } from '../base/testing.ts';
import { applyTheme, chatMeta, muted, setChat, setChatTheme } from './chat-settings.ts';

describe('conversation settings', () => {
  it('hold at most four favorites, contacts only, and vanish when all are off', () => {
    const core = testCore();
    const routes = [1, 2, 3, 4, 5].map((n) => core.contact(n));
    const favored = routes.map((route) => !!setChat(core.cx, route, { fav: true })?.fav);
    expect(favored).toEqual([true, true, true, true, false]);
    expect(setChat(core.cx, 'g:team' as Route, { fav: true })?.fav).toBe(0);
    expect(setChat(core.cx, 'x:1' as Route, { pin: true })).toBeNull();
    const [first] = routes as [Route];
    setChat(core.cx, first, { pin: true });
    setChat(core.cx, first, { fav: false });
    expect(core.cx.state.chats.get(first)?.pin).toBe(core.time.device);
    setChat(core.cx, first, { pin: false });
    expect(core.cx.state.chats.has(first)).toBe(false);
  });

  it('end a silence by themselves', () => {
    const core = testCore();
    const route = core.contact(1);
    const mute = core.time.device + 1000;
    setChat(core.cx, route, { mute });
    expect([muted(core.cx, route), chatMeta(core.cx, route).mute]).toEqual([true, mute]);
    core.time.device = mute;
    expect([muted(core.cx, route), chatMeta(core.cx, route).mute]).toEqual([false, 0]);
  });
});

describe('themes', () => {
  const notes = (core: ReturnType<typeof testCore>, route: Route) =>
    core.cx.state.convs.get(route)?.list.map((note) => note.kind === 'sys' && note.text);

  it('leave one note each; own ones read back from the log change nothing', () => {
    const core = testCore();
    const route = core.contact(1);
    expect(setChatTheme(core.cx, route, 'love')).toBe(true);
    expect(setChatTheme(core.cx, route, 'xmas')).toBe(true);
    const shown = core.queued().flatMap((p) => {
      if (p.t !== 'out' || p.p.t !== 'theme') return [];
      applyTheme(core.cx, route, p.p.theme, { mine: true, name: '', mid: p.p.mid, at: p.p.at });
      return [chatMeta(core.cx, route).theme];
    });
    expect(shown).toEqual(['xmas', 'xmas']);
    expect(notes(core, route)).toEqual([
      "You changed the theme to Valentine's Day.",
      'You changed the theme to Christmas.',
    ]);
  });

  it('from a clock ahead are dated two minutes from now at most; an unknown one turns the theme off', () => {
    const core = testCore();
    const route = core.contact(1);
    applyTheme(core.cx, route, 'easter', { mine: false, name: 'Ann', mid: 'a', at: core.time.device });
    const at = core.time.device + 3_600_000;
    applyTheme(core.cx, route, 'constructor', { mine: false, name: 'Ann', mid: 'b', at });
    expect(notes(core, route)).toEqual(['Ann changed the theme to Easter.', 'Ann turned the theme off.']);
    expect(core.cx.state.convs.get(route)?.list[1]?.at).toBe(core.time.device + 120_000);
    expect(core.cx.state.chats.has(route)).toBe(false);
  });

  it('chosen by two at once are the same for both, also when one clock is an hour ahead', () => {
    const [ann, ben] = [testCore(), testCore()];
    const route = ann.contact(1);
    ben.contact(1);
    ben.time.device += 3_600_000;
    const told = (core: typeof ann) =>
      core.cx.state.outbox.splice(0).flatMap((item) => (item.kind === 'send' ? [item.payload] : []));
    const hear = (core: typeof ann, payloads: ReturnType<typeof told>) => {
      for (const p of payloads)
        if (p.t === 'theme')
          applyTheme(core.cx, route, p.theme, { mine: false, name: '', mid: p.mid, at: p.at, born: 1 });
    };
    for (const [one, other] of [
      ['love', 'xmas'],
      ['easter', 'love'],
    ] as const) {
      setChatTheme(ann.cx, route, one);
      setChatTheme(ben.cx, route, other);
      const [fromAnn, fromBen] = [told(ann), told(ben)];
      hear(ann, fromBen);
      hear(ben, fromAnn);
      expect(chatMeta(ann.cx, route).theme).toBe(chatMeta(ben.cx, route).theme);
    }
    setChatTheme(ann.cx, route, '');
    hear(ben, told(ann));
    expect([ann, ben].map((core) => chatMeta(core.cx, route).theme)).toEqual(['', '']);
  });

  it('are not chosen with somebody who is not accepted yet', () => {
    const core = testCore();
    expect(setChatTheme(core.cx, core.contact(1, { pending: true }), 'love')).toBe(false);
    expect(core.queued()).toEqual([]);
  });
});

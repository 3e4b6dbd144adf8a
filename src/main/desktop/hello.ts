/** The usage ping: that this installation is in use, and on what. Its answer may bring a notice and a release. */
import type { ShellPlatform } from '../../shared/contract/shell.ts';
import { lang } from '../../shared/i18n/index.ts';
import { fields } from '../../shared/values.ts';
import type { AskCloud } from './asking.ts';
import type { Computer } from './computer.ts';
import type { Person } from './person.ts';
import type { Preferences } from './preferences.ts';

interface HelloOptions {
  ask: AskCloud;
  system: ShellPlatform;
  version: string;
  prefs: Preferences;
  person: Pick<Person, 'account'>;
  /** Empty texts until they are known. */
  computer(): Computer;
  notice(notice: unknown): void;
}

const SYSTEMS: Readonly<Record<ShellPlatform, string>> = {
  mac: 'macOS',
  windows: 'Windows',
  linux: 'Linux',
};

/** Answers what says hello and gives the release that came back, as it came. */
export function createHello(options: HelloOptions): () => Promise<unknown> {
  const { ask, system, version, prefs, person, computer, notice } = options;
  let opened = true;
  return async () => {
    const { name, os, model } =
      prefs.get('shareStats') === false ? { name: '', os: SYSTEMS[system], model: '' } : computer();
    const answer = await ask('/v1/hello', {
      id: prefs.installId(),
      platform: system,
      app: version,
      lang,
      account: person.account,
      name,
      os,
      model,
      opened,
    });
    if (answer === undefined) return null;
    opened = false;
    const said = fields(answer);
    if (said?.notice) notice(said.notice);
    return said?.release ?? null;
  };
}

/** A display, a cloud and a home folder for the desktop program's journeys. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { type CloudOptions, type LocalCloud, startCloud } from '../../local-cloud/index.ts';
import type { AccountId } from '../../src/shared/contract/ids.ts';
import { contactRoute } from '../../src/shared/core/base/clean.ts';
import { stopAll, type TestAccount, testAccount } from '../core/support.ts';
import { type Display, hasDisplay, openDisplay } from '../support/display.ts';
import { until } from '../support/wait.ts';
import { type Built, buildProgram, DesktopProgram, type ProgramOptions } from './support.ts';

if (!hasDisplay())
  console.log("The desktop program's journeys are skipped: Xvfb or openbox is not installed.");

export const idOf = async (program: DesktopProgram) => (await program.call('state'))?.me.uid as AccountId;

export interface Desk {
  readonly cloud: LocalCloud;
  options(more?: Partial<ProgramOptions>): ProgramOptions;
  open(more?: Partial<ProgramOptions>): Promise<DesktopProgram>;
  /** Somebody whom the person of a program knows, with the way to that person. */
  friend(
    program: DesktopProgram,
    name: string,
  ): Promise<TestAccount & { mine: ReturnType<typeof contactRoute> }>;
}

/** For the tests of one `describe`. */
export function useDesk(cloudOptions: CloudOptions = {}): Desk {
  let built: Built;
  let display: Display;
  let cloud: LocalCloud;
  let home: string;
  let running: DesktopProgram[] = [];

  beforeAll(async () => {
    [built, display, cloud] = await Promise.all([buildProgram(), openDisplay(), startCloud(cloudOptions)]);
  });
  afterAll(async () => {
    await cloud.close();
    display.close();
    built.remove();
  });
  beforeEach(() => {
    home = mkdtempSync(join(tmpdir(), 'xavo-home-'));
  });
  afterEach(async () => {
    await Promise.all([stopAll(), ...running.map((program) => program.quit())]);
    running = [];
    // The browser beneath writes a moment longer than its program runs.
    rmSync(home, { recursive: true, force: true, maxRetries: 10 });
  });

  const options = (more: Partial<ProgramOptions> = {}): ProgramOptions => ({
    built,
    display,
    home,
    cloud: cloud.url,
    ...more,
  });
  return {
    get cloud() {
      return cloud;
    },
    options,
    async open(more) {
      const program = await DesktopProgram.open(options(more));
      running.push(program);
      return program;
    },
    async friend(program, name) {
      const friend = await testAccount(cloud, name);
      const mine = contactRoute(await idOf(program));
      friend.core.inviteShown();
      await program.call('addContact', friend.core.invite().link);
      await until(() => friend.core.snapshot().contacts.some(({ route }) => route === mine));
      return Object.assign(friend, { mine });
    },
  };
}

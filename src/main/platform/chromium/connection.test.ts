import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { until } from '../../../../test/support/wait.ts';
import { Connection } from './connection.ts';

/** A browser that ends when it is spoken to, and whose second command lines find nobody. */
const BROWSER = `#!${process.execPath}
const { createReadStream, writeFileSync } = require('node:fs');
const [profile] = process.argv.slice(2).map((one) => one.split('=')[1]);
if (process.argv.includes('--remote-debugging-pipe')) createReadStream('', { fd: 3 }).once('data', () => process.exit());
else writeFileSync(profile + '/' + process.pid, '');
setInterval(() => {}, 1000);
`;

const runs = (pid: string): boolean => {
  try {
    return process.kill(Number(pid), 0);
  } catch {
    return false;
  }
};

test.skipIf(process.platform === 'win32')(
  'no window that was asked for at the end outlives the program',
  async () => {
    const folder = mkdtempSync(join(tmpdir(), 'xavo-connection-'));
    const profile = mkdtempSync(join(folder, 'profile-'));
    const path = join(folder, 'browser.cjs');
    writeFileSync(path, BROWSER, { mode: 0o700 });
    const connection = new Connection({ path, profile });
    connection.openWindow('one');
    await until(() => readdirSync(profile).length === 1);
    const closed = connection.close();
    connection.openWindow('two');
    await closed;
    await until(() => !readdirSync(profile).some(runs));
    expect(readdirSync(profile)).toHaveLength(1);
    rmSync(folder, { recursive: true });
  },
);

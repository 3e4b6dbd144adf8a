/** The built program. All test files of a run share one: who needs it first builds it, the others wait. */
import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildPage, buildShell } from '../../tools/bundles.ts';
import { pause } from './wait.ts';

export interface Built {
  folder: string;
  remove(): void;
}

const SHARED = 'XAVO_TEST_SHARED';

function newFolder(): Built {
  const folder = mkdtempSync(join(tmpdir(), 'xavo-built-'));
  return { folder, remove: () => rmSync(folder, { recursive: true, force: true }) };
}

/** Called by the test runner before the first test file; the result after the last. */
export default function share(): () => void {
  const { folder, remove } = newFolder();
  process.env[SHARED] = folder;
  return remove;
}

async function build(out: string): Promise<void> {
  await buildPage({ out, dev: true });
  await buildShell({ out, dev: true });
}

export async function buildProgram(): Promise<Built> {
  const shared = process.env[SHARED];
  if (!shared) {
    const own = newFolder();
    await build(own.folder);
    return own;
  }
  const [taken, ready] = [join(shared, 'taken'), join(shared, 'ready')];
  while (!existsSync(ready)) {
    try {
      mkdirSync(taken);
    } catch {
      await pause(50);
      continue;
    }
    try {
      await build(shared);
      writeFileSync(ready, '');
    } catch (error) {
      // The next one tries, and says itself what is wrong.
      rmSync(taken, { recursive: true });
      throw error;
    }
  }
  return { folder: shared, remove() {} };
}

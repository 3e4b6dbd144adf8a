import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { claim } from './instance.ts';

test.skipIf(process.platform === 'win32').each([
  ['a new folder', false],
  ['a folder whose instance was killed', true],
])('one instance is the first in %s, and hears of the next', async (_name, killed) => {
  const folder = mkdtempSync(join(tmpdir(), 'xavo-instance-'));
  if (killed) writeFileSync(join(folder, 'instance'), '');
  const heard: string[][] = [];
  const start = (name: string) => claim(folder, [name], (args) => heard.push(args) > 0);
  if (killed) expect(await start('one')).toBe(true);
  else expect((await Promise.all([start('one'), start('two')])).filter(Boolean)).toHaveLength(1);
  expect(await start('three')).toBe(false);
  expect(heard).toContainEqual(['three']);
  rmSync(folder, { recursive: true });
});

test.skipIf(process.platform === 'win32')(
  'a start while the first instance ends takes its place',
  async () => {
    const folder = mkdtempSync(join(tmpdir(), 'xavo-instance-'));
    const code = `import { claim } from ${JSON.stringify(new URL('instance.ts', import.meta.url).href)};
    await claim(${JSON.stringify(folder)}, [], () => {
      setTimeout(() => process.exit(), 100);
      return false;
    });
    console.log('there');
    setInterval(() => {}, 1000);`;
    const first = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', code]);
    await once(first.stdout, 'data');
    expect(await claim(folder, ['two'], () => true)).toBe(true);
    expect(await claim(folder, ['three'], () => true)).toBe(false);
    rmSync(folder, { recursive: true });
  },
);

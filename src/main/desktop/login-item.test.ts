import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import type { Program } from '../platform/platform.ts';
import { autostartEntry, opensAtLogin, setOpensAtLogin } from './login-item.ts';

const home = mkdtempSync(join(tmpdir(), 'xavo-login-'));
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(home, { recursive: true, force: true });
});

test.skipIf(process.platform === 'win32')('on Linux, writes the entry and tells what really holds', () => {
  const program = { system: 'linux', command: ['/opt/Xavo Radovoriz/xavo'] } as unknown as Program;
  vi.stubEnv('HOME', join(home, 'ada'));
  expect(opensAtLogin(program)).toBe(false);
  setOpensAtLogin(program, true);
  expect(opensAtLogin(program)).toBe(true);
  expect(readFileSync(join(home, 'ada/.config/autostart/xavo-radovoriz.desktop'), 'utf8')).toBe(
    `[Desktop Entry]
Type=Application
Name=Xavo Radovoriz
Exec="/opt/Xavo Radovoriz/xavo" --hidden
Icon=xavo-messenger
X-GNOME-Autostart-enabled=true
Terminal=false
`,
  );
  setOpensAtLogin(program, false);
  setOpensAtLogin(program, false);
  expect(opensAtLogin(program)).toBe(false);

  // No folder can be made there.
  writeFileSync(join(home, 'file'), '');
  vi.stubEnv('HOME', join(home, 'file'));
  setOpensAtLogin(program, true);
  expect(opensAtLogin(program)).toBe(false);
});

test.each([
  ['/home/a$b/x', String.raw`"/home/a\\$b/x"`],
  ['/home/100%/x', '"/home/100%%/x"'],
  [String.raw`/a"b\c${'`'}d`, String.raw`"/a\\"b\\\\c\\${'`'}d"`],
  ['/a\nExec=rm', String.raw`"/a\nExec=rm"`],
])('a path is only a path in the entry: %j', (path, written) => {
  expect(autostartEntry([path])).toContain(`\nExec=${written} --hidden\n`);
});

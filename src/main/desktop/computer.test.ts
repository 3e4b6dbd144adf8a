import { hostname } from 'node:os';
import { afterEach, expect, test, vi } from 'vitest';
import { learnComputer } from './computer.ts';

afterEach(() => void vi.unstubAllEnvs());

test.each([
  ['10.0.22000', 'Windows 11 (22000)'],
  ['10.0.21999', 'Windows 10 (21999)'],
  ['10', 'Windows 10 (0)'],
])('Windows %s is "%s"', async (version, os) => {
  vi.stubEnv('COMPUTERNAME', 'N'.repeat(90));
  expect(await learnComputer('windows', version, vi.fn())).toEqual({ os, name: 'N'.repeat(80), model: '' });
});

test('a Mac is asked for its name and model, and any of them may fail', async () => {
  const mac = (answers: Record<string, string>) =>
    learnComputer('mac', '15.2', async (path) => answers[path.split('/').pop() ?? ''] ?? '');
  expect(await mac({ scutil: "Ada's Mac\n", sysctl: 'Mac<b>14,2\n' })).toEqual({
    os: 'macOS 15.2',
    name: "Ada's Mac",
    model: 'Macb14,2',
  });
  expect(await mac({ sysctl: 'Mac14,2' })).toMatchObject({ name: '', model: 'Mac14,2' });
  expect(await learnComputer('linux', '6.1.0', vi.fn())).toEqual({
    os: 'Linux 6.1.0',
    name: hostname(),
    model: '',
  });
});

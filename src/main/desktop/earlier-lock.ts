/** The lock of an earlier version, until the page has taken it over. */
import { scrypt, timingSafeEqual } from 'node:crypto';
import type { LegacyLock } from '../../shared/contract/shell.ts';
import type { Preferences } from './preferences.ts';

const MINUTES = 5;
const PASSWORD = 200;

const hex = (value: unknown, digits: number): Buffer | null =>
  typeof value === 'string' && value.length === digits && /^[0-9a-f]+$/.test(value)
    ? Buffer.from(value, 'hex')
    : null;

export function earlierLock(prefs: Preferences): LegacyLock | null {
  if (!hex(prefs.get('lockHash'), 64) || !hex(prefs.get('lockSalt'), 32)) return null;
  const minutes = Number(prefs.get('lockMinutes'));
  return { on: Boolean(prefs.get('lockOn')), minutes: minutes > 0 ? minutes : MINUTES };
}

export function forgetEarlierLock(prefs: Preferences): void {
  if (earlierLock(prefs)) prefs.remove('lockHash', 'lockSalt', 'lockOn', 'lockMinutes');
}

export function opensEarlierLock(prefs: Preferences, password: string): Promise<boolean> {
  const hash = hex(prefs.get('lockHash'), 64);
  const salt = hex(prefs.get('lockSalt'), 32);
  if (!hash || !salt) return Promise.resolve(false);
  return new Promise((resolve) => {
    scrypt(password.slice(0, PASSWORD), salt, 32, { N: 16384, r: 8, p: 1 }, (error, key) =>
      resolve(!error && timingSafeEqual(key, hash)),
    );
  });
}

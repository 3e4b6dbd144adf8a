/** What a person has settled once on this device. Where nothing can be kept, they are asked again. */

export function kept(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

export const isKept = (key: string): boolean => kept(key) === '1';

export function keep(key: string, text = '1'): void {
  try {
    localStorage.setItem(key, text);
  } catch {
    // A private window, or a full device.
  }
}

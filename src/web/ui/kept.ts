/** What a person has settled once on this device. Where nothing can be kept, they are asked again. */

export function isKept(key: string): boolean {
  try {
    return localStorage.getItem(key) === '1';
  } catch {
    return false;
  }
}

export function keep(key: string): void {
  try {
    localStorage.setItem(key, '1');
  } catch {
    // A private window, or a full device.
  }
}

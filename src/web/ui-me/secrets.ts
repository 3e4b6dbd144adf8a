/** The codes that open the account, in one file that comes after the first screen. */
export { showAccessKey } from './access-key.ts';
export { otherDeviceSheet } from './other-device.ts';

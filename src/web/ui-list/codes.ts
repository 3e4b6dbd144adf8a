/** What shows and reads QR codes, in one file that comes after the first screen. */
export { inviteSheet } from './invite.ts';
export { scanFriend } from './invite-scan.ts';
export { scanSheet } from './scanner.ts';

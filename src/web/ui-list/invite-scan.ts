/** A friend's invitation, scanned or typed. */
import { tr } from '../ui/index.ts';
import { addFriend } from './add-friend.ts';
import { scanSheet } from './scanner.ts';

export function scanFriend(): void {
  scanSheet({
    title: tr('Scan QR code'),
    hint: tr("Point at your friend's QR code."),
    // The marks keep the link's direction in languages written from the right.
    placeholder: `${tr('If you prefer, paste the invite link here:')} \u2066xavo://...\u2069`,
    onText: addFriend,
  });
}

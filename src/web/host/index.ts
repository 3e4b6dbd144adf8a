/** The page host: holds the one account and answers the screens. */
import type { XavoDoor } from '../../shared/contract/host.ts';

export function startHost(): XavoDoor {
  throw new Error('the host is not built yet');
}

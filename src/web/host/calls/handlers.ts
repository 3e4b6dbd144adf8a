import type { CallAnswer, CallArg, CallFailure, CallName } from '../../../shared/contract/host.ts';
import type { Core } from '../../../shared/core/core.ts';
import type { House } from './house.ts';

type Answer<N extends CallName> = CallAnswer<N> | CallFailure;

/** What answers each call. A handler may throw: its caller is then answered with the error's message. */
export type Handlers = { [N in CallName]: (argument: CallArg<N>) => Answer<N> | Promise<Answer<N>> };

/** The running account, for calls that are made only while there is one. */
export function running({ account }: Pick<House, 'account'>): Core {
  if (!account.core) throw new Error('no account');
  return account.core;
}

export const bytesOf = (data: Uint8Array | ArrayBuffer): Uint8Array =>
  data instanceof Uint8Array ? data : new Uint8Array(data);

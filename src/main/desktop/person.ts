/** What the page last told of the person. The tray, the dock and the usage ping show it. */
import { num, str } from '../../shared/values.ts';
import { Events } from '../platform/events.ts';
import type { Posts } from './posts.ts';

interface PersonEvents {
  change: void;
  /** An account has started that was not there before. */
  account: void;
}

const ACCOUNT = /^[0-9a-f]{64}$/;

export class Person extends Events<PersonEvents> {
  /** Empty when nobody is signed in. */
  account = '';
  status = 'offline';
  unread = 0;

  readonly posts: Pick<Posts, 'account' | 'state'> = {
    account: ({ id }) => {
      const before = this.account;
      this.account = ACCOUNT.test(str(id)) ? str(id) : '';
      this.emit('change');
      if (this.account && this.account !== before) this.emit('account');
    },
    state: ({ n, status }) => {
      this.unread = Math.max(0, Math.floor(num(n)));
      this.status = str(status) || 'online';
      this.emit('change');
    },
  };
}

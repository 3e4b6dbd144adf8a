/** A cloud without a network: what it is told arrives late, twice, out of order or not at all. */
import { CloudError } from '../../../src/shared/cloud/errors.ts';
import type { ClientEvent, OpenedEntry } from '../../../src/shared/contract/cloud.ts';
import type { AccountId } from '../../../src/shared/contract/ids.ts';
import type { CloudClient } from '../../../src/shared/core/base/context.ts';
import { silentClient } from '../../../src/shared/core/base/silent.ts';
import { boxOf, person } from '../../../src/shared/core/base/testing.ts';
import { pause } from '../../support/wait.ts';
import type { Chance } from '../people.ts';

/** The network that a device is in. */
export interface Network {
  readonly name: string;
  /** Another one has another address, and no connection between two devices outlives that. */
  address: number;
  on: boolean;
}

interface Line {
  readonly network: Network;
  open: boolean;
  tell(event: ClientEvent): void;
}

interface Account {
  readonly log: OpenedEntry[];
  readonly lines: Set<Line>;
  state: string;
  v: number;
}

const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value)) as T;

export class Cloud {
  /** Nothing gets lost, comes twice or is held up. */
  calm = true;
  readonly #accounts = new Map<AccountId, Account>();

  constructor(readonly chance: Chance) {}

  #account(id: AccountId): Account {
    const found = this.#accounts.get(id) ?? { log: [], lines: new Set(), state: '', v: 0 };
    this.#accounts.set(id, found);
    return found;
  }

  #way(): Promise<void> {
    const { next } = this.chance;
    return pause(5 + next() * (!this.calm && next() < 0.1 ? 4000 : 60));
  }

  async #reach({ on }: Network): Promise<void> {
    await this.#way();
    if (!on) throw new CloudError('network', 'no line');
  }

  /** A line that comes back brings the log, but none of the signals. */
  #times({ type }: ClientEvent): number {
    const luck = this.calm || type === 'log' || type === 'state' ? 1 : this.chance.next();
    if (luck < 0.03) return 0;
    return luck < 0.06 ? 2 : 1;
  }

  #tell(id: AccountId, event: ClientEvent, except?: Network): void {
    for (const line of this.#account(id).lines)
      if (line.open && line.network !== except)
        for (let times = this.#times(event); times > 0; times--)
          void this.#way().then(() => line.open && line.tell(copy(event)));
  }

  #add(id: AccountId, entry: Omit<OpenedEntry, 'seq' | 'at'>): void {
    const { log } = this.#account(id);
    log.push({ ...copy(entry), seq: log.length + 1, at: Date.now() } as OpenedEntry);
    this.#tell(id, { type: 'log' });
  }

  /** Live connections stand as long as their networks do. */
  check(): void {
    for (const { lines } of this.#accounts.values())
      for (const line of lines) {
        if (line.open === line.network.on) continue;
        line.open = line.network.on;
        line.tell({ type: line.open ? 'open' : 'close' });
      }
  }

  client(n: number, network: Network): CloudClient {
    const [id, box] = [person(n), boxOf(n)];
    const account = this.#account(id);
    const line: Line = { network, open: false, tell() {} };
    const mine = { dir: 'in', from: id, fromBox: box } as const;
    return {
      ...silentClient({ id, box, url: 'https://cloud.test' }),
      on: (listener) => Object.assign(line, { tell: listener }),
      connect: () => {
        account.lines.add(line);
        this.check();
      },
      close: () => {
        line.open = false;
        account.lines.delete(line);
      },
      getState: async () => {
        await this.#reach(network);
        const { state, v } = account;
        return { state: state ? JSON.parse(state) : null, v, digest: state || null };
      },
      putState: async (state, before) => {
        const text = JSON.stringify(state);
        before?.(text);
        await this.#reach(network);
        account.state = text;
        account.v++;
        this.#tell(id, { type: 'state' });
      },
      send: async (card, payload) => {
        await this.#reach(network);
        this.#add(card.id, { ...mine, payload } as Omit<OpenedEntry, 'seq' | 'at'>);
      },
      keep: async (payload) => {
        await this.#reach(network);
        this.#add(id, { dir: 'self', payload });
      },
      pull: async (since) => {
        await this.#reach(network);
        const items = copy(account.log.slice(since));
        return { last: since + items.length, more: false, items };
      },
      live: async (card, payload) => {
        await this.#reach(network);
        this.#tell(card.id, { type: 'live', ...mine, seq: 0, at: Date.now(), payload });
      },
      mine: async (payload) => {
        await this.#reach(network);
        this.#tell(id, { type: 'mine', payload }, network);
      },
    };
  }
}

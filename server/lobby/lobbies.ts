/** Who waits for a battle, and with whom. Nobody waits for two at once, and no wait outlasts a connection. */
import type { Account } from '../accounts/account';
import type { RunningBattle } from '../battle/running';
import type { Party } from './party';
import type { Search } from './search';

/** Something that players are in until their battle begins. */
export interface Waiting {
  readonly accounts: readonly Account[];
  /** Does what has become due. Asked once a second for each of its players. */
  advance(): void;
  /** Lets a player go, and tells whoever has to know. */
  release(account: Account): void;
}

export class Lobbies {
  readonly parties = new Set<Party>();
  readonly searches = new Set<Search>();
  /** Of each battle that a party has gone into. */
  readonly partyBehind = new WeakMap<RunningBattle, Party>();
  /** Whether the battles that keep hours do so, or a tester has decided. */
  hours: 'usual' | 'open' | 'closed' = 'usual';

  of(account: Account): Waiting | undefined {
    return [...this.parties, ...this.searches].find(({ accounts }) => accounts.includes(account));
  }

  withdraw(account: Account): void {
    this.of(account)?.release(account);
  }
}

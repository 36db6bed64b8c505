/** Who is in which battle. An account is in one at most, also while nobody is connected to it; none outlasts the server. */
import type { Account } from '../accounts/account';
import type { Player } from '../player';
import { Random } from '../random';

/** As the client numbers them; 0 is none. */
export const BattleType = { loneHero: 1, raid: 2, survival: 3, hegemony: 4, boss: 5, tower: 6 } as const;
export type BattleType = (typeof BattleType)[keyof typeof BattleType];

/** What the rest of the server needs of any battle. */
export interface RunningBattle {
  readonly type: BattleType;
  /** What a player who enters the game has to know before he is told that this battle runs. */
  announce?(player: Player): void;
  /** Ends it for this player now, with all that an end brings. */
  decide(player: Player, isWon: boolean): void;
  /** The server ends: no timer may stay. */
  stop(): void;
}

export class Battles {
  private readonly byLogin = new Map<string, RunningBattle>();
  private begun = 0;

  constructor(private readonly seed: number) {}

  /** Whoever has one is refused a second: `ERROR_BATTLEIN`. */
  of({ login }: Account): RunningBattle | undefined {
    return this.byLogin.get(login);
  }

  join({ login }: Account, battle: RunningBattle): void {
    this.byLogin.set(login, battle);
  }

  leave({ login }: Account): void {
    this.byLogin.delete(login);
  }

  /** Each battle has chance of its own, so that it goes the same way whatever else happens meanwhile. */
  newChance(): Random {
    this.begun += 1;
    return new Random(this.seed + this.begun);
  }

  stop(): void {
    for (const battle of new Set(this.byLogin.values())) battle.stop();
    this.byLogin.clear();
  }
}

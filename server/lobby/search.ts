/** Players who look for the same battle at the same time. Computer players take the places that stay free. */
import {
  S2C_BATTLE_MATCH_RESPONSE,
  S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE,
} from '../../game/proto/MessageBattle_pb';
import type { Account } from '../accounts/account';
import { startHegemony, startRaid } from '../battle/start';
import { type Player, reach } from '../player';
import type { World } from '../world';
import { type Admission, admissions, charge, refusalOf } from './entries';
import type { Waiting } from './lobbies';

interface SearchKind {
  size: number;
  admission: Admission;
  /** 1 a battle has been found and will begin, 0 the search is over without one. */
  tell(player: Player, result: 0 | 1): void;
  start(world: World, accounts: Account[]): void;
}

export const raidSearch: SearchKind = {
  size: 3,
  admission: admissions.raid,
  tell: (player, result) => player.send(S2C_BATTLE_MATCH_RESPONSE, { result }),
  start: (world, accounts) => startRaid(world, accounts),
};

export const hegemonySearch: SearchKind = {
  size: 6,
  admission: admissions.hegemony,
  tell: (player, result) => player.send(S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE, { result }),
  start: (world, accounts) => startHegemony(world, accounts),
};

const foundToStartMs = 1000;

export class Search implements Waiting {
  accounts: Account[] = [];
  /** From now on nobody comes in, and nobody can cancel. */
  isFound = false;
  /** When the next step is due, by the real clock. */
  private due: number;

  constructor(
    private readonly world: World,
    readonly kind: SearchKind,
  ) {
    this.due = world.real.now() + world.settings.searchTime * 1000;
    world.lobbies.searches.add(this);
  }

  get hasRoom(): boolean {
    return !this.isFound && this.accounts.length < this.kind.size;
  }

  advance(): void {
    if (this.world.real.now() < this.due) return;
    if (this.isFound) this.start();
    else this.find();
  }

  release(account: Account): void {
    this.accounts = this.accounts.filter((other) => other !== account);
    if (this.accounts.length === 0) this.world.lobbies.searches.delete(this);
    this.kind.tell(reach(this.world, account), 0);
  }

  private get players(): Player[] {
    return this.accounts.map((account) => reach(this.world, account));
  }

  private find(): void {
    this.isFound = true;
    this.due += foundToStartMs;
    for (const player of this.players) this.kind.tell(player, 1);
  }

  private start(): void {
    const { world, kind } = this;
    for (const account of this.accounts) if (world.battles.of(account)) this.release(account);
    world.lobbies.searches.delete(this);
    for (const player of this.players) charge(player, kind.admission);
    if (this.accounts.length > 0) kind.start(world, this.accounts);
  }
}

export function beginSearch(player: Player, kind: SearchKind): undefined {
  const { world, account } = player;
  if (searchOf(player, kind)) return;
  const refusal = refusalOf(player, kind.admission);
  if (refusal) {
    player.refuse(refusal);
    // The screen that waits is left only on this.
    kind.tell(player, 0);
    return;
  }
  world.lobbies.withdraw(account);
  const begun = [...world.lobbies.searches].find((search) => search.kind === kind && search.hasRoom);
  (begun ?? new Search(world, kind)).accounts.push(account);
}

/** Once a battle has been found, its start is the answer. */
export function cancelSearch(player: Player, kind: SearchKind): undefined {
  const search = searchOf(player, kind);
  if (search && !search.isFound) search.release(player.account);
  else if (!search && !player.world.battles.of(player.account)) kind.tell(player, 0);
}

function searchOf({ world, account }: Player, kind: SearchKind): Search | undefined {
  return [...world.lobbies.searches].find(
    (search) => search.kind === kind && search.accounts.includes(account),
  );
}

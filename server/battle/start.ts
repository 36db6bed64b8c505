/** How a battle on the field begins. Whoever calls has checked that nobody is in a battle, and taken the entries. */
import type { Account } from '../accounts/account';
import type { World } from '../world';
import { worldBoss } from './modes/boss';
import { hegemony } from './modes/hegemony';
import { raid } from './modes/raid';
import { survival } from './modes/survival';
import { tower } from './modes/tower';
import type { Entrant } from './room/actors';
import type { Course, Setting } from './room/mode';
import { Room } from './room/Room';

function open(world: World, accounts: Account[], course: (setting: Setting) => Course): void {
  new Room(world, course({ chance: world.battles.newChance(), settings: world.settings }), accounts);
}

/** The first one leads. Computer players fill the team: those who were invited, then any. */
export function startRaid(world: World, team: Account[], invited: Entrant[] = []): void {
  open(world, team, (setting) => raid(setting, team, invited));
}

/** There is no matching: who comes soon after another of his strength joins that one's battle. */
export function startSurvival(world: World, account: Account): void {
  const running = new Set([...world.online.values()].map((player) => world.battles.of(player.account)));
  const hasJoined = [...running].some((battle) => battle instanceof Room && battle.admit(account));
  if (!hasJoined) open(world, [account], (setting) => survival(setting, account));
}

export function startTower(world: World, account: Account, floor: number): void {
  open(world, [account], (setting) => tower(setting, account, floor));
}

/** The first one leads. Of the computer players only the invited ones come along. */
export function startBoss(world: World, team: Account[], invited: Entrant[] = []): void {
  open(world, team, (setting) => worldBoss(setting, team, invited));
}

export function startHegemony(world: World, rivals: Account[]): void {
  open(world, rivals, (setting) => hegemony(setting, rivals));
}

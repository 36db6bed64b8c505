/** How a battle on the field begins. Whoever calls has checked that nobody is in a battle, and taken the entries. */
import { S2C_PVE_GROUP_START_RESPONSE } from '../../game/proto/MessagePveGroup_pb';
import { S2C_PVEP_START_RESPONSE } from '../../game/proto/MessagePvep_pb';
import { S2C_PVP_START_RESPONSE } from '../../game/proto/MessagePvp_pb';
import type { Account } from '../account';
import { reach } from '../player';
import type { World } from '../world';

/** The first one leads. Computer players fill the team: those who were invited, then any. */
export function startRaid(
  world: World,
  team: Account[],
  _invited: { id: number; name: string }[] = [],
): void {
  const start = { Stime: world.clock.seconds() * 1000, Mapid: 10001, Masterid: team[0].id };
  for (const account of team) reach(world, account).send(S2C_PVE_GROUP_START_RESPONSE, start);
}

export function startSurvival(world: World, account: Account): void {
  reach(world, account).send(S2C_PVEP_START_RESPONSE, { Mapid: 20001 });
}

export function startTower(world: World, account: Account, floor: number): void {
  reach(world, account).send(S2C_PVEP_START_RESPONSE, { Mapid: 50000 + floor });
}

/** The first one leads. Of the computer players only the invited ones come along. */
export function startBoss(
  world: World,
  team: Account[],
  _invited: { id: number; name: string }[] = [],
): void {
  for (const account of team)
    reach(world, account).send(S2C_PVEP_START_RESPONSE, { Mapid: 40001, Groupid: team[0].id });
}

export function startHegemony(world: World, rivals: Account[]): void {
  for (const account of rivals)
    reach(world, account).send(S2C_PVP_START_RESPONSE, { Mapid: 30001, Playersize: 6 });
}

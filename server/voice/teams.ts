/** Who may talk with whom. */
import { accountOf } from '../accounts/profiles';
import { Room } from '../battle/room/Room';
import { BattleType } from '../battle/running';
import { Party } from '../lobby/party';
import type { World } from '../world';

const foughtTogether: readonly BattleType[] = [BattleType.raid, BattleType.boss];

/** A party is one team from its room to the end of its battle; those whom chance has matched are one in theirs. */
export function teamOf(world: World, id: number): Party | Room | undefined {
  const account = accountOf(world, id);
  if (!account || !world.online.has(account.login)) return undefined;
  const battle = world.battles.of(account);
  if (battle instanceof Room && foughtTogether.includes(battle.type)) {
    return world.lobbies.partyBehind.get(battle) ?? battle;
  }
  const waiting = world.lobbies.of(account);
  return waiting instanceof Party ? waiting : undefined;
}

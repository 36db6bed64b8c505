/** What a player brings into every battle beside his arms: his training and his cards. */
import type { RoleRow } from '../config/field/role';
import * as commonUtils from '../Manager/core/commonUtils';
import { monthweekCardHandler } from '../shop/monthweekCardHandler';
import { trainingBonuses } from '../trainingBase/trainingBonuses';
import type { BattlePlayer } from './records';

/** Milliseconds below which no training brings an action. */
const quickest = 200;
/** Pixels a second. Nobody walks this fast, unless the record has been tampered with. */
const implausible = 1000;

/** What training leaves of the milliseconds that an action takes. */
export function shortened(ms: number, bonus: number): number {
  return Math.max(quickest, ms - bonus);
}

/** Shortens the times of the given row. */
export function getRoleSpeedByRoleData(row: RoleRow): RoleRow {
  const { change, reload } = trainingBonuses();
  row.changing_speed = shortened(row.changing_speed, change);
  row.reload_speed = shortened(row.reload_speed, reload);
  return row;
}

/** Raises the speed of the given record. */
export function getRoleMoveSpeed<Player extends Pick<BattlePlayer, 'speed' | 'changeNum'>>(
  player: Player,
): Player {
  const speed = player.speed + trainingBonuses().speed * player.changeNum;
  player.speed = speed > 0 && speed / player.changeNum < implausible ? speed : 0;
  return player;
}

/** A week card reloads an empty gun; a month card takes the gun that suits the target, if the player lets it. */
export function getPlayerAutoChangeAndReload(battleClock: number) {
  const haveMonth = monthweekCardHandler.monthCardTimeout * 1000 > battleClock;
  const haveweek = monthweekCardHandler.weekCardTimeout * 1000 > battleClock;
  return { haveMonth, haveweek, autoChange: commonUtils.getPeopleOtherState('AutoChangeGun') && haveMonth };
}

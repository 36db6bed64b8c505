/*
 * Ties the common battle role to the rules of the raid.
 */
import { BattleRole } from '../battle/role/BattleRole';
import { teamRaid } from './mode';

export class GamePVPBattleRole extends BattleRole {
  mode = teamRaid;
}

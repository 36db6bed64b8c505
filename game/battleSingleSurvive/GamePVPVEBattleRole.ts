/*
 * Gives the battle role the survival mode and changes nothing else.
 */
import { BattleRole } from '../battle/role/BattleRole';
import { survival } from './mode';

export class GamePVPVEBattleRole extends BattleRole {
  mode = survival;
}

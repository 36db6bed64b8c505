/*
 * Ties the common battle role to the rules of the tower.
 */
import { BattleRole } from '../battle/role/BattleRole';
import { tower } from './mode';

export class GamePVEBattleRole extends BattleRole {
  mode = tower;
}

/*
 * Gives the common battle role the mode of hegemony.
 */
import { BattleRole } from '../battle/role/BattleRole';
import { hegemony } from './mode';

export class GamePVPVE1BattleRole extends BattleRole {
  mode = hegemony;
}

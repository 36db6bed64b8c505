import { BattleScene } from '../battle/scene/BattleScene';

/** The scene of a battle for hegemony. */
export class GamePVPVE1BattleScene extends BattleScene {}

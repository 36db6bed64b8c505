import { BattleScene } from '../battle/scene/BattleScene';

/** The scene of a floor of the tower. */
export class GamePVEBattleScene extends BattleScene {}

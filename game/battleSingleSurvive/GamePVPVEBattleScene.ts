import { BattleScene } from '../battle/scene/BattleScene';

/** The scene of survival and of the world boss. */
export class GamePVPVEBattleScene extends BattleScene {}

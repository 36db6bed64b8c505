import { BattleScene } from '../battle/scene/BattleScene';

/** The scene of a team raid. */
export class GamePVPBattleScene extends BattleScene {}

/** Alone against the guards of one floor. */
import type { BattleMode } from '../battle/mode';
import { survival } from '../battleSingleSurvive/mode';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

/**
 * The spread has to come first, or survival's values would win. Spreading field once more keeps
 * its tables while bossText is taken out.
 */
export const tower: BattleMode = {
  ...survival,
  field: { ...survival.field, bossText: undefined },
  voice: undefined,
  rewardReasons: [33],
  ends: { [S2CMsgDefine.S2C_TOWER_RESULT_RESPONSE]: 'battleTower/BattleTowerVictoryPanel' },
};

/** What the game knows of the hegemony. */
import { getHegemonyGameOpenStatus } from '../lobby/openStatus';
import { seasons } from './seasons';
import { getRankLevelByZx } from './tiers';

export const gameBWDataModel = {
  ...seasons,
  getHegemonyGameOpenStatus,
  getRankLevelByZx,
};

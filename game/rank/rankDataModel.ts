/** The seven kinds of rank board, as the server has last told them. */
import { sum } from '../config/numbers';
import { fightingSlots } from '../equip/arms';
import type * as Rank from '../proto/MessageRank_pb';
import * as own from './ownScores';
import { rankList } from './rankList';
import { checkReward, getRankRewardByTypeAndIndex, isHaveReward } from './rankRewards';

/**
 * The first function takes only the scores from a row, as `rankList` adds name, region and
 * position itself. The second must give the same fields for the player.
 */
const dungeon = rankList(
  ({ score }: Rank.DUNGEON_SCORE_RANK_DATA) => ({ score }),
  own.updateUserDungeonRankData,
);
const training = rankList(trainingScores, own.updateUserTraingRankData);
const arms = rankList(armsScores, own.updateUserArmsRankData);
/**
 * This `rank` is no place on the board: for the player it is filled with his level.
 */
const gd = rankList(
  ({ star, rank }: Rank.GD_STAR_RANK_DATA) => ({ star, rank }),
  own.updateUserGdStarRankData,
);
const king = rankList(({ dum }: Rank.KING_DUM_RANK_DATA) => ({ dum }), own.updateUserKingRankData);
const long = rankList(({ round }: Rank.LONG_RANK_DATA) => ({ round }), own.updateUserLongRankData);
const tower = rankList(({ round }: Rank.TOWER_RANK_DATA) => ({ round }), own.updateUserTowerRankData);

/**
 * For each kind, the `init` method files an answer by scope, and the two getters read it: the
 * plain one for all servers, the one in `Area` for the region. Getters copy only the outer object,
 * so changing the list itself changes what is held.
 */
export const rankDataModel = {
  /** Which lobby has opened the menu of the dungeon boards; two of them share it. */
  source: '' as '' | 'team' | 'survive',
  /** Which training boards the client holds. No answer tells a version, so it is always none. */
  trainVersion: -1,
  trainVersionArea: -1,

  getGDScore: own.getGDScore,

  isHaveReward,
  checkReward,
  getRankRewardByTypeAndIndex,

  initDungeonRankData: dungeon.store,
  getDungeonData: dungeon.all,
  getDungeonDataArea: dungeon.area,

  initTrainingRankData: training.store,
  getTrainingData: training.all,
  getTrainingDataArea: training.area,

  initArmsRankData: arms.store,
  getArmsData: arms.all,
  getArmsDataArea: arms.area,

  initGdStarRankData: gd.store,
  getGdStarData: gd.all,
  getGdStarDataArea: gd.area,

  initKingRankData: king.store,
  getkingData: king.all,
  getkingDataArea: king.area,

  initLongRankData: long.store,
  getlongData: long.all,
  getlongDataArea: long.area,

  initTowerRankData: tower.store,
  getTowerData: tower.all,
  getTowerDataArea: tower.area,
};

/**
 * The keys come from `tid`: levels 5 and 3 for the trainings 1 and 2 give lv1 5, lv2 3 and totalLv
 * 8. A training that isn't sent has no key, while the player's own record says 0.
 */
function trainingScores({ training }: Rank.TRAINING_LEVEL_RANK_DATA): own.TrainingScores {
  const levels = Object.fromEntries(training.map(({ tid, lv }) => [`lv${tid}`, lv]));
  return { ...levels, totalLv: sum(training.map(({ lv }) => lv)) };
}

function armsScores({ arms }: Rank.ARMS_SCORE_RANK_DATA): own.ArmsScores {
  // The names are matched by position, so they depend on the order of `fightingSlots`, here and in
  // the player's own scores.
  const [rangedScore, midRangeScore, meleeScore, armorScore] = fightingSlots.map(
    (slot) => arms.find(({ tid }) => tid === slot)?.score,
  );
  // Adds up whatever the row brings, also scores of slots that aren't among the fighting ones.
  const totalScore = sum(arms.map(({ score }) => score));
  return { rangedScore, midRangeScore, meleeScore, armorScore, totalScore };
}

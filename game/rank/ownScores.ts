/** What the player's own row says on each board. It comes from the client, so it is there for the unranked too. */
import { itemDataModel } from '../bag/itemDataModel';
import { mapDataModel } from '../battleLoneHero/mapDataModel';

/** The levels of the first three trainings. */
export interface TrainingScores {
  [level: `lv${number}`]: number | undefined;
  totalLv: number;
}

/** Fire power by slot; a slot of which the server says nothing is missing. */
export interface ArmsScores {
  rangedScore?: number;
  midRangeScore?: number;
  meleeScore?: number;
  armorScore?: number;
  totalScore: number;
}

export function updateUserDungeonRankData() {
  return { score: 0 };
}

export function updateUserTraingRankData(): TrainingScores {
  return { totalLv: 0 };
}

export function updateUserArmsRankData(): ArmsScores {
  return { totalScore: 0 };
}

export function updateUserGdStarRankData() {
  return { star: getGDScore(), rank: itemDataModel.level };
}

export function updateUserKingRankData() {
  return { dum: 0 };
}

export function updateUserLongRankData() {
  return { round: 0 };
}

export function updateUserTowerRankData() {
  return { round: 0 };
}

/** All stars of the Lone Hero; those of the elite count twice. */
export function getGDScore(): number {
  const stages = Object.values(mapDataModel.stageInfo);
  return stages.reduce((sum, { normalstar, eliteStar }) => sum + normalstar + 2 * eliteStar, 0);
}

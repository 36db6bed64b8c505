/** What the player's own row says on each board. It comes from the client, so it is there for the unranked too. */
import { itemDataModel } from '../bag/itemDataModel';
import { gameBWDataModel } from '../battleHegemony/gameBWDataModel';
import { mapDataModel } from '../battleLoneHero/mapDataModel';
import { teamHandler } from '../battleTeamRaid/teamHandler';
import { towerDataModel } from '../battleTower/towerDataModel';
import { sum } from '../config/numbers';
import { fightingSlots } from '../equip/arms';
import { equipDataModel } from '../equip/equipDataModel';
import { gachaHandler } from '../gacha/gachaHandler';
import { trainersHandler } from '../trainingBase/trainersHandler';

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
  return { score: teamHandler.selfScore };
}

export function updateUserTraingRankData(): TrainingScores {
  const [lv1, lv2, lv3] = [0, 1, 2].map((place) => trainersHandler.trainData[place]?.trainLevel ?? 0);
  return { lv1, lv2, lv3, totalLv: lv1 + lv2 + lv3 };
}

/** The total is that of all his arms, worn or not. */
export function updateUserArmsRankData(): ArmsScores {
  const [rangedScore, midRangeScore, meleeScore, armorScore] = fightingSlots.map(
    equipDataModel.checkFireNumByEquipType,
  );
  return {
    rangedScore,
    midRangeScore,
    meleeScore,
    armorScore,
    totalScore: equipDataModel.getCheckAllWeaponFireNum(),
  };
}

export function updateUserGdStarRankData() {
  return { star: getGDScore(), rank: itemDataModel.level };
}

export function updateUserKingRankData() {
  return { dum: gameBWDataModel.getRankLevelByZx().id };
}

export function updateUserLongRankData() {
  return { round: gachaHandler.longResult.maxRound };
}

export function updateUserTowerRankData() {
  return { round: towerDataModel.userRound };
}

/** All stars of the Lone Hero; those of the elite count twice. */
export function getGDScore(): number {
  const stages = Object.values(mapDataModel.stageInfo);
  return sum(stages.map(({ normalstar, eliteStar }) => normalstar + 2 * eliteStar));
}

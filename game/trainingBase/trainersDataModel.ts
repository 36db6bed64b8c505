/** What each kind of training costs and brings. A level beyond a kind's levels is read as the nearest one. */
import { Gd_rolecfg } from '../config/Gd_rolecfg';
import { clamp } from '../config/numbers';
import { PveGroupRolecfg } from '../config/PveGroupRolecfg';
import { pricedSeconds, Trainingcfg, type TrainingRow } from '../config/Trainingcfg';
import { type TrainingBonus, type TrainingLevelRow, trainingLevels } from '../config/Traininglvcfg';
import { decimal, inSeconds } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { AGILITY, FOCUS, type KindIndex, STRENGTH, typeOf } from './trainingKinds';

const bonuses: Record<KindIndex, TrainingBonus[]> = [
  ['changing_speed'],
  ['reload_speed'],
  ['speed', 'tunnel_speed'],
  ['hurt'],
  ['clip_capacity'],
  ['incorrectshot'],
  ['cooling'],
  ['overheat'],
];

const untrained = { ...PveGroupRolecfg[10001], tunnel_speed: Gd_rolecfg[10001].tunnel_speed };

/** What the trainings after the first three bring, in per cent. */
const bonusTexts = [2030057, 2030058, 2030059, 2030060, 2030061];

export const trainersDataModel = {
  /** The points that one training brings. */
  getTrainProficiency: (kind: KindIndex): number => rowOf(kind).proficiency,

  /** Only told; nothing is worked out with it. */
  getTrainValueReduce: (kind: KindIndex): number => rowOf(kind).value,

  getTrainTimeSecond: (kind: KindIndex): number => rowOf(kind).time,

  // The prices of a start and of ten minutes less, each as lists of one thing

  getTrainCostItemType: (kind: KindIndex): number[] => rowOf(kind).types,
  getTrainCostItemId: (kind: KindIndex): number[] => rowOf(kind).ids,
  getTrainCostItemNum: (kind: KindIndex): number[] => rowOf(kind).counts,
  getAccelerateItemId: (kind: KindIndex): number[] => rowOf(kind).ids1,
  getAccelerateItemNum: (kind: KindIndex): number[] => rowOf(kind).counts1,

  getMaxLevel: (kind: KindIndex): number => trainingLevels(typeOf(kind)).length,

  /** The value that completes a level. */
  getUpdateLevelExp: (kind: KindIndex, level: number): number => levelRow(kind, level).exp,

  /** Whether this value leaves nothing to train. */
  isOverExpMax(kind: KindIndex, value: number): boolean {
    return value >= trainersDataModel.getUpdateLevelExp(kind, trainersDataModel.getMaxLevel(kind));
  },

  /** What it costs to finish at once: every ten minutes that have begun are paid. */
  trans2CostItemByLeftTime(kind: KindIndex, seconds: number): number {
    return Math.ceil(seconds / pricedSeconds) * trainersDataModel.getAccelerateItemNum(kind)[0];
  },

  /** Level 0 brings nothing. */
  getTrainAttribute(kind: KindIndex, level: number): { Attribute: number[]; count: number } {
    const Attribute = bonuses[kind].map((bonus) => (level > 0 ? levelRow(kind, level)[bonus] : 0));
    return { Attribute, count: Attribute.length };
  },

  getCurLevelAttributeText(kind: KindIndex, level: number): string {
    const [first, second] = trainersDataModel.getTrainAttribute(kind, level).Attribute;
    const words = getStringByTag;
    if (kind === STRENGTH) return words(2110019) + inSeconds((untrained.changing_speed - first) / 1000);
    if (kind === AGILITY) return words(2110017) + decimal((untrained.reload_speed - first) / 1000);
    if (kind === FOCUS) {
      return `${words(2110020)}${untrained.speed + first}\n${words(2110018)}${untrained.tunnel_speed - second}`;
    }
    return words(bonusTexts[kind - FOCUS - 1], { num1: `${decimal(first / 100)}%` });
  },
};

function rowOf(kind: KindIndex): TrainingRow {
  return Trainingcfg[typeOf(kind)];
}

function levelRow(kind: KindIndex, level: number): TrainingLevelRow {
  const levels = trainingLevels(typeOf(kind));
  return levels[clamp(level, 1, levels.length) - 1];
}

/** Which relations the player has. He does nothing for them: they follow from the arms that he owns and wears. */
import { ArmsSkillcfg, type ArmsSkillRow } from '../config/ArmsSkillcfg';
import { ArmsSuitcfg, type RelationRow } from '../config/ArmsSuitcfg';
import { equipDataModel } from '../equip/equipDataModel';

interface Held {
  isHave: boolean;
  isEquip: boolean;
  /** The level that it has reached, or its first. */
  row: RelationRow;
}

/** One set of four arms. */
export interface Quality extends Held {
  quality: number;
  /** That of its lowest arm; 0 until he owns all four. */
  haveLevel: number;
  /** Its ten levels. */
  needData: RelationRow[];
}

/** All sets that bring one skill. The worn one stands for them, or else the one with the highest level. */
export interface Relation extends Held {
  /** The worn one first, then the owned ones from the highest level down. */
  qualities: Quality[];
}

/** The worn relation first, then the owned ones. */
export function checkEquipRelationByUserData(): Relation[] {
  const types = groups(Object.values(ArmsSuitcfg), (row) => row.Suit_type);
  return types.map(relationOf).sort(heldFirst);
}

/** Its own skill first. */
export function skillsOf({ effect_id }: RelationRow): ArmsSkillRow[] {
  return effect_id.map(getRelationSkillDataById);
}

function getRelationSkillDataById(id: number): ArmsSkillRow {
  return ArmsSkillcfg[id];
}

function relationOf(rows: RelationRow[]): Relation {
  const qualities = groups(rows, (row) => row.Suit_quality)
    .map(qualityOf)
    .sort(
      (one, other) => heldFirst(one, other) || other.haveLevel - one.haveLevel || one.quality - other.quality,
    );
  const [{ isHave, isEquip, row }] = qualities;
  return { isHave, isEquip, row, qualities };
}

function qualityOf(needData: RelationRow[]): Quality {
  const [first] = needData;
  const arms = first.demand_id.map(equipDataModel.getEquipInfoById);
  const haveLevel = Math.min(needData.length, ...arms.map((arm) => arm?.level ?? 0));
  return {
    quality: first.Suit_quality,
    isHave: haveLevel > 0,
    isEquip: arms.every((arm) => arm?.isEquip),
    haveLevel,
    row: needData[haveLevel - 1] ?? first,
    needData,
  };
}

function heldFirst(one: Held, other: Held): number {
  return Number(other.isEquip) - Number(one.isEquip) || Number(other.isHave) - Number(one.isHave);
}

function groups(rows: RelationRow[], keyOf: (row: RelationRow) => number): RelationRow[][] {
  return [...new Set(rows.map(keyOf))].map((key) => rows.filter((row) => keyOf(row) === key));
}

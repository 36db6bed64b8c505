/** What several panels say of a relation. */
import type { ArmsSkillRow } from '../config/ArmsSkillcfg';
import type { RelationRow } from '../config/ArmsSuitcfg';
import { armscfg } from '../config/armscfg';
import { equipDataModel } from '../equip/equipDataModel';
import { spaced } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { skillsOf } from './relations';

export function stateWord({ isEquip, isHave }: { isEquip: boolean; isHave: boolean }): string {
  if (isEquip) return getStringByTag(2300002);
  return getStringByTag(isHave ? 2300003 : 2300004);
}

/** For the eye. */
export function levelMark({ Suit_level }: RelationRow): string {
  return `lv.${Suit_level}`;
}

export function armNames({ demand_id }: RelationRow): string[] {
  return demand_id.map((id) => getStringByTag(armscfg[id].name));
}

/** Each of the four arms with its level, or that it is missing. */
export function armLines(row: RelationRow): string[] {
  return armNames(row).map((name, slot) => {
    const owned = equipDataModel.getEquipInfoById(row.demand_id[slot]);
    return `${name} ${owned ? getStringByTag(2030011) + owned.level : getStringByTag(2300005)}`;
  });
}

/** What its own skill does, and what the shared one does. */
export function skillLines(row: RelationRow, tag: 'describe' | 'describe1'): [own: string, shared: string] {
  const describe = (skill: ArmsSkillRow) => getStringByTag(skill[tag]);
  const [own, ...others] = skillsOf(row).map(describe);
  return [own, spaced(...others) || getStringByTag(2110016)];
}

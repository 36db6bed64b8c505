/** The four kinds of relation, and how far the player is with each. */
import type { Node } from '../../platform/platform';
import { skillIconIn } from '../equip/icons/placeIcon';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { checkEquipRelationByUserData, type Relation, skillsOf } from './relations';
import { armNames, levelMark, stateWord } from './relationTexts';

export class RelationMainPanel extends touch<Relation> {
  argsPanelData(): void {
    // The relations are worked out again at each opening, so changes in the player's arms show up
    // here.
    this.showRows(checkEquipRelationByUserData(), initItemShowData);
  }

  onRow(relation: Relation): void {
    // The whole relation is handed on, since RelationsuitPanel lists its qualities without looking
    // them up again.
    this.go('Relation/RelationsuitPanel', relation);
  }

  back = 'equip/EquipMainPanel';
}

function initItemShowData(relation: Relation, item: Node): Texts {
  const { row, isHave } = relation;
  const name = getStringByTag(row.Suit_name);
  // Without the relation, arms and skills stay empty, and the row tells just its name, state and
  // level mark.
  const arms = isHave ? armNames(row) : [];
  // The first skill is headed by text 2300019 and later ones by 2300020, the same headings that
  // RelationdetailPanel uses. The space at the end parts them when Label3 joins them.
  const skills = (isHave ? skillsOf(row) : []).map(
    ({ skill_level }, place) =>
      `${getStringByTag(place === 0 ? 2300019 : 2300020)}: ${getStringByTag(2030011)}${skill_level} `,
  );
  skillIconIn(item.find('icon'))?.initData({ id: row.iconid });
  return {
    Label1: `${name}:${stateWord(relation)}`,
    Label2: isHave ? `${getStringByTag(2100022)}：${arms.join('、')}` : '',
    Label3: skills.join(''),
    show1: name,
    show2: levelMark(row),
    show3: stateWord(relation),
    show4: arms.join('\n'),
    show5: skills.join('\n'),
  };
}

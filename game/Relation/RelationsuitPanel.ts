/** The sets of arms that make one kind of relation. */
import type { Node } from '../../platform/platform';
import { skillIconIn } from '../equip/icons/placeIcon';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import type { Quality, Relation } from './relations';
import { armLines, levelMark, stateWord } from './relationTexts';

export class RelationsuitPanel extends touch<Quality> {
  /**
   * The relation these rows belong to. A row knows its own set alone, so onRow adds this to make
   * the ChosenSet that RelationdetailPanel takes, and gets it back from there on the way back.
   */
  private showData!: Relation;

  argsPanelData(relation: Relation): void {
    this.showData = relation;
    this.showRows(relation.qualities, initItemShowData);
  }

  onRow(info: Quality): void {
    this.go('Relation/RelationdetailPanel', { showData: this.showData, info });
  }

  back = 'Relation/RelationMainPanel';
}

function initItemShowData(quality: Quality, item: Node): Texts {
  const { row } = quality;
  // The first number goes into text 2300008 and later ones into 2300018, one line each: two
  // numbers make two lines in Label2.
  const caps = row.Suit_content.map((num1, place) =>
    getStringByTag(place === 0 ? 2300008 : 2300018, { num1 }),
  );
  // The four arms fill Label3 to Label6 in order, which the layout stacks from top to bottom on
  // the right.
  const [Label3, Label4, Label5, Label6] = armLines(row);
  skillIconIn(item.find('icon'), 0.8)?.initData({ id: row.iconid });
  return {
    Label1: `${getStringByTag(row.Suit_name)} ${getStringByTag(2300017)}${quality.quality}`,
    Label2: caps.join('\n'),
    Label3,
    Label4,
    Label5,
    Label6,
    Label7: stateWord(quality),
    show5: levelMark(row),
  };
}

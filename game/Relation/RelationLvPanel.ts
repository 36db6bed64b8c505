/** The ten levels of one set of arms. */
import type { Node } from '../../platform/platform';
import type { RelationRow } from '../config/ArmsSuitcfg';
import { skillIconIn } from '../equip/icons/placeIcon';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import type { ChosenSet } from './RelationdetailPanel';
import { levelMark, skillLines } from './relationTexts';

export class RelationLvPanel extends touch<RelationRow> {
  /**
   * Kept whole, because RelationdetailPanel needs both the set and its relation when back() opens
   * it again.
   */
  private showData!: ChosenSet;

  argsPanelData(chosen: ChosenSet): void {
    const { needData, haveLevel } = chosen.info;
    this.showData = chosen;
    // The rows don't know the player's level, so it is passed to each of them here.
    this.showRows(needData, (row, item) => initItemShowData(row, item, haveLevel), haveLevel - 1);
  }

  back(): void {
    this.go('Relation/RelationdetailPanel', this.showData);
  }
}

/** Levels beyond the next are only hinted at. */
function initItemShowData(row: RelationRow, item: Node, haveLevel: number): Texts {
  // With haveLevel 3, the rows for levels 1 to 4 take their text from "describe", and those from 5
  // on from "describe1".
  const [own, shared] = skillLines(row, row.demand_level <= haveLevel + 1 ? 'describe' : 'describe1');
  // A row without an images1 icon is passed over, and its texts are still filled in.
  skillIconIn(item.find('images1'), 0.7)?.initData({ id: row.iconid });
  return {
    Label1: row.Suit_name,
    Label2: own,
    Label4: shared,
    Label5: 2300013,
    Label6: getStringByTag(2300021, { num1: row.demand_level }),
    show1: levelMark(row),
  };
}

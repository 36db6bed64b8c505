/*
 * Shows the arms board of the player's own region, asked for with ownArea() because isGlobal is
 * false.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class EquipRankPanel extends BoardPanel {
  protected kind = boardKinds.arms;
  protected isGlobal = false;
  protected override rewards = { type: 6, source: 'equip/EquipRankPanel' };
  back = 'equip/EquipRankListPanel';
}

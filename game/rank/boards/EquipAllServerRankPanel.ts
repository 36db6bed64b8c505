/*
 * Shows the arms board of all servers, with rewards of type 5 where the region's board has 6.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class EquipAllServerRankPanel extends BoardPanel {
  protected kind = boardKinds.arms;
  protected isGlobal = true;
  protected override rewards = { type: 5, source: 'equip/EquipAllServerRankPanel' };
  back = 'equip/EquipRankListPanel';
}

/*
 * Names the regional and the all-server arms board, and the panel to return to.
 */
import { BoardMenu } from '../boardMenu';

export class EquipRankListPanel extends BoardMenu {
  protected regional = 'equip/EquipRankPanel';
  protected allServers = 'equip/EquipAllServerRankPanel';
  back = 'equip/EquipMainPanel';
}

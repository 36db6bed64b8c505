/*
 * Shows the tower board of all servers; its rewards return to this board, its own way back to the
 * mode's main panel.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class BattleTowerRankPanel extends BoardPanel {
  protected kind = boardKinds.tower;
  protected isGlobal = true;
  protected override rewards = { type: 13, source: 'battleTower/BattleTowerRankPanel' };
  back = 'battleTower/BattleTowerMainPanel';
}

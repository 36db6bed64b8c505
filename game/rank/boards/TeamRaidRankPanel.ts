/*
 * Regional counterpart of the all-server raid board, with the scope flag off and reward type 8
 * instead of 7.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class TeamRaidRankPanel extends BoardPanel {
  protected kind = boardKinds.dungeon;
  protected isGlobal = false;
  protected override rewards = { type: 8, source: 'battleTeamRaid/TeamRaidRankPanel' };
  back = 'battleTeamRaid/TeamRaidRankListPanel';
}

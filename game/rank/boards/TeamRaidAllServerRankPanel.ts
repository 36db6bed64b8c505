/*
 * Declares the raid's all-server score board: BoardPanel is the base, these fields set kind,
 * scope, reward type and return path.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class TeamRaidAllServerRankPanel extends BoardPanel {
  protected kind = boardKinds.dungeon;
  protected isGlobal = true;
  protected override rewards = { type: 7, source: 'battleTeamRaid/TeamRaidAllServerRankPanel' };
  back = 'battleTeamRaid/TeamRaidRankListPanel';
}

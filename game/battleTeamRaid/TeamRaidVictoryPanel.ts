/** The result of a team raid, won or lost. The team ends here. */
import type { RaidReport, Rewarded } from '../lobby/reports';
import { ResultPanel, raidFigures } from '../lobby/resultPanel';
import { quitAgoraRoom } from '../lobby/team/teamMode';
import { raidTeam } from './raidTeam';

export class TeamRaidVictoryPanel extends ResultPanel {
  protected readonly lobby = raidTeam.panels.lobby;

  argsPanelData(result: Rewarded<RaidReport>): void {
    quitAgoraRoom(raidTeam);
    this.show({ demo13: 2070020, demo14: raidFigures(result), demo12: this.showRewards(result.reward) });
  }
}

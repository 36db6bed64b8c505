/** The result of a battle against the world boss, won or lost. The team ends here. */
import type { BossReport, Rewarded } from '../lobby/reports';
import { ResultPanel } from '../lobby/resultPanel';
import { quitAgoraRoom } from '../lobby/team/teamMode';
import { getStringByTag } from '../texts/stringGet';
import { bossTeam } from './bossTeam';

export class WorldBossVictoryPanel extends ResultPanel {
  protected readonly lobby = bossTeam.panels.lobby;

  argsPanelData({ bosskillnum, reward }: Rewarded<BossReport>): void {
    quitAgoraRoom(bossTeam);
    this.show({
      demo13: 2070020,
      demo14: getStringByTag(2800010) + bosskillnum,
      demo12: this.showRewards(reward),
    });
  }
}

/*
 * Names the two raid boards; the way back is worked out on leaving, from the lobby noted in
 * `rankDataModel`.
 */
import { BoardMenu } from '../boardMenu';
import { rankDataModel } from '../rankDataModel';

export class TeamRaidRankListPanel extends BoardMenu {
  protected regional = 'battleTeamRaid/TeamRaidRankPanel';
  protected allServers = 'battleTeamRaid/TeamRaidAllServerRankPanel';

  /** The raid and the survival battle share these boards. */
  back(): void {
    // Whatever isn't 'team' leads to the survival lobby.
    const isRaid = rankDataModel.source === 'team';
    this.go(isRaid ? 'battleTeamRaid/TeamRaidMainPanel' : 'battleSingleSurvive/SingleSurviveMainPanel');
  }
}

/** The rules of the team raid or of the survival mode. */
import { touch } from '../framework/touch';
import { BattleType } from '../lobby/battleType';

const lobbies: Record<number, string | undefined> = {
  [BattleType.teamRaid]: 'battleTeamRaid/TeamRaidMainPanel',
  [BattleType.survival]: 'battleSingleSurvive/SingleSurviveMainPanel',
};

export class BattleTextPanel extends touch {
  back: string | undefined;

  /** `source` is the battle whose lobby has opened this. */
  argsPanelData(source: number): void {
    this.back = lobbies[source];
    this.show({ demo13: source === BattleType.teamRaid ? 2097001 : 2097002 });
  }
}

/** What follows a field battle: how it has gone, what it has brought, and the way back to its lobby. */
import { gained } from '../bag/amounts';
import type { ItemAmount } from '../bag/itemKinds';
import type { Texts } from '../framework/touch';
import { AudioManager } from '../Manager/core/AudioManager';
import { GlobalData_UIBGM_ENUM } from '../Manager/core/globalData';
import { UIManager } from '../Manager/core/UIManager';
import { inSeconds } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { BattleEnd } from './battleEnd';
import type { LogEntry, RaidReport } from './reports';
import { amountsLine, rewardsHeading, showThings } from './rewardLine';

export abstract class ResultPanel extends BattleEnd {
  protected abstract readonly lobby: string;

  back(): void {
    AudioManager.getInstance().playUIGameBGM(GlobalData_UIBGM_ENUM.playUIMainBGM);
    UIManager.getInstance().closeRemoveOpenPanel(this.node.name, this.lobby);
  }

  /** Shows the rewards in the item "demo12", and answers its texts. */
  protected showRewards(rewards: readonly ItemAmount[] = []): Texts {
    const shown = showThings(this.find('demo12'), rewards.map(gained), 0.8);
    const none = shown.length > 0 ? '' : getStringByTag(2110016);
    return { string1: rewardsHeading(none), Label3: rewardsHeading(amountsLine(shown) || none) };
  }

  /** The log leads back here with the same result. */
  protected openLog(path: string, result: { logList: readonly LogEntry[] }): void {
    if (result.logList.length === 0) this.tell(8500023);
    else this.go(path, result);
  }
}

/** The four figures of a raid or a survival battle, each behind its caption. */
export function raidFigures({ score, monsterkillnum, bosskillnum, time }: RaidReport): Texts {
  return {
    ...{ Label1: 2070021, Label5: `${score}` },
    ...{ Label2: 2070022, Label6: `${monsterkillnum}` },
    ...{ Label3: 2070023, Label7: `${bosskillnum}` },
    ...{ Label4: 2070024, Label8: inSeconds(time) },
  };
}

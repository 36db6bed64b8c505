/** The lobby of the hegemony: the season, the player's tier, and the way into a battle while it is open. */
import { itemDataModel } from '../bag/itemDataModel';
import { BattleType } from '../lobby/battleType';
import { entriesAndHours } from '../lobby/hoursText';
import { LobbyPanel } from '../lobby/lobbyPanel';
import { Activity, type OpenStatus } from '../lobby/openStatus';
import * as commonUtils from '../Manager/core/commonUtils';
import { getStringByTag } from '../texts/stringGet';
import { gameBWDataModel } from './gameBWDataModel';
import { showSeasonReward, showStanding } from './showTier';
import type { PlayerTier } from './tiers';

export class HegemonyMainPanel extends LobbyPanel {
  protected readonly battleType = BattleType.hegemony;
  protected readonly scene = 'GameBWPveScene';
  /**
   * Closed until countDown has asked, so that match has an answer at any time.
   */
  private statusData: OpenStatus = { isOpen: false };

  /**
   * The countdown is also run once directly, so the texts that change don't depend on the timer's
   * first call. The line of demo17 that stays, Label1, is set here; Label2 belongs to countDown.
   */
  argsPanelData(): void {
    const tier = gameBWDataModel.getRankLevelByZx();
    showStanding(this, this.find('seasonData'), tier);
    this.everySecond(this.countDown);
    this.countDown();
    this.show({
      rule: 2070030,
      seasonData: standingText(tier),
      reward: showSeasonReward(this.find('reward'), tier),
      demo15: 2070005,
      demo16: 2070008,
      demo17: { Label1: 2070007 },
    });
  }

  /**
   * The keys are the names of the controls that show fills above.
   */
  actions = {
    seasonData: () => this.go('battleHegemony/HegemonyHistoricalDataPanel'),
    reward: () => this.go('battleHegemony/HegemonyRankDetailPanel'),
    demo15: () => this.go('battleHegemony/HegemonyRankListPanel'),
    demo16: () => this.clickUpdateWeapon(),
    demo17: () => this.match(),
  };

  /**
   * Besides writing the texts it renews the status that match goes by, so the button and the line
   * under it agree.
   */
  private countDown(): void {
    this.statusData = gameBWDataModel.getHegemonyGameOpenStatus(Activity.hegemony);
    this.write('demo14', seasonText());
    this.write('demo17', { Label2: entriesAndHours(2600004, itemDataModel.kingEnterNum, this.statusData) });
  }

  /**
   * The hours come before the entries: while the hegemony is closed, a player without entries
   * hears only that. With 0 entries left the way is barred, with 1 it is free; nothing is deducted
   * here.
   */
  private match(): void {
    if (!this.statusData.isOpen) this.tell(2600049);
    else if (itemDataModel.kingEnterNum <= 0) this.tell(2140011);
    else this.go('battleHegemony/HegemonyMatchingPanel');
  }
}

/**
 * Without a season in the model there are no times to format, so another text takes its place.
 */
function seasonText(): string {
  const season = gameBWDataModel.seasonsData;
  if (!season) return getStringByTag('lobby_noSeason');
  const [num1, num2] = [season.endTime, season.weekendtime].map(commonUtils.leftTimeFormat);
  return getStringByTag(2600001, { num1, num2, num3: season.total });
}

/**
 * The highest tier has no next one and so no merit to reach; its text gets only the name and the
 * player's own merit.
 */
function standingText({ name, userzx, nextLevelData: next }: PlayerTier): string {
  const values = { num1: getStringByTag(name), num2: userzx };
  return next
    ? getStringByTag(2600002, { ...values, num3: next.level_exp })
    : getStringByTag('lobby_topTier', values);
}

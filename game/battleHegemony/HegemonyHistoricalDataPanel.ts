/** How the player has done in earlier seasons. */
import type { Node } from '../../platform/platform';
import { tierById } from '../config/ranklevelcfg';
import { type Texts, touch } from '../framework/touch';
import { decimal } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { gameBWDataModel } from './gameBWDataModel';
import { killsPerDeath, type PastSeason } from './seasons';
import { showEmblem } from './showTier';

export class HegemonyHistoricalDataPanel extends touch<PastSeason> {
  argsPanelData(): void {
    // Data that hasn't come and a player without seasons look the same here: an empty list, for
    // which the panel has only the notice.
    const seasons = gameBWDataModel.historicalSeasonsData?.historicalData ?? [];
    this.showRowsOrLeave(
      seasons,
      (season, slot) => this.showSeason(season, slot),
      getStringByTag('lobby_noHistory'),
    );
  }

  back = 'battleHegemony/HegemonyMainPanel';

  /**
   * The place in the row decides the label: the tier's name goes to LabelValue0, dumRank to
   * LabelValue1, and so on to costHigh in LabelValue10. A figure put in between would move all
   * that follow under wrong captions.
   */
  private showSeason(season: PastSeason, slot: Node): Texts {
    const tier = tierById(season.dumHigh);
    showEmblem(this, slot, tier);
    const { dumRank, all, win, kill, dead, killOne, killContinue, gainHigh, costHigh } = season;
    const figures = [
      dumRank,
      all,
      win,
      decimal(killsPerDeath(season)),
      kill,
      dead,
      killOne,
      killContinue,
      gainHigh,
      costHigh,
    ];
    // The captions are tags in a row, and stand in the layout.
    const values = [getStringByTag(tier.name), ...figures].map((value, line) => [
      `LabelValue${line}`,
      `${value}`,
    ]);
    // The pairs become fields beside Label, so one object fills the whole slot.
    return { Label: getStringByTag(2600005, { num1: season.seasonid }), ...Object.fromEntries(values) };
  }
}

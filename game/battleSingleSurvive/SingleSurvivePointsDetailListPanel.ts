/** The fights of a survival battle, in which loot changes hands with the points. */
import type { Node } from '../../platform/platform';
import { PointsLog } from '../lobby/pointsLog';
import { LogType, type SurvivalLogEntry } from '../lobby/reports';
import { amountsLine, showThings } from '../lobby/rewardLine';
import { getStringByTag } from '../texts/stringGet';

export class SingleSurvivePointsDetailListPanel extends PointsLog<SurvivalLogEntry> {
  protected readonly resultPanel = 'battleSingleSurvive/SingleSurviveVictoryPanel';

  protected override showEntry(entry: SurvivalLogEntry, slot: Node): Record<string, string> {
    const texts = super.showEntry(entry, slot);
    // The log calls the amount `sum`, while the reward line reads `count`.
    const drops = entry.resourcesList.map(({ type, id, sum }) => ({ type, id, count: sum }));
    const shown = showThings(slot, drops, 0.7);
    // Without loot to show, the entry keeps the plain text of the points.
    if (shown.length === 0) return texts;
    // Any type other than `lost` gets the other wording.
    const loot = getStringByTag(entry.type === LogType.lost ? 2070048 : 2070047);
    // `Label` stands after the spread, so the longer text replaces the one from `super`.
    return { ...texts, Label: texts.Label + loot + amountsLine(shown) };
  }
}

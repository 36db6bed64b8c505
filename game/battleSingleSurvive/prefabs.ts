/** Before and after a survival battle. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';
import * as item from '../lobby/layout/items';
import { nothing, pointsRows } from '../lobby/layout/panels';

/**
 * Most entries are functions, so their menus are put together when somebody calls them and not
 * when the module loads. The strings in rows refer to items by name, several to a row: the
 * 'demo19' given to item.start has to match the last row.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/battleSingleSurvive/SingleSurviveMainPanel': () =>
    menu([item.ruleWithTickets, item.prizes, item.boards, item.loadout, item.rules, item.start('demo19')], {
      heading: 1100015,
      rows: ['rule', 'rule', 'reward', 'demo15 demo16 demo18', 'demo19'],
    }),
  'ui/battleSingleSurvive/SingleSurviveReJoinPanel': nothing,
  'ui/battleSingleSurvive/SingleSurviveVictoryPanel': () =>
    menu([item.outcome('campfire'), item.report(4), item.rewards, item.pointsLog]),
  'ui/battleSingleSurvive/SingleSurvivePointsDetailListPanel': () => pointsRows(5, 1, 6),
};

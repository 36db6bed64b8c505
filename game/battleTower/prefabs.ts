/** Before and after a floor of the tower, and its milestones. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';
import { rewardList } from '../framework/layout/rewards';
import * as item from '../lobby/layout/items';

/**
 * Both pictures of the outcome are part of the layout under one item; BattleTowerVictoryPanel
 * reveals images1 when result is 1 and images2 when it is 0, so these names must stay the same in
 * both places. In the lobby, demo19 leads to the milestones and demo18 to the battle.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/battleTower/BattleTowerMainPanel': () =>
    menu(
      [
        { name: 'demo20', icon: 'watchtower', labels: ['Label2'], plain: true },
        item.rule,
        item.prizes,
        item.boards,
        item.loadout,
        { name: 'demo19', icon: 'open-chest' },
        { name: 'demo18', icon: 'crossed-swords' },
      ],
      { heading: 1200065, rows: ['demo20', 'rule', 'reward', 'demo15 demo16 demo19', 'demo18'] },
    ),
  'ui/battleTower/BattleTowerVictoryPanel': () =>
    menu([
      item.outcome({ images1: 'laurels-trophy', images2: 'broken-shield' }),
      item.report(1),
      item.rewards,
      { name: 'demo15', icon: 'crossed-swords' },
    ]),
  'ui/battleTower/BattleTowerProgressRewardPanel': () => rewardList(1200069),
};

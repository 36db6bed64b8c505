/** Before and after a floor of the tower, and its milestones. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import * as item from '../lobby/layout/items';
import { line, picture, places, unseen } from '../lobby/layout/parts';

export const prefabs: Record<string, NodeSource> = {
  'ui/battleTower/BattleTowerMainPanel': () =>
    menu(
      [
        { name: 'demo20', icon: 'watchtower', labels: ['Label2'], plain: true },
        item.rule(),
        item.prizes,
        item.boards,
        item.loadout,
        { name: 'demo19', icon: 'open-chest' },
        { name: 'demo18', icon: 'crossed-swords' },
      ],
      { rows: ['demo20', 'rule', 'rule', 'reward', 'demo15 demo16 demo19', 'demo18'] },
    ),
  'ui/battleTower/BattleTowerVictoryPanel': () =>
    menu([
      item.outcome({ images1: 'laurels-trophy', images2: 'broken-shield' }),
      item.report(1),
      item.rewards,
      { name: 'demo15', icon: 'crossed-swords' },
    ]),
  'ui/battleTower/BattleTowerProgressRewardPanel': () =>
    list({ labels: [], parts: milestone }, { first: 'row1' }),
};

function milestone(): NodeData[] {
  const marks = { images1: 'check-mark', images2: 'padlock', images3: 'open-chest' };
  return [
    unseen('Label1'),
    ...Object.entries(marks).map(([name, icon]) => picture(name, icon, -405, 0, 56)),
    line('show', { x: -105, y: 22, width: 500 }, { size: 26 }),
    line('receive', { x: -105, y: -24, width: 500 }, { size: 24, tone: 'quiet' }),
    ...places(3, 205, -6, 96),
  ];
}

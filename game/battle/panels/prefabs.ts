/** The panels that open over a battle. */
import type { NodeData, NodeSource } from '../../../platform/platform';
import { dialog, list, menu } from '../../framework/layout/families';
import { ownMenus } from '../../framework/layout/menus';

const labels = ['Label1'];

const menuItems = [
  { name: 'userHP', icon: 'hearts', labels },
  { name: 'userPos', icon: 'position-marker', labels },
  { name: 'monsterNum', icon: 'crowned-skull', labels },
  { name: 'player1', icon: 'footsteps', labels },
  { name: 'player2', icon: 'footsteps', labels },
  { name: 'quickExit', icon: 'exit-door', labels },
];

export const prefabs: Record<string, NodeSource> = {
  // Few modes have all items: the rest close up.
  'ui/battleSingleSurvive/GameMapBattleMenuPanel': () =>
    overBattle(
      menu(menuItems, {
        heading: 'legend_menu',
        rows: menuItems.map(({ name }) => name),
        outside: ownMenus(),
      }),
      { layout: 'column' },
    ),

  'ui/battleSingleSurvive/SingleSurviveAutoMovePanel': () =>
    overBattle(list({ icon: 'position-marker', labels }, { heading: 150003, outside: ownMenus() })),

  'ui/battleSingleSurvive/SingleSurviveQuickExitPanel': () =>
    overBattle(
      dialog(
        [
          { name: 'title', labels },
          { name: 'quickExit', icon: 'exit-door', labels },
          { name: 'cancelExit', icon: 'cancel', labels },
        ],
        { outside: ownMenus() },
      ),
    ),
};

/** A battle's scene is so much wider than a menu's. */
const scale = 1.3;

function overBattle(panel: NodeData, items: Partial<NodeData> = {}): NodeData {
  const changes: Record<string, Partial<NodeData>> = {
    // The field stays in sight, for the fight goes on. It fills any window, and so must its shade.
    ground: { width: 4800, height: 4800, sprite: { surface: 'shade' } },
    Layout: items,
    // It takes its size from the item that it goes around.
    MainRangeIcon: { scale: 1 },
  };
  const children = panel.children?.map(({ x = 0, y = 0, ...child }) => ({
    ...child,
    x: x * scale,
    y: y * scale,
    scale,
    ...changes[child.name],
  }));
  return { ...panel, children };
}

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

/** The field stays in sight behind the panel, for the fight goes on. It fills any window, and so must its shade. */
const shaded: Partial<NodeData> = { width: 4800, height: 4800, sprite: { surface: 'shade' } };

export const prefabs: Record<string, NodeSource> = {
  // Few modes have all items: the rest close up.
  'ui/battleSingleSurvive/GameMapBattleMenuPanel': () =>
    changed(
      menu(menuItems, {
        heading: 'legend_menu',
        rows: menuItems.map(({ name }) => name),
        outside: ownMenus(),
      }),
      {
        ground: shaded,
        Layout: { layout: 'column' },
      },
    ),

  'ui/battleSingleSurvive/SingleSurviveAutoMovePanel': () =>
    changed(list({ icon: 'position-marker', labels }, { outside: ownMenus() }), { ground: shaded }),

  'ui/battleSingleSurvive/SingleSurviveQuickExitPanel': () =>
    changed(
      dialog(
        [
          { name: 'title', labels },
          { name: 'quickExit', icon: 'exit-door', labels },
          { name: 'cancelExit', icon: 'cancel', labels },
        ],
        { outside: ownMenus() },
      ),
      { ground: shaded },
    ),
};

function changed(panel: NodeData, changes: Record<string, Partial<NodeData>>): NodeData {
  return { ...panel, children: panel.children?.map((child) => ({ ...child, ...changes[child.name] })) };
}

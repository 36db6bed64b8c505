/** The panels that open over a battle. */
import type { NodeSource } from '../../../platform/platform';
import { dialog, list, menu } from '../../framework/layout/families';
import { ownMenus } from '../../framework/layout/menus';

const labels = ['Label1'];

export const prefabs: Record<string, NodeSource> = {
  'ui/battleSingleSurvive/GameMapBattleMenuPanel': () =>
    menu(
      [
        { name: 'userHP', icon: 'hearts', labels },
        { name: 'userPos', icon: 'position-marker', labels },
        { name: 'monsterNum', icon: 'crowned-skull', labels },
        { name: 'player1', icon: 'footsteps', labels },
        { name: 'player2', icon: 'footsteps', labels },
        { name: 'quickExit', icon: 'exit-door', labels },
      ],
      { rows: ['userHP userPos monsterNum', 'player1 player2', 'quickExit'], outside: ownMenus() },
    ),

  'ui/battleSingleSurvive/SingleSurviveAutoMovePanel': () =>
    list({ icon: 'position-marker', labels }, { outside: ownMenus() }),

  'ui/battleSingleSurvive/SingleSurviveQuickExitPanel': () =>
    dialog(
      [
        { name: 'title', labels },
        { name: 'quickExit', icon: 'exit-door', labels },
        { name: 'cancelExit', icon: 'cancel', labels },
      ],
      { outside: ownMenus() },
    ),
};

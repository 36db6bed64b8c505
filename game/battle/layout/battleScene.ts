/** The nodes of all field battles. */
import type { NodeSource } from '../../../platform/platform';
import type { SceneName } from '../../Manager/core/globalData';
import { actorPrefabs, fieldComponents, fieldNodes } from '../field/layout';
import type { BattleMode } from '../mode';
import { controls } from './controls';
import { display } from './display';

/** A mode's role and scene are named alike. Where two modes share them, the second brings its own record. */
export function battleScene(
  name: SceneName,
  stem: `Game${string}Battle`,
  mode?: BattleMode,
): Record<string, NodeSource> {
  return {
    [name]: () => ({
      name,
      width: 1920,
      height: 1080,
      children: [
        {
          name: 'Canvas',
          components: {
            ...fieldComponents,
            GamePVPBattleShowController: { weaponList: { atlas: 'image/itemIcon/armsPlist' } },
            [`${stem}Role`]: { ...actorPrefabs, ...(mode && { mode }) },
            [`${stem}Scene`]: {},
          },
          children: [...fieldNodes(), display(), ...controls()],
        },
      ],
    }),
  };
}

/** The nodes of all field battles. */
import type { NodeSource } from '../../../platform/platform';
import type { SceneName } from '../../Manager/core/globalData';
import { actorPrefabs, fieldComponents, fieldNodes } from '../field/layout';
import type { BattleMode } from '../mode';
import { controls } from './controls';
import { display } from './display';

interface Peculiarities {
  /** Where two modes share role and scene, the second brings its own record. */
  mode?: BattleMode;
  /** True where there are mates to talk to. */
  hasTeam?: boolean;
}

/** A mode's role and scene are named alike. */
export function battleScene(
  name: SceneName,
  stem: `Game${string}Battle`,
  { mode, hasTeam = false }: Peculiarities = {},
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
          children: [...fieldNodes(), display(hasTeam), ...controls()],
        },
      ],
    }),
  };
}

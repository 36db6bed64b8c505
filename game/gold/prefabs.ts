/** The gold hub and its record. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';

/**
 * Builds both gold screens as menus; the item names are the keys that goldMainPanel uses for texts
 * and actions, so they must change together.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/gold/goldMainPanel': () =>
    menu(
      [
        { name: 'goldPack', icon: 'two-coins' },
        { name: 'receiveSendRecord', icon: 'checklist', tag: 'goldMainPanel_record' },
      ],
      { heading: 3 },
    ),
  'ui/gold/goldLogPanel': () =>
    menu([{ name: 'empty', plain: true, tag: 'goldLogPanel_empty' }], { heading: 'goldMainPanel_record' }),
};

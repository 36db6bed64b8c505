/** The main menu. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';
import type { Item } from '../framework/layout/item';

/** A battle that isn't open from the beginning. */
const later = (name: string, icon: string): Item => ({ name, icon: { icon, imagesLock: 'padlock' } });

/**
 * Each entry is a function, so the menu is built when it is called and not when the module loads.
 * The rows refer to the items by name: main1 stands alone, the others stand in pairs.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/main/GameMainPanel': () =>
    menu(
      [
        { name: 'main1', icon: 'cowled' },
        later('main2', 'meeple-army'),
        later('main3', 'campfire'),
        later('main4', 'crown'),
        later('main5', 'spiked-dragon-head'),
        { name: 'main6', icon: 'love-letter' },
        { name: 'main7', icon: 'watchtower' },
      ],
      { rows: ['main1', 'main2 main3', 'main4 main5', 'main6 main7'] },
    ),
};

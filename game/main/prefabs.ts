import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';
import type { Item } from '../framework/layout/item';

const item = (name: string, icon: Item['icon']): Item => ({ name, icon, labels: ['Label1'] });
/** A battle that isn't open from the beginning. */
const later = (name: string, icon: string): Item => item(name, { icon, imagesLock: 'padlock' });

export const prefabs: Record<string, NodeSource> = {
  'ui/main/GameMainPanel': () =>
    menu(
      [
        item('main1', 'cowled'),
        later('main2', 'meeple-army'),
        later('main3', 'campfire'),
        later('main4', 'crown'),
        later('main5', 'spiked-dragon-head'),
        item('main6', 'love-letter'),
        item('main7', 'watchtower'),
      ],
      { rows: ['main1', 'main2 main3', 'main4 main5', 'main6 main7'] },
    ),
};

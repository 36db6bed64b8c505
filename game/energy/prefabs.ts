/** The ways to more energy; what costs nothing comes first. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';

/**
 * Builds the panel's menu from five items whose names are also the keys of the texts and actions
 * in energyMainPanel, so a renamed item has to change there too.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/energy/energyMainPanel': () =>
    menu(
      [
        { name: 'receiveSingle', icon: 'lightning-trio' },
        { name: 'oneClickSend', icon: 'present' },
        { name: 'energyPacket', icon: 'battery-plus' },
        { name: 'weekhCard', icon: 'swipe-card' },
        { name: 'montyhCard', icon: 'calendar' },
      ],
      { heading: 4 },
    ),
};

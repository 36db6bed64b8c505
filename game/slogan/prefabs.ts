/** The slogan with which the game begins. */
import type { NodeSource } from '../../platform/platform';
import { notice } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/slogan/GameSloganPanel1': () =>
    notice({ name: 'slogan', icon: 'sonic-shout', labels: ['Label', 'hint'], plain: false }),
};

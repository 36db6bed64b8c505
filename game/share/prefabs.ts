/** Inviting friends, and its rewards. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';
import { rewardList } from '../framework/layout/rewards';

/**
 * The names tie these entries to `shareMainPanel`, which gives them texts by the same keys. Only
 * demo13 and demo15 have actions there; the three plain ones just tell something.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/share/shareMainPanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'linked-rings' },
        { name: 'demo14', icon: 'info', plain: true },
        { name: 'demo15', icon: 'present' },
        { name: 'demo16', icon: 'three-friends', plain: true },
        { name: 'demo17', icon: 'calendar', plain: true },
      ],
      { heading: 2190005 },
    ),
  'ui/share/shareTaskPanel': () => rewardList(2190009),
};

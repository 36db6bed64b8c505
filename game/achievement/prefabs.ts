/** The list of achievements. */
import type { NodeSource } from '../../platform/platform';
import { rewardList } from '../framework/layout/rewards';

/**
 * The whole layout comes from rewardList; this panel gives it only a number.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/achievement/achievementPanel': () => rewardList(1100007),
};

/** The tasks of the day. */
import type { NodeSource } from '../../platform/platform';
import { rewardList } from '../framework/layout/rewards';

export const prefabs: Record<string, NodeSource> = {
  'ui/dailyTask/dailyTaskPanel': () => rewardList(1100022),
};

/** The prefab of every list of rewards. */
import type { NodeData } from '../../../platform/platform';
import { list, type Tag } from './families';
import { arranged, heard, picture, place, words } from './parts';

export function rewardList(heading: Tag): NodeData {
  // No row names the three marks, so they start hidden and can share one spot. In a reward's row,
  // 117 high, a mark reaches from 2 to 46 above the middle, clear of `receive`, whose top is near
  // -5.
  const mark = (icon: string) => ({ ...picture(44, icon), x: 366, y: 24 });
  return list(
    arranged(
      ['show show show show item1 item2 item3 . .', 'show show show show item1 item2 item3 receive receive'],
      {
        show: words(26),
        item1: place,
        item2: place,
        item3: place,
        images1: mark('check-mark'),
        images2: mark('hourglass'),
        images3: mark('open-chest'),
        receive: { ...words(22, { align: 'center' }), x: 366, width: 160 },
        Label1: heard,
      },
    ),
    { heading },
  );
}

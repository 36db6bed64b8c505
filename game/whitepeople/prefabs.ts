import type { NodeData, NodeSource } from '../../platform/platform';
import { dialog } from '../framework/layout/families';
import type { Item } from '../framework/layout/item';

export const prefabs: Record<string, NodeSource> = {
  'ui/whitepeople/whitePeoplePanel': () => answerable({ name: 'demo1' }),
  'ui/whitepeople/ErrorPanel': () => answerable({ name: 'demo1', labels: ['Label', 'Label1'] }),
};

function answerable(message: Item): NodeData {
  return dialog(
    [message, { name: 'surePopup', icon: 'check-mark' }, { name: 'closePopup', icon: 'cancel' }],
    { alone: true },
  );
}

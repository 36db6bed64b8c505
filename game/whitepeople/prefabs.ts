import type { NodeData, NodeSource } from '../../platform/platform';
import { dialog } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/whitepeople/whitePeoplePanel': answerable,
  'ui/whitepeople/ErrorPanel': answerable,
};

function answerable(): NodeData {
  return dialog(
    [{ name: 'demo1' }, { name: 'surePopup', icon: 'check-mark' }, { name: 'closePopup', icon: 'cancel' }],
    { alone: true },
  );
}

import type { NodeSource } from '../../platform/platform';
import { dialog } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/exitgame/exitPanel': () =>
    dialog(
      [
        { name: 'itemdetails' },
        { name: 'surePopup', icon: 'check-mark' },
        { name: 'closePopup', icon: 'cancel' },
      ],
      { alone: true },
    ),
  'ui/exitgame/BanExitGame': () =>
    dialog([{ name: 'bantext' }, { name: 'confirm', icon: 'exit-door' }], { alone: true }),
};

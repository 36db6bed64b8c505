/** The question before the game is left, and the notice of a ban. */
import type { NodeSource } from '../../platform/platform';
import { dialog, question } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/exitgame/exitPanel': () => question('itemdetails', ['surePopup', 'closePopup'], { alone: true }),
  'ui/exitgame/BanExitGame': () =>
    dialog([{ name: 'bantext' }, { name: 'confirm', icon: 'exit-door' }], { alone: true }),
};

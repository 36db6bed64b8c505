/** The guide book: pages to read, and the game's own sounds to listen to. */
import type { NodeSource } from '../../platform/platform';
import { list, menu, page } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/illustrate/IllustrateMainPanel': () =>
    menu(
      [
        { name: 'demo14', icon: 'gamepad' },
        { name: 'demo15', icon: 'sound-waves' },
        { name: 'demo16', icon: 'uncertainty' },
      ],
      { heading: 1100012 },
    ),
  'ui/illustrate/IllustrateListPanel': () => list({}, { heading: 1100012 }),
  'ui/illustrate/IllustrateTextPanel': () => page('demo13', 'Label', { title: 'show1' }),
  'ui/illustrate/IllustrateAudioPanel': () => list({}, { heading: 2060002, slots: 7 }),
};

/** Panels that only tests have; what makes them is handed to `onPanel` as its `content`. */
import { menu } from '../game/framework/layout/families';
import { touch } from '../game/framework/touch';
import { GlobalTTSManager } from '../game/Manager/core/root';
import type { Extra } from './driver/content';

/** For plays that try the driver and both ends of the platform. */
class KitchenPanel extends touch {
  argsPanelData(guest: string) {
    this.show({ bread: `Bread for ${guest}`, soup: 'Soup', tea: 'Tea' });
  }
  actions = {
    soup: () => GlobalTTSManager.TTSSpeak('The soup is hot'),
    tea: () => this.go('test/KitchenPanel', 'nobody'),
  };
}

export const kitchen: Extra = {
  components: { KitchenPanel },
  prefabs: { 'ui/test/KitchenPanel': () => menu(['bread', 'soup', 'tea'].map((name) => ({ name }))) },
};

/** A panel on test data, for plays that try the driver and both ends of the platform. */
import { menu } from '../game/framework/layout/families';
import { touch } from '../game/framework/touch';
import { GlobalTTSManager } from '../game/Manager/core/root';
import type { Extra } from './enterPanel';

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

/** Panels that only tests have; what makes them is handed to `onPanel` as its `content`. */
import { menu } from '../game/framework/layout/families';
import { touch } from '../game/framework/touch';
import { GlobalTTSManager } from '../game/Manager/core/root';
import type { Content } from '../platform/platform';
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

/** The panels at these paths say where the player is and what they were given: a test only wants to come there. */
export function arriving(...paths: string[]): Extra {
  const components: Content['components'] = {};
  const prefabs: Content['prefabs'] = {};
  for (const path of paths) {
    const name = path.slice(path.indexOf('/') + 1);
    components[name] = class extends touch {
      argsPanelData(data?: unknown) {
        this.show({ here: `You are on ${name} ${data === undefined ? '' : JSON.stringify(data)}` });
      }
    };
    prefabs[`ui/${path}`] = () => menu([{ name: 'here' }]);
  }
  return { components, prefabs };
}

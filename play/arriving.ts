/** Stands in for a screen to which a test only wants to come. */
import { menu } from '../game/framework/layout/families';
import { touch } from '../game/framework/touch';
import type { Extra } from './enterPanel';

/** For `content`: the panel at this path says where the player is, and nothing else. */
export function arriving(path: string): Extra {
  const name = path.slice(path.indexOf('/') + 1);
  class Arrival extends touch {
    argsPanelData() {
      this.show({ here: `You are on ${name}` });
    }
  }
  return { components: { [name]: Arrival }, prefabs: { [`ui/${path}`]: () => menu([{ name: 'here' }]) } };
}

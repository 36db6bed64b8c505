/** The overlay above every scene. */
import type { NodeSource } from '../../platform/platform';

export const prefabs: Record<string, NodeSource> = {
  'overlay/GMBTN': () => ({ name: 'GMBTN', components: { GMBTN: {} } }),
};

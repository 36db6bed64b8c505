/** What stands while the connection is sought again. */
import type { NodeSource } from '../../platform/platform';
import { notice } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/reconnect/GameReConPanel': () => notice({ name: 'demo1', plain: false }),
};

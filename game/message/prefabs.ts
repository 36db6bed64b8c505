/** Messages, talks and mails. */
import type { NodeSource } from '../../platform/platform';
import { menu } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/message/MessagePanel': () => menu([{ name: 'mail', icon: 'envelope' }]),
};

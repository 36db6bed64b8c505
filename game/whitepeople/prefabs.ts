/** The notices for a refused account, and for an error that ends the session. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { question } from '../framework/layout/families';

export const prefabs: Record<string, NodeSource> = {
  'ui/whitepeople/whitePeoplePanel': answerable,
  'ui/whitepeople/ErrorPanel': answerable,
};

function answerable(): NodeData {
  return question('demo1', ['surePopup', 'closePopup'], { alone: true });
}

/** How the components of the battle's scene find each other. */
import { platform } from '../../../platform/platform';
import type { components } from '../../index.generated';

/** Four stand on the canvas; the others have a node of their own name. */
type Part =
  | 'GameBattleController'
  | 'GameBattleShowController'
  | 'GameEnemyScript'
  | 'GameGDPlayerAudio'
  | `${'Left' | 'Right'}WarActionPanel`;

export function partOfScene<Name extends Part>(name: Name): InstanceType<(typeof components)[Name]> {
  const canvas = platform.scenes.root?.find('Canvas');
  const part = (canvas?.find(name) ?? canvas)?.component<InstanceType<(typeof components)[Name]>>(name);
  if (!part) throw new Error(`The scene has no ${name}`);
  return part;
}

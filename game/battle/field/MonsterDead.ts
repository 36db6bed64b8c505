import { Component, type Point, type Prefab, platform } from '../../../platform/platform';
import { put } from './geometry';

/** What is seen for a moment where a monster or a player has died. */
export class MonsterDead extends Component {
  /** Its clip calls this. */
  remove(): void {
    this.node.destroy();
  }
}

export function leaveDeathEffect(deadAnimal: Prefab | null, at: Point): void {
  const effects = platform.scenes.root?.find('Canvas/map/animation');
  if (!effects || !deadAnimal) return;
  const effect = deadAnimal.create();
  put(effect, at);
  effects.add(effect);
}

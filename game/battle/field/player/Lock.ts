/** The target at which the own player's shots go, and the cue that tells how far off it is. */
import type { Node } from '../../../../platform/platform';
import { Range, reachOf } from '../../../config/ranges';
import { enemyFBPrefab } from '../monster/enemyFBPrefab';
import { otherPlayerFBPrefab } from '../others/otherPlayerFBPrefab';
import type { GamePVPBattleSound } from '../sound/GamePVPBattleSound';
import { OneAtATime } from '../sound/OneAtATime';

/** Each holds up to its distance: heard as a cue, seen as the colour of the cone. */
const ranges = [
  { upTo: reachOf[Range.short], cue: 400012, colour: [255, 0, 0] },
  { upTo: reachOf[Range.medium], cue: 400013, colour: [255, 255, 0] },
  { upTo: reachOf[Range.long], cue: 400014, colour: [0, 255, 0] },
];

const distanceOf = (node: Node) => node.pAndmDistance ?? Number.MAX_VALUE;

export class Lock {
  private readonly _mosterWarning = new OneAtATime();
  private chosen: Node | null = null;

  get target(): Node | null {
    return this.chosen;
  }

  set target(target: Node | null) {
    if (this.chosen !== target) actorOf(this.chosen)?.unSelectEnemy();
    this.chosen = target;
  }

  get range(): (typeof ranges)[number] | undefined {
    const target = this.chosen;
    return target ? ranges.find(({ upTo }) => distanceOf(target) <= upTo) : undefined;
  }

  /**
   * Stays on its target while that is among them, or with `cycle` goes on to the next further one. Else the nearest.
   * Its name is the last thing that he hears, so only who has `justBeenNamed` keeps quiet.
   */
  choose(targets: readonly Node[], cycle: boolean, justBeenNamed?: Node): void {
    const nearestFirst = [...targets].sort((one, other) => distanceOf(one) - distanceOf(other));
    const place = this.chosen ? nearestFirst.indexOf(this.chosen) : -1;
    const next = cycle && this.chosen ? Math.max(place, 0) + 1 : Math.max(place, 0);
    this.target = nearestFirst[next % nearestFirst.length] ?? null;
    actorOf(this.chosen)?.selectEnemy(this.chosen === justBeenNamed);
  }

  /** One cue follows the other, each for the distance of its moment. */
  warn(audio: GamePVPBattleSound): void {
    if (this._mosterWarning.isPlaying || !this.chosen?.pAndmDistance) return;
    const cue = this.range?.cue;
    if (cue) audio.playPlayerChangeLookEnemyAudio(cue, this._mosterWarning.begin());
  }
}

function actorOf(node: Node | null): enemyFBPrefab | otherPlayerFBPrefab | null {
  return node?.isValid ? (node.component(enemyFBPrefab) ?? node.component(otherPlayerFBPrefab)) : null;
}

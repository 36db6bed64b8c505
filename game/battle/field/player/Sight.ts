/** What the own player sees: whoever stands in the cone before him, and not behind a wall. */
import type { Node } from '../../../../platform/platform';
import { partOf } from '../actorNodes';
import { enemyFBPrefab } from '../monster/enemyFBPrefab';
import { otherPlayerFBPrefab } from '../others/otherPlayerFBPrefab';
import { sweep } from '../sweep';
import { Cone } from './Cone';
import { Lock } from './Lock';
import type { playerFBPrefab } from './playerFBPrefab';

export class Sight {
  readonly lock = new Lock();
  /** Those of the seen ones that can be shot at. */
  private _enemyData: readonly Node[] = [];
  private seen: readonly Node[] = [];
  private readonly player: playerFBPrefab;
  private readonly cone: Cone;

  constructor(player: playerFBPrefab) {
    this.player = player;
    this.cone = new Cone(partOf(player.node, 'line'));
  }

  updatePlayerFOV(): void {
    const { node, roleMoveData, mapScript, audioScript } = this.player;
    const { met, rays } = sweep(node, roleMoveData.field_angle, roleMoveData.field);
    const newcomers = this.see(met);
    const before = this._enemyData;
    this._enemyData = mapScript.canUserPVP ? met : met.filter(({ group }) => group === 'enemy');
    const isSame =
      before.length === this._enemyData.length && before.every((one) => this._enemyData.includes(one));
    const isLockGone = this.lock.target?.isValid === false;
    if (!isSame || isLockGone) this.lock.choose(this._enemyData, false, newcomers.at(-1));
    this.lock.warn(audioScript);
    this.cone.draw(rays, this.lock.range?.colour);
  }

  choose(cycle: boolean): void {
    this.lock.choose(this._enemyData, cycle);
  }

  /** He loses every target; while he lives, the next frame finds them again. */
  close(): void {
    this.cone.isShown = false;
    this.lock.target = null;
    this.see(this.seen.filter((node) => !this._enemyData.includes(node)));
    this._enemyData = [];
  }

  open(): void {
    this.cone.isShown = true;
  }

  /** Answers with those who are new, in the order in which they have been named. */
  private see(now: readonly Node[]): Node[] {
    const before = this.seen;
    const newcomers = now.filter((node) => !before.includes(node));
    this.seen = now;
    for (const node of newcomers) {
      node.component(enemyFBPrefab)?.showEnemy();
      node.component(otherPlayerFBPrefab)?.showPlayer();
    }
    for (const node of before) {
      if (now.includes(node) || !node.isValid) continue;
      node.component(enemyFBPrefab)?.hideEnemy();
      node.component(otherPlayerFBPrefab)?.hidePlayer();
    }
    return newcomers;
  }
}

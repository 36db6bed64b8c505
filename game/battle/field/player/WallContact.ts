/** The walls that the own player touches. They don't push him back: he just can't walk towards them. */
import type { Collider, Contact, ContactListener, Point } from '../../../../platform/platform';

/** Sines and cosines of right angles are not quite 0, and would stop him who walks along a wall. */
const hardly = 1e-9;

export class WallContact implements ContactListener {
  /** What is heard of the wall that he is deepest in: 1 it is west, 2 east, 3 south, 4 north, 9 a corner; 0 for none. */
  isWallCollision = 0;
  /** All of them count, or he could worm his way through a corner. */
  private readonly normals = new Map<Collider, Point>();

  onBeginContact(): void {
    this.isWallCollision = 9;
  }

  onPreSolve({ other, normal }: Contact): void {
    this.normals.set(other, normal);
    if (normal.x === 0) this.isWallCollision = normal.y < 0 ? 3 : 4;
    else if (normal.y === 0) this.isWallCollision = normal.x < 0 ? 1 : 2;
  }

  onEndContact({ other }: Contact): void {
    this.normals.delete(other);
    this.isWallCollision = 0;
  }

  /** A corner that he only brushes lets him by: the wall beside a gate must not stop him who walks through it. */
  blocks(way: Point): boolean {
    for (const { x, y } of this.normals.values()) {
      const isFace = x === 0 || y === 0;
      if (isFace && x * way.x + y * way.y > hardly) return true;
    }
    return false;
  }
}

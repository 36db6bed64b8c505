/** The walls that the own player touches. They don't push him back: he just can't walk towards them. */
import type { Collider, Contact, ContactListener, Point } from '../../../../platform/platform';

/** Sines and cosines of right angles are not quite 0, and would stop him who walks along a wall. */
const hardly = 1e-9;

export class WallContact implements ContactListener {
  /** The side of the wall that he is deepest in: 1 west, 2 east, 3 south, 4 north; 0 for none. */
  isWallCollision = 0;
  /** All of them count, or he could worm his way through a corner. */
  readonly #normals = new Map<Collider, Point>();

  onBeginContact(contact: Contact): void {
    this.onPreSolve(contact);
  }

  onPreSolve({ other, normal }: Contact): void {
    this.#normals.set(other, normal);
    if (normal.x === 0) this.isWallCollision = normal.y < 0 ? 3 : 4;
    else this.isWallCollision = normal.x < 0 ? 1 : 2;
  }

  onEndContact({ other }: Contact): void {
    this.#normals.delete(other);
    this.isWallCollision = 0;
  }

  blocks(way: Point): boolean {
    for (const { x, y } of this.#normals.values()) if (x * way.x + y * way.y > hardly) return true;
    return false;
  }
}

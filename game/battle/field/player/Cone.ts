/** The picture of the own player's sight: a fan that ends at the walls, and drifts to the colour of the lock's range. */
import { Drawing, type Node } from '../../../../platform/platform';
import { componentOf } from '../actorNodes';
import { ahead } from '../geometry';
import type { Fan } from '../sweep';

const white = [255, 255, 255];
const drift = 15;
const opacity = 120;
const middle = { x: 0, y: 0 };

export class Cone {
  private readonly line: Drawing;
  private colour = white;
  private rays: Fan['rays'] = [];

  constructor(node: Node) {
    this.line = componentOf(node, Drawing);
  }

  set isShown(isShown: boolean) {
    this.line.node.active = isShown;
  }

  /** In the open it turns with the player and needn't be drawn again. */
  draw(rays: Fan['rays'], wanted = white): void {
    const isColoured = wanted.every((channel, place) => channel === this.colour[place]);
    if (isColoured && rays.every(({ length }, place) => length === this.rays[place]?.length)) return;
    this.rays = rays;
    this.colour = this.colour.map((channel, place) => channel + Math.sign(wanted[place] - channel) * drift);
    this.line.clear();
    this.line.fill(
      [middle, ...rays.map(({ angle, length }) => ahead(middle, angle, length))],
      [...this.colour, opacity],
    );
  }
}

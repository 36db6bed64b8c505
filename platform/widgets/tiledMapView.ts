import { Component } from '../nodes/component';
import { markChanged } from '../nodes/stage';
import type { TiledMap } from '../types';

/** Shows the ground of a battle. */
export class TiledMapView extends Component {
  #map: TiledMap | null = null;

  get map(): TiledMap | null {
    return this.#map;
  }

  set map(map: TiledMap | null) {
    if (this.#map === map) return;
    this.#map = map;
    markChanged(this.node);
  }
}

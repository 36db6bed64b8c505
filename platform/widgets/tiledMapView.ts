import { Component } from '../nodes/component';
import type { TiledMap } from '../types';

/** Holds the ground of a battle; what is seen of it is a picture of its own. */
export class TiledMapView extends Component {
  accessor map: TiledMap | null = null;
}

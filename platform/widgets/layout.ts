import type { NodeData } from '../assets/content';
import { clamp } from '../clamp';
import { Component, lifeOf } from '../nodes/component';
import type { Node } from '../types';

const gap = 20;

/** Keeps its active children in order, whenever one comes, goes, appears or hides. Switched off, it leaves them alone. */
export class Layout extends Component {
  accessor kind: NonNullable<NodeData['layout']> = 'row';

  override onLoad(): void {
    lifeOf(this).node.arrange = () => {
      if (this.enabled) this.arrange();
    };
    this.arrange();
  }

  arrange(): void {
    const items = this.node.children.filter((child) => child.active);
    if (items.length === 0) return;
    if (this.kind === 'row') {
      placeInLine(items, 'width', (item, at) => {
        item.x = at;
      });
    } else if (this.kind === 'column') {
      placeInLine(items, 'height', (item, at) => {
        item.y = -at;
      });
    } else {
      this.#placeInGrid(items);
    }
  }

  /** Rows from the top, each as full as the node is wide. */
  #placeInGrid(items: readonly Node[]): void {
    const [{ width, height }] = items;
    const fitting = Math.floor((this.node.width + gap) / (width + gap));
    const columns = clamp(fitting, 1, items.length);
    const rows = Math.ceil(items.length / columns);
    items.forEach((item, place) => {
      item.x = ((place % columns) - (columns - 1) / 2) * (width + gap);
      item.y = ((rows - 1) / 2 - Math.floor(place / columns)) * (height + gap);
    });
  }
}

/** One behind the other, the whole line around the middle. */
function placeInLine(
  items: readonly Node[],
  side: 'width' | 'height',
  place: (item: Node, at: number) => void,
): void {
  const length = items.reduce((sum, item) => sum + item[side], gap * (items.length - 1));
  let end = -length / 2;
  for (const item of items) {
    place(item, end + item[side] / 2);
    end += item[side] + gap;
  }
}

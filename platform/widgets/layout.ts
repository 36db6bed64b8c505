import type { NodeData } from '../assets/content';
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
    if (this.kind === 'row') {
      placeInLine(items, 'width', (item, at) => {
        item.x = at;
      });
    } else {
      placeInLine(items, 'height', (item, at) => {
        item.y = -at;
      });
    }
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

import type { NodeData } from '../assets/content';
import { Component } from '../nodes/component';
import type { SceneNode } from '../nodes/node';

const gap = 20;

/** Keeps its active children in order, whenever one comes, goes, appears or hides. Switched off, it leaves them alone. */
export class Layout extends Component {
  kind: NonNullable<NodeData['layout']> = 'row';

  override onLoad(): void {
    (this.node as SceneNode).arrange = () => this.enabled && this.arrange();
    this.arrange();
  }

  arrange(): void {
    const { node } = this;
    const items = node.children.filter((child) => child.active);
    if (items.length === 0) return;
    const [{ width, height }] = items;
    const perRow = { row: items.length, column: 1, grid: Math.floor((node.width + gap) / (width + gap)) };
    const columns = Math.max(1, Math.min(perRow[this.kind], items.length));
    const rows = Math.ceil(items.length / columns);
    items.forEach((item, place) => {
      item.x = ((place % columns) - (columns - 1) / 2) * (width + gap);
      item.y = ((rows - 1) / 2 - Math.floor(place / columns)) * (height + gap);
    });
  }
}

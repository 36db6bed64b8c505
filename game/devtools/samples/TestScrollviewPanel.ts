/** Fills its node "content" with copies of a row, to try out a long list. */
import { Component, type Prefab } from '../../../platform/platform';

export class TestScrollviewPanel extends Component {
  /** The layout fills it. */
  row: Prefab | null = null;
  itemCount = 20;

  override onLoad(): void {
    const content = this.node.find('content');
    for (let count = 0; content && this.row && count < this.itemCount; count += 1) {
      const row = this.row.create();
      content.add(row);
      content.height = this.itemCount * row.height;
    }
  }
}

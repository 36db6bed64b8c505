/** What the field says, in writing: the last few lines, each for a few seconds. */
import { Component, Label } from '../../../platform/platform';
import { registEvent } from '../../Manager/core/event';
import { componentOf, partOf } from './actorNodes';

const mostLines = 2;
const seconds = 4;
const padding = { across: 48, down: 24 };

export class Captions extends Component {
  private lines: { text: string }[] = [];

  override onLoad(): void {
    registEvent('saidOnField', this, this.add);
  }

  private add(said: string): void {
    const line = { text: said.trim().replaceAll('\n', ', ') };
    // A text that is said again moves to the end instead of standing there twice: with A and B
    // shown, a new A leaves B, A.
    this.show([...this.lines.filter(({ text }) => text !== line.text), line].slice(-mostLines));
    // Compares the object and not its text: when A has been said again meanwhile, the first A's
    // timer finds nothing to take away, so it doesn't cut the new A short.
    this.after(seconds, () => this.show(this.lines.filter((one) => one !== line)));
  }

  private show(lines: { text: string }[]): void {
    this.lines = lines;
    const { node } = this;
    const label = componentOf(partOf(node, 'words'), Label);
    label.text = lines.map(({ text }) => text).join('\n');
    node.opacity = lines.length > 0 ? 235 : 0;
    node.width = label.size.width + padding.across;
    node.height = Math.min(label.size.height, label.node.height) + padding.down;
  }
}

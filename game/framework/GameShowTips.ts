/** A note that shows itself and goes. */
import { Component, Label } from '../../platform/platform';

/** Longer texts make the note wider. */
const widestText = 360;
/** What is wider than this in one line would leave the view. */
const widestNote = 1400;

export class GameShowTips extends Component {
  argsPanelData(text: string): void {
    const label = this.node.find('Label')?.component(Label);
    if (label) {
      label.text = text;
      if (label.size.width > widestNote) this.wrap(label);
      if (label.size.width > widestText) this.node.width = label.size.width + 10;
    }
    this.node.drawOrder = 1000;
  }

  /** It grows upwards. */
  private wrap(label: Label): void {
    const { node } = this;
    label.wraps = true;
    Object.assign(label.node, { width: widestNote, height: 0 });
    const more = label.size.height - label.lineHeight;
    node.height += more;
    node.y += more / 2;
    label.node.height = node.height;
  }

  /** The end of the show animation calls this. */
  animShowEnd(): void {
    this.node.destroy();
  }
}

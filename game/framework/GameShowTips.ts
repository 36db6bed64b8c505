/** A note of one line that shows itself and goes. */
import { Component, Label } from '../../platform/platform';

/** Longer texts make the note wider. */
const widestText = 360;

export class GameShowTips extends Component {
  argsPanelData(text: string): void {
    const label = this.node.find('Label')?.component(Label);
    if (label) {
      label.text = text;
      if (label.size.width > widestText) this.node.width = label.size.width + 10;
    }
    this.node.drawOrder = 1000;
  }

  /** The end of the show animation calls this. */
  animShowEnd(): void {
    this.node.destroy();
  }
}

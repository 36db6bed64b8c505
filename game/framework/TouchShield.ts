/** Keeps a sighted player's taps from reaching what lies below; the panel above it still hears them. */
import { Component } from '../../platform/platform';

export class TouchShield extends Component {
  override onLoad(): void {
    this.node.touch.on('start', this, this.take);
  }

  private take(): void {}
}

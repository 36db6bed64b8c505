/** The two buttons with which players who see turn the pages of a list. */
import { Button, Component } from '../../../platform/platform';
import { sendEvent } from '../../Manager/core/event';

declare module '../../Manager/core/event' {
  interface EventData {
    onPrePageBtn: unknown;
    onNextPageBtn: unknown;
  }
}

export class MainChangePage extends Component {
  override onLoad(): void {
    this.node.drawOrder = 999;
    this.node.find('prePage')?.component(Button)?.clicks.on('click', this, this.previous);
    this.node.find('nextPage')?.component(Button)?.clicks.on('click', this, this.next);
  }

  private previous(): void {
    sendEvent('onPrePageBtn');
  }

  private next(): void {
    sendEvent('onNextPageBtn');
  }
}

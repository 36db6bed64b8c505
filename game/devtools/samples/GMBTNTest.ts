/** For a button whose presses are to be timed. */
import { Component, platform } from '../../../platform/platform';

export class GMBTNTest extends Component {
  startRecordTime = 0;

  override onLoad(): void {
    this.node.find('TestButton')?.touch.on('start', this, () => {
      this.startRecordTime = platform.clock.now();
    });
  }
}

/** Tries out a layout that has no panel of its own yet. */
import { platform } from '../../../platform/platform';
import { touch } from '../../framework/touch';

export class demoPanel extends touch {
  override start(): void {
    this.startTouch();
    this.show();
  }

  override onSingleClick(): void {
    platform.log(this.focusedName);
  }

  override onSlideRight(): void {
    this.selectLeftItem();
  }

  override onSlideLeft(): void {
    this.selectRightItem();
  }

  back(): void {
    platform.log('demoPanel: back');
  }
}

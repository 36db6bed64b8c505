/** A panel over everything, the shared menus included; the panel below gets the focus back. */
import { AudioManager } from '../../Manager/core/AudioManager';
import { touch } from '../touch';

const popUpCue = 200004;

export abstract class PopUp extends touch {
  override beginOpening(): void {
    super.beginOpening();
    this.node.drawOrder = 99999;
    this.openReturnMenu = false;
  }

  back(): void {
    this.dismiss();
  }

  /** For one that the player hasn't expected. */
  protected playCue(): void {
    AudioManager.getInstance().playPlayerCue(popUpCue);
  }
}

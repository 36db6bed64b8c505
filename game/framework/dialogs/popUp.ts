/** A panel over everything, the shared menus included; the panel below gets the focus back. */
import { touch } from '../touch';

export abstract class PopUp extends touch {
  override beginOpening(): void {
    super.beginOpening();
    this.node.drawOrder = 99999;
    this.openReturnMenu = false;
  }

  back(): void {
    this.dismiss();
  }
}

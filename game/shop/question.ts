/** A question over a screen of the store, which stays open beneath it and hears the server's answer. */
import { touch } from '../framework/touch';
import { JumpManager } from '../Manager/core/JumpManager';
import { UIManager } from '../Manager/core/UIManager';

export abstract class Question extends touch {
  private wereShown: boolean[] = [];

  override beginOpening(): void {
    super.beginOpening();
    this.openReturnMenu = false;
    this.wereShown = menus().map((menu) => menu?.active ?? false);
  }

  back(): void {
    this.dismiss();
  }

  /** Goes without a word from the screen beneath: what it would say now is about to be out of date. */
  protected stepAside(): void {
    const frame = JumpManager.getInstance().getRangeNode();
    if (frame) frame.active = false;
    for (const [place, menu] of menus().entries()) if (menu) menu.active = this.wereShown[place];
    UIManager.getInstance().closePanel(this.node.name, true);
  }
}

function menus() {
  const shared = JumpManager.getInstance();
  return [shared.getChagePage(), shared.getReturnMenu()];
}

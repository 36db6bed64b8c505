/** A question over a screen of the store, which stays open beneath it and hears the server's answer. */
import { touch } from '../framework/touch';
import { UIManager } from '../Manager/core/UIManager';

export abstract class Question extends touch {
  protected override isCostly = true;

  override beginOpening(): void {
    super.beginOpening();
    this.openReturnMenu = false;
  }

  back(): void {
    this.dismiss();
  }

  /** Goes without a word from the screen beneath: what it would say now is about to be out of date. */
  protected stepAside(): void {
    UIManager.getInstance().closeQuestion(this.node.name);
  }
}

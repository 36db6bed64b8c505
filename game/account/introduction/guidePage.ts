/** A page that explains the game to whoever plays it by ear for the first time; a double tap goes on. */
import { touch } from '../../framework/touch';
import { setIsAccessibilityElement } from '../../Manager/core/phoneScreen';

export abstract class GuidePage extends touch {
  protected abstract text: number;
  /** Empty on the last page. */
  protected next = '';

  argsPanelData(): void {
    setIsAccessibilityElement('yes');
    this.show({ demo13: this.text });
  }

  actions = {
    demo13: () => {
      if (this.next) this.go(this.next);
    },
  };
}

/** Gifts of gold would be listed here; nobody can send any, and the screen says so. */
import { touch } from '../framework/touch';

export class goldLogPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  back = 'gold/goldMainPanel';
}

/** A list with page buttons of its own, for players who see. */
import { Button } from '../../platform/platform';
import { touch } from '../framework/touch';
import { globalData } from '../Manager/core/globalData';

/**
 * Brings the two page buttons up to date whenever a page is shown; at either end the button stays
 * in place, dimmed and without effect.
 */
const dimmed = 100;

export abstract class HelpList<Row> extends touch<Row> {
  override showItemlistPage(): void {
    super.showItemlistPage();
    // Pages count from 0: 21 rows in 10 slots give 2. An empty list gives -1, so no next page is
    // offered.
    const lastPage = Math.ceil(this.pageInfoList.length / this.slots.length) - 1;
    this.offerPage('prePage', this.selectPage > 0, this.selectLastPage);
    this.offerPage('nextPage', this.selectPage < lastPage, this.selectNextPage);
  }

  private offerPage(name: string, isThere: boolean, turn: () => void): void {
    const node = this.find(name);
    const button = node?.component(Button);
    if (!node || !button) return;
    node.active = !globalData.GlobalData_TouchExplor;
    node.opacity = isThere ? 255 : dimmed;
    button.interactable = isThere;
    button.clicks.on('click', this, turn);
  }
}

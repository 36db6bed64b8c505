/** The two training boards. They know no periods, no badges and no empty list, and have page buttons of their own. */
import { Button } from '../../platform/platform';
import { globalData } from '../Manager/core/globalData';
import { boardKinds } from './boardKinds';
import { BoardPanel } from './boardPanel';
import { rankDataModel } from './rankDataModel';

const [previous, next] = ['previousPage', 'nextPage'];

export abstract class TrainingBoard extends BoardPanel {
  protected kind = boardKinds.training;
  back = 'trainingBase/TrainingRankListPanel';

  override onLoad(): void {
    super.onLoad();
    this.buttonOf(previous)?.clicks.on('click', this, this.turnBack);
    this.buttonOf(next)?.clicks.on('click', this, this.turnOn);
  }

  override argsPanelData(): void {
    // Each opening starts with only the way on allowed. With touch exploration on, both buttons
    // are hidden.
    for (const name of [previous, next]) {
      this.reveal(name, !globalData.GlobalData_TouchExplor);
      this.allow(name, name === next);
    }
    super.argsPanelData();
  }

  protected override backup(): number {
    return this.isGlobal ? rankDataModel.trainVersion : rankDataModel.trainVersionArea;
  }

  protected override nobodyRanked(): void {}

  protected override badgeOf(): string {
    return '';
  }

  /**
   * Allows the way on before anything else. At page 0 the press turns nothing and dims this button
   * instead.
   */
  private turnBack(): void {
    this.allow(next, true);
    if (this.selectPage === 0) this.allow(previous, false);
    else this.selectLastPage();
  }

  private turnOn(): void {
    this.allow(previous, true);
    // With 7 slots and 20 entries, a first row of 7 gives 14 and the page turns; one of 14 gives
    // 21, so nothing is left and the button dims.
    if (this.list.firstRow + this.slots.length >= this.pageInfoList.length) this.allow(next, false);
    else this.selectNextPage();
  }

  /**
   * Sets the look along with the state, so that a blocked button also looks blocked. A missing
   * button is passed over.
   */
  private allow(name: string, isAllowed: boolean): void {
    const button = this.buttonOf(name);
    if (!button) return;
    button.interactable = isAllowed;
    button.node.opacity = isAllowed ? 255 : 100;
  }

  private buttonOf(name: string): Button | null {
    return this.find(name)?.component(Button) ?? null;
  }
}

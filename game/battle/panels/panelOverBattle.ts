import { touch } from '../../framework/touch';
import { globalData } from '../../Manager/core/globalData';

/** A panel under which the battle goes on. Leaving it leads nowhere: it is simply taken away. */
export abstract class PanelOverBattle<Row = unknown> extends touch<Row> {
  back = () => this.dismiss();

  /** In a battle those who see have their fingers on gestures too. */
  override startTouch(): void {
    this.takeTouches();
  }

  /** Who plays by ear slides up, and has one item less to walk through. */
  protected offerReturnOnlyToSight(): void {
    this.openReturnMenu = !globalData.GlobalData_TouchExplor;
  }
}

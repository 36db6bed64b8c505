/** Whether the game is played by ear or by sight. */
import { touch } from '../framework/touch';
import { globalData } from '../Manager/core/globalData';

export class PeopleChangeTouchPanel extends touch {
  /** By sight the switch says enough. */
  override uidisable = false;

  argsPanelData(): void {
    const byEar = globalData.GlobalData_TouchExplor;
    this.write('title', 2150018);
    this.reveal('demo14/open', byEar);
    this.reveal('demo14/close', !byEar);
    this.show({ demo14: byEar ? 1300049 : 1300048 });
  }

  actions = { demo14: () => this.popUp('people/ChangeTouchConfirmPanel') };

  back = 'main/GameMainPanel';
}

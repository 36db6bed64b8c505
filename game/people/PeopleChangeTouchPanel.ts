/** Whether the game is played by ear or by sight. */
import { touch } from '../framework/touch';
import { globalData } from '../Manager/core/globalData';

export class PeopleChangeTouchPanel extends touch {
  /** By sight the switch is a picture, with its words below it. */
  override uidisable = false;

  argsPanelData(): void {
    const byEar = globalData.GlobalData_TouchExplor;
    this.write('title', 2150018);
    this.reveal('demo14/open', byEar);
    this.reveal('demo14/close', !byEar);
    const mode = byEar ? 1300049 : 1300048;
    this.write(this.node, { mode: byEar ? '' : mode });
    this.show({ demo14: mode });
  }

  actions = { demo14: () => this.popUp('people/ChangeTouchConfirmPanel') };

  back = 'main/GameMainPanel';
}

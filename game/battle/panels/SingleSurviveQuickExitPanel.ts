import { gameFBDataModel } from '../gameFBDataModel';
import { PanelOverBattle } from './panelOverBattle';

/** Picking up the exit ends the battle for the player, so he is asked first. */
export class SingleSurviveQuickExitPanel extends PanelOverBattle {
  private pickUp = () => {};

  argsPanelData({ pickUp }: { pickUp(): void }): void {
    this.pickUp = pickUp;
    this.offerReturnOnlyToSight();
    this.show({
      title: { Label1: 8500059 },
      quickExit: { Label1: 8500060 },
      cancelExit: { Label1: 8500061 },
    });
  }

  actions = {
    quickExit: () => {
      gameFBDataModel.userQucikExit = true;
      this.pickUp();
      this.dismiss();
    },
    cancelExit: this.back,
  };
}

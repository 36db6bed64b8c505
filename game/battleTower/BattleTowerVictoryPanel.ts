/** The result of a floor of the tower, from which the player goes straight on. */
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import type { Rewarded, TowerReport } from '../lobby/reports';
import { ResultPanel } from '../lobby/resultPanel';
import { inSeconds } from '../texts/joining';

export class BattleTowerVictoryPanel extends ResultPanel {
  protected readonly lobby = 'battleTower/BattleTowerMainPanel';

  argsPanelData({ result, time, reward }: Rewarded<TowerReport>): void {
    this.reveal('demo13/images1', result === 1);
    this.reveal('demo13/images2', result === 0);
    this.show({
      demo13: result ? 1200066 : 1500033,
      demo14: { Label1: 2070024, Label5: inSeconds(time) },
      demo12: this.showRewards(reward),
      demo15: result ? 1500032 : 1200076,
    });
  }

  actions = { demo15: () => this.clickPlayAgain() };

  /** The server knows which floor is next. */
  private clickPlayAgain(): void {
    this.askServer(gameSSPlayerHandler.C2S_TOWER_REQUEST);
  }
}

/** The way to the store, and to the draws that are open just now. */
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { type Texts, touch } from '../framework/touch';
import { curGaChaPool } from '../gacha/pools';
import { runningWheel, shownWheel } from '../luckyWheel/wheels';
import { timeLeft } from './timeLeft';

export class MallActivityPanel extends touch {
  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.mall);
  }

  argsPanelData(): void {
    const pool = curGaChaPool();
    // A null stands for an entry with nothing to offer: no open pool for demo14, neither a running
    // nor a shown wheel for demo15.
    this.show({
      demo13: 1100023,
      demo14: pool ? { Label: 2140001, Label1: timeLeft(pool.endTime) } : null,
      demo15: wheelTexts(),
    });
  }

  actions = {
    demo13: () => this.go('shop/ShopMainPanel'),
    demo14: () => this.go('gacha/GachaMainPanel'),
    demo15: () => this.go('luckyWheel/LuckyWheelPanel'),
  };

  back = 'main/GameMainPanel';
}

/**
 * A running wheel goes first, with the time until its end. Failing that, one that is merely shown
 * counts to its `show_time`, under the text 2140020. With neither, the result is null.
 */
function wheelTexts(): Texts | null {
  const running = runningWheel();
  if (running) return { Label: 2140016, Label1: timeLeft(running.end_time) };
  const shown = shownWheel();
  return shown ? { Label: 2140016, Label1: timeLeft(shown.show_time, 2140020) } : null;
}

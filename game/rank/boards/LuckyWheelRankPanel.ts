/*
 * Shows the wheel's rounds for all servers; if nobody is ranked, back leads to the wheel itself.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class LuckyWheelRankPanel extends BoardPanel {
  protected kind = boardKinds.wheel;
  protected isGlobal = true;
  protected override rewards = { type: 11, source: 'luckyWheel/LuckyWheelRankPanel' };
  back = 'luckyWheel/LuckyWheelPanel';
}

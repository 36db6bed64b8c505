/** The choice between a mode's boards: the region's or that of all servers, of this period or the last. */
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { Period } from './rankHandler';

export abstract class BoardMenu extends touch {
  /** The paths of the two boards. */
  protected abstract regional: string;
  protected abstract allServers: string;

  /** A menu of boards without periods lacks the last two items. */
  argsPanelData(): void {
    const lastPeriod = (board: number) => getStringByTag(board) + getStringByTag(1500056);
    this.show({ demo13: 2030008, demo14: 2030009, demo15: lastPeriod(2030008), demo16: lastPeriod(2030009) });
  }

  actions = {
    demo13: () => this.go(this.regional, Period.current),
    demo14: () => this.go(this.allServers, Period.current),
    demo15: () => this.go(this.regional, Period.previous),
    demo16: () => this.go(this.allServers, Period.previous),
  };
}

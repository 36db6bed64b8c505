/** The rules of the team raid or of the survival mode. */
import { touch } from '../framework/touch';
import { BattleType, lobbies } from '../lobby/battleType';

export class BattleTextPanel extends touch {
  /** The battle whose lobby has opened this. */
  private source = 0;

  argsPanelData(source: number): void {
    this.source = source;
    this.initDataMultilangua();
  }

  get back(): string | undefined {
    return lobbies[this.source];
  }

  private initDataMultilangua(): void {
    this.show({ demo13: this.source === BattleType.teamRaid ? 2097001 : 2097002 });
  }
}

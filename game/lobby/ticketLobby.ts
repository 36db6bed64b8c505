/** The lobbies of team raid and survival, which take tickets and have rules to read. */
import { nameOf } from '../bag/amounts';
import { ITEMTYEP } from '../bag/itemKinds';
import type { Texts } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import type { Entries } from './entries';
import { firePowerText, LobbyPanel } from './lobbyPanel';
import { showThings } from './rewardLine';

export abstract class TicketLobby extends LobbyPanel {
  protected abstract readonly entries: Entries;

  override beginOpening(): void {
    super.beginOpening();
    // New entries come at midnight, while he may be here.
    this.everySecond(this.showEntries);
    this.showEntries();
  }

  /** The texts of the items that both have. The prizes are common items. */
  protected commonTexts(description: number, prizes: readonly number[]): Record<string, Texts> {
    const { tickets } = this.entries;
    showThings(this.find('rule'), [{ id: tickets.id, type: tickets.type }], 0.6, 'bare');
    return {
      rule: {
        Label1: firePowerText(),
        Label3: description,
        Label4: nameOf(tickets),
        Label2: `${tickets.count}`,
      },
      reward: this.showPrizes(prizes.map((id) => ({ id, type: ITEMTYEP.COMMON }))),
      demo15: 2070005,
      demo16: 2070008,
      demo18: 2070046,
      demo19: { Label1: 2070007 },
    };
  }

  private showEntries(): void {
    this.write('demo19', { Label2: getStringByTag(2010058, { num1: this.entries.left }) });
  }

  protected openRules(): void {
    this.go('battleTeamRaid/BattleTextPanel', this.battleType);
  }
}

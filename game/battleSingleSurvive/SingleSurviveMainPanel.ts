/** The lobby of the survival mode. */
import { BattleType } from '../lobby/battleType';
import { survivalEntries } from '../lobby/entries';
import { TicketLobby } from '../lobby/ticketLobby';
import { rankDataModel } from '../rank/rankDataModel';
import { gameSSPlayerHandler } from './gameSSPlayerHandler';

const prizes = [201003, 202003, 203003, 204003];

export class SingleSurviveMainPanel extends TicketLobby {
  protected readonly battleType = BattleType.survival;
  protected readonly scene = 'GameSSPveScene';
  protected readonly entries = survivalEntries;

  /**
   * Takes no arguments: the lobby shows the same text and the same prizes whenever it is opened.
   */
  argsPanelData(): void {
    this.show(this.commonTexts(2070029, prizes));
  }

  actions = {
    demo15: () => {
      // Set before the panel opens, because that panel belongs to the team raid's screens and is
      // borrowed here.
      rankDataModel.source = 'survive';
      this.go('battleTeamRaid/TeamRaidRankListPanel', 'survive');
    },
    demo16: () => this.clickUpdateWeapon(),
    demo18: () => this.openRules(),
    demo19: () => {
      // Asked first, so that a refused player neither sends a request nor waits for an answer.
      if (!survivalEntries.admit()) return;
      gameSSPlayerHandler.C2S_FISH_GAME_REQUEST();
      // However long: the server may have to gather players first.
      this.awaitAnswer();
    },
  };
}

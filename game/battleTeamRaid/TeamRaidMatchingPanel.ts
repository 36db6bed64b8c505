/** Waits for two others who want to raid. */
import { firePowerText } from '../lobby/lobbyPanel';
import { MatchingPanel } from '../lobby/matchingPanel';
import { globalData } from '../Manager/core/globalData';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { gameFBPlayerHandler } from './gameFBPlayerHandler';
import { teamHandler } from './teamHandler';

export class TeamRaidMatchingPanel extends MatchingPanel {
  argsPanelData(): void {
    forgetParty();
    this.hear(S2CMsgDefine.S2C_BATTLE_MATCH_RESPONSE, this.searchEnded);
    gameFBPlayerHandler.C2S_BATTLE_MATCH_REQUEST();
    this.beginSearch('GameFBPveScene', { fire: firePowerText() });
  }

  /** Only the server knows whether it is too late for that. */
  back(): void {
    this.isCounting = false;
    this.callOff();
    this.awaitAnswer();
  }

  /** The answer to a party that he had asked for may have come during the search. */
  close(): void {
    forgetParty();
  }

  protected callOff(): void {
    gameFBPlayerHandler.C2S_BATTLE_CANCEL_MATCH_REQUEST();
  }

  private searchEnded(result: number): void {
    if (result === 0) this.go('battleTeamRaid/TeamRaidMainPanel');
  }
}

/** Whatever is left of a party mustn't be taken for the team that is found here. */
function forgetParty(): void {
  teamHandler.clear();
  globalData.GlobalDataTeamid1 = 0;
}

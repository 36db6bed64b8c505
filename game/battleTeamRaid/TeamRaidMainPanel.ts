/** The lobby of the team raid: with friends, or with whoever else is looking. */
import { FriendList } from '../friend/friendDataModel';
import { friendHandler } from '../friend/friendHandler';
import { BattleType } from '../lobby/battleType';
import { raidEntries } from '../lobby/entries';
import { findsFriends, onlineFriends } from '../lobby/team/invitePanel';
import { TicketLobby } from '../lobby/ticketLobby';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { rankDataModel } from '../rank/rankDataModel';
import { teamHandler } from './teamHandler';

const prizes = [201002, 202002, 203002, 204002];

export class TeamRaidMainPanel extends TicketLobby {
  protected readonly battleType = BattleType.teamRaid;
  protected readonly scene = 'GameFBPveScene';
  protected readonly entries = raidEntries;

  argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_BATTLE_CREATE_GROUP_RESPONSE, () =>
      this.go('battleTeamRaid/TeamRaidInvitePanel'),
    );
    this.hearOwnAnswer(S2CMsgDefine.S2C_FRIEND_LIST_RESPONSE, this.createTeam);
    // By the time that he wants a team, it is mostly known who is online.
    this.askForFriends();
    this.show({ ...this.commonTexts(2070003, prizes), demo17: 2070006 });
  }

  actions = {
    demo15: () => {
      rankDataModel.source = 'team';
      this.go('battleTeamRaid/TeamRaidRankListPanel');
    },
    demo16: () => this.clickUpdateWeapon(),
    demo17: () => {
      if (!raidEntries.admit()) return;
      // Somebody may have come since, and the server names him before it has made the team. So only a player who knows
      // of nobody yet has to wait for the list first.
      if (onlineFriends().length > 0) {
        this.askForFriends();
        this.createTeam();
      } else this.askServer(this.askForFriends);
    },
    demo18: () => this.openRules(),
    demo19: () => {
      if (raidEntries.admit()) this.go('battleTeamRaid/TeamRaidMatchingPanel');
    },
  };

  private askForFriends(): void {
    friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.friends);
  }

  private createTeam(): void {
    if (findsFriends()) this.askServer(teamHandler.C2S_BATTLE_CREATE_GROUP_REQUEST, 'demo17');
  }
}

/** The room of a party against the world boss. Anybody in it may invite friends, and start the battle for all. */
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import { FriendList } from '../friend/friendDataModel';
import { friendHandler } from '../friend/friendHandler';
import { findsFriends } from '../lobby/team/invitePanel';
import { TeamRoom } from '../lobby/team/teamRoom';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { bossTeam } from './bossTeam';

export class WorldBossMatchingTeamPanel extends TeamRoom {
  protected readonly mode = bossTeam;

  actions = {
    ...this.commonActions,
    demo19: () => this.askServer(() => friendHandler.C2S_FRIEND_LIST_REQUEST(FriendList.friends)),
    demo20: () => this.askServer(gameSSPlayerHandler.C2S_BAMBOO_ENTER_BATTLE_REQUEST),
  };

  protected openOwnItems() {
    this.hearOwnAnswer(S2CMsgDefine.S2C_FRIEND_LIST_RESPONSE, this.offerFriends);
    return { demo19: 2070006, demo20: 2800016 };
  }

  private offerFriends(): void {
    if (findsFriends()) this.popUp('battleWorldBoss/WorldBossInvitePanel');
  }
}

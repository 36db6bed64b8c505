/** An invitation to a team: whoever accepts goes to its room, whoever declines only forgets it. */
import { raidTeam } from '../battleTeamRaid/raidTeam';
import { bossTeam } from '../battleWorldBoss/bossTeam';
import { touch } from '../framework/touch';
import { plainName } from '../friend/players';
import { InviteType, type TeamInvitation } from '../lobby/party';
import type { TeamMode } from '../lobby/team/teamMode';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

export class MessageInviteOperationPanel extends touch {
  private _inviteType: TeamInvitation['inviteType'] = InviteType.teamRaid;
  private _teamData = { groupid: 0, manager: '', starttime: 0 };
  /** Whether the server may yet take him into the team. */
  private isJoining = false;

  argsPanelData({ grouip, manager, startime, inviteType }: TeamInvitation): void {
    this._inviteType = inviteType;
    this._teamData = { groupid: grouip, manager, starttime: startime };
    this.isJoining = false;
    this.hear(this.mode.news.joined, this.joined);
    this.hear(S2CMsgDefine.S2C_ERROR_RESPONSE, this.refused);
    this.hear('sessionEnded', this.refused);
    const num1 = plainName(manager);
    this.write('title', getStringByTag(this.mode === bossTeam ? 2060045 : 2060033, { num1 }));
    this.show({ accept: 1200052, decline: 1200053 });
  }

  actions = {
    accept: () => {
      if (this.mode.admit()) this.askServer(() => this.join());
    },
    decline: () => {
      this.mode.party.forgetInvitation(this._teamData.groupid);
      this.onSlideUp();
    },
  };

  back = 'message/MessageSystemListPanel';

  /** Or the battle would begin for somebody who knows of no team. */
  close(): void {
    if (this.isJoining) this.mode.leave(this._teamData.groupid);
  }

  private get mode(): TeamMode {
    return this._inviteType === InviteType.worldBoss ? bossTeam : raidTeam;
  }

  private joined(): void {
    const { party, panels } = this.mode;
    // A server needn't name the team again. If it names another, he has left that one in the same way.
    party.memgrouid ||= this._teamData.groupid;
    if (party.memgrouid !== this._teamData.groupid) return;
    this.isJoining = false;
    this.go(panels.room);
  }

  private refused(): void {
    this.isJoining = false;
  }

  private join(): void {
    this.isJoining = true;
    this.mode.join(this._teamData.groupid);
    this.mode.party.forgetInvitation(this._teamData.groupid);
  }
}

/** An invitation to a team: whoever accepts goes to its room, whoever declines only forgets it. */
import { raidTeam } from '../battleTeamRaid/raidTeam';
import { bossTeam } from '../battleWorldBoss/bossTeam';
import { touch } from '../framework/touch';
import { plainName } from '../friend/players';
import { InviteType, type TeamInvitation } from '../lobby/party';
import type { TeamMode } from '../lobby/team/teamMode';
import { getStringByTag } from '../texts/stringGet';

export class MessageInviteOperationPanel extends touch {
  private _inviteType: TeamInvitation['inviteType'] = InviteType.teamRaid;
  private _teamData = { groupid: 0, manager: '', starttime: 0 };

  argsPanelData({ grouip, manager, startime, inviteType }: TeamInvitation): void {
    this._inviteType = inviteType;
    this._teamData = { groupid: grouip, manager, starttime: startime };
    for (const { news, panels } of [raidTeam, bossTeam]) this.hear(news.joined, () => this.go(panels.room));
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

  private get mode(): TeamMode {
    return this._inviteType === InviteType.worldBoss ? bossTeam : raidTeam;
  }

  private join(): void {
    this.mode.join(this._teamData.groupid);
    this.mode.party.forgetInvitation(this._teamData.groupid);
  }
}

/** Where a party waits for its battle: three places, and a voice channel that goes on into the battle. */
import { sum } from '../../config/numbers';
import { gunSlots } from '../../equip/arms';
import { equipDataModel } from '../../equip/equipDataModel';
import { type Texts, touch } from '../../framework/touch';
import { toHearIt } from '../../framework/waiting';
import { friendHandler } from '../../friend/friendHandler';
import { isRecent } from '../../Manager/core/common/recent';
import { globalData } from '../../Manager/core/globalData';
import { isPhone } from '../../Manager/core/phone';
import { messageDataModel } from '../../message/messageDataModel';
import { micSpeakerStates } from '../../message/voice/micSpeaker';
import { joinTeamChannel, teamChannelName } from '../../message/voice/teamVoice';
import { userDataModel } from '../../net/userDataModel';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { firePowerText } from '../lobbyPanel';
import { Identity, type Leaver, type Member } from '../party';
import { desert, quitAgoraRoom, type TeamMode } from './teamMode';

export abstract class TeamRoom extends touch {
  protected abstract readonly mode: TeamMode;

  /** Begins what only this mode's room does, and answers the texts of its own items. */
  protected abstract openOwnItems(): Record<string, Texts>;

  argsPanelData(): void {
    const { party, news } = this.mode;
    // It has ended on his way here. A channel for "no party" would be everybody's.
    if (!party.groupId) {
      this.tell(900051);
      this.teamEnded();
      return;
    }
    globalData.GlobalDataTeamid1 = 0;
    this.openTopMenu = false;
    this.hear('jumping', () => desert(this.mode));
    this.hear(news.came, this.updataMemUI);
    this.hear(news.left, this.somebodyLeft);
    this.hear(news.dismissed, this.dismissed);
    this.hear(S2CMsgDefine.S2C_SHENGWANG_TOKEN_RESPONSE, this.joinVoice);
    friendHandler.C2S_SHENGWANG_TOKEN_REQUEST(this.channel);
    this.updataMemUI();
    this.showVoice();
    this.reveal('switch', isPhone());
    this.show({ demo13: firePowerText(gunPower()), ...this.openOwnItems() });
  }

  protected readonly commonActions = {
    switch: () => this.switchVoice(),
    demo14: () => this.onSlideUp(),
  };

  onGestureDownUp(): void {
    this.switchVoice();
  }

  back(): void {
    const { party, panels } = this.mode;
    const [identity, question] = party.leads ? [Identity.leader, 2070042] : [Identity.member, 2070043];
    this.go(panels.leaveDialog, { identity, grouid: party.groupId, des: getStringByTag(question) });
  }

  private get channel(): string {
    return teamChannelName(this.mode.voice, this.mode.party.groupId);
  }

  private joinVoice(token: string): void {
    if (this.mode.party.groupId) joinTeamChannel(token, this.channel);
  }

  private switchVoice(): void {
    messageDataModel.switchMicSpeakerState();
    this.showVoice();
  }

  private showVoice(): void {
    const { text, icon } = micSpeakerStates[messageDataModel.MicSpeakerState];
    this.write('switch', text);
    this.paint('switch/icon', `image/battle/new/gameGDBattle1Plist#${icon}`);
  }

  private updataMemUI(): void {
    const { members } = this.mode.party;
    const leader = members.find(({ identity }) => identity === Identity.leader);
    const [mem1, mem2] = members.filter((member) => member !== leader);
    for (const [place, member] of Object.entries({ leader, mem1, mem2 })) {
      this.write(place, member ? memberText(member) : 2070041);
      this.reveal(`${place}/icon`, member !== undefined);
    }
  }

  private somebodyLeft({ userid, name = '' }: Leaver): void {
    this.tell(2070039, { name });
    if (userid === userDataModel.model.id) {
      // If he has accepted twice on a slow line, the second time may have taken him in again.
      this.mode.leave(this.mode.party.groupId);
      this.teamEnded();
    } else this.updataMemUI();
  }

  /** Whoever has only just come would take the lobby for his team's room. */
  private dismissed(): void {
    if (isRecent(this.mode.party.joinedAt, toHearIt * 1000)) this.tell(900051);
    this.teamEnded();
  }

  private teamEnded(): void {
    quitAgoraRoom(this.mode);
    this.go(this.mode.panels.lobby);
  }
}

/** The room leaves the armour out. */
function gunPower(): number {
  return sum(gunSlots.map(equipDataModel.checkFireNumByEquipType));
}

function memberText({ identity, name, userid }: Member): string {
  return getStringByTag(identity === Identity.leader ? 2070016 : 2070017, { num1: `${name}:${userid}` });
}

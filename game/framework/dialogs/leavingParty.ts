/** Asks before the player leaves a party, and waits until the server has let him go. */
import { globalData } from '../../Manager/core/globalData';
import { agora_leaveChannel } from '../../message/agora';
import { userDataModel } from '../../net/userDataModel';
import type { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { touch } from '../touch';

export interface Leaving {
  /** 1 he leads the party, 2 he is a member. */
  identity: number;
  grouid: number;
  des: string;
}

/** What is different from mode to mode. */
interface Mode {
  party: { createGroupId: number; memgrouid: number; teamMemObj: Record<number, unknown> };
  requestLeave(grouid: number): void;
  /** The ids of the server's news: the party is over, somebody has left it. */
  dismissed: number;
  left: (typeof S2CMsgDefine)[
    | 'S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE'
    | 'S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE'];
  lobby: string;
  room: string;
  /** A member who leaves finds the whole time again in the next room. */
  restoresTime: boolean;
}

const leader = 1;
const roomSeconds = 180;

export abstract class LeavingParty extends touch {
  private leaving!: Leaving;

  protected abstract mode(): Mode;

  argsPanelData(leaving: Leaving): void {
    this.leaving = leaving;
    this.openTopMenu = false;
    this.hear(this.mode().dismissed, this.dismissed);
    this.hear(this.mode().left, this.left);
    this.show({ itemdetails: leaving.des, confirm: 1300039 });
  }

  actions = { confirm: () => this.askServer(() => this.leave()) };

  back(): void {
    this.go(this.mode().room);
  }

  private leave(): void {
    const { party, requestLeave, restoresTime } = this.mode();
    this.leaveParty();
    globalData.GlobalDataTeamid1 = 0;
    if (this.leaving.identity !== leader) {
      party.teamMemObj = {};
      if (restoresTime) globalData.GlobalDataTime = roomSeconds;
    }
    requestLeave(this.leaving.grouid);
  }

  private leaveParty(): void {
    const { party } = this.mode();
    agora_leaveChannel();
    party.createGroupId = 0;
    party.memgrouid = 0;
  }

  private dismissed(): void {
    this.leaveParty();
    this.tell(2070044);
    globalData.GlobalDataTime = roomSeconds;
    this.go(this.mode().lobby);
  }

  private left({ userid }: { userid: number }): void {
    if (userid === userDataModel.model.id) this.go(this.mode().lobby);
  }
}

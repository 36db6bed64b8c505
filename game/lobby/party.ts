/** Up to three friends who go into a battle together. The team raid keeps one such party, the world boss another. */
import { platform } from '../../platform/platform';
import { plainName } from '../friend/players';
import { registEvent } from '../Manager/core/event';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { userDataModel } from '../net/userDataModel';
import { whenAnotherEnters } from '../net/whenAnotherEnters';

export const Identity = { leader: 1, member: 2 } as const;

export interface Member {
  /** Missing for somebody who came after the player. */
  groupid?: number;
  userid: number;
  name: string;
  identity: number;
}

/** By player id. */
export type Roster = Record<number, Member>;

/** Of somebody who wasn't in the roster only the id is known. */
export type Leaver = Partial<Member> & { userid: number };

export const InviteType = { teamRaid: 1, worldBoss: 2 } as const;

export interface TeamInvitation {
  /** The party to join. */
  grouip: number;
  /** The name of whoever has invited. */
  manager: string;
  /** When it came, in milliseconds of the device's clock. */
  startime: number;
  inviteType: (typeof InviteType)[keyof typeof InviteType];
}

const keepsMs = 120_000;

/** Whether it can still be followed. */
export function isCurrent({ startime }: TeamInvitation): boolean {
  return platform.clock.now() - startime <= keepsMs;
}

export class Party {
  /** The party that the player leads, which has the player's own id; 0 is none. */
  createGroupId = 0;
  /** The party that the player has joined. */
  memgrouid = 0;
  /** When he joined it, in milliseconds of the device's clock. */
  joinedAt = 0;
  teamMemObj: Roster = {};
  /** In the order in which they came. Old ones stay: whoever lists them looks at their age. */
  joinTeamMessageArr: TeamInvitation[] = [];

  get leads(): boolean {
    return this.createGroupId === userDataModel.model.id;
  }

  /** 0 while the player is in none. */
  get groupId(): number {
    return this.leads ? this.createGroupId : this.memgrouid;
  }

  /** By rising id. The server tells a leader of everybody but himself. */
  get members(): Member[] {
    const { id: userid = 0, name } = userDataModel.model;
    const leader = this.leads && { [userid]: { groupid: userid, userid, name, identity: Identity.leader } };
    return Object.values({ ...this.teamMemObj, ...leader });
  }

  clear(): void {
    this.createGroupId = 0;
    this.memgrouid = 0;
    this.teamMemObj = {};
  }

  /** Of two current invitations to one party the earlier goes. */
  forgetInvitation(groupid: number): void {
    const place = this.joinTeamMessageArr.findIndex((one) => one.grouip === groupid && isCurrent(one));
    if (place >= 0) this.joinTeamMessageArr.splice(place, 1);
  }

  /** The server takes whoever loses the connection out of his party; his invitations wait for him alone. */
  protected endWithSession(): void {
    registEvent('sessionEnded', this, this.clear);
    whenAnotherEnters(this, () => this.joinTeamMessageArr.splice(0));
  }

  // What the server tells

  protected created(groupid: number): void {
    this.clear();
    this.createGroupId = groupid;
  }

  /** Whoever joins another's party leads none any more, or the room would take him for this one's leader. */
  protected joined(groupid: number, members: readonly Member[]): Roster {
    if (groupid !== this.createGroupId) this.createGroupId = 0;
    this.memgrouid = groupid;
    this.joinedAt = platform.clock.now();
    this.teamMemObj = Object.fromEntries(
      members.map((member) => [member.userid, { ...member, name: plainName(member.name), groupid }]),
    );
    return this.teamMemObj;
  }

  protected somebodyCame(userid: number, name: string): Member {
    const known = this.teamMemObj[userid] ?? { identity: Identity.member };
    this.teamMemObj[userid] = { ...known, userid, name: plainName(name) };
    return this.teamMemObj[userid];
  }

  protected somebodyLeft(userid: number): Leaver {
    const leaver = { ...this.teamMemObj[userid], userid };
    delete this.teamMemObj[userid];
    return leaver;
  }

  /** At once, for no panel may be open that hears of it. */
  protected dismissed(): 0 {
    this.clear();
    return 0;
  }

  protected invited(invitation: Omit<TeamInvitation, 'startime'>): 0 {
    this.joinTeamMessageArr.push({ ...invitation, startime: platform.clock.now() });
    messageAudioManager.playSystemChatAudio();
    RedPointManager.getInstance().updateRedPointByEvent('NEW_MESSAGE');
    return 0;
  }
}

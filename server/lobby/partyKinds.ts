/** The two battles that have parties. Their messages differ in nothing but their ids. */
import * as pb from '../../game/proto/MessageBattle_pb';
import type { Account } from '../accounts/account';
import type { Person } from '../accounts/people';
import { startBoss, startRaid } from '../battle/start';
import type { AnswerSchema } from '../connections/messages';
import type { World } from '../world';
import { type Admission, admissions } from './entries';

type Told<Message> = AnswerSchema<Message, Message>;

export interface PartyKind {
  admission: Admission;
  /** True: the leader alone invites, and the battle begins by itself. False: any member does both. */
  isLed: boolean;
  start(world: World, accounts: Account[], invited: Person[]): void;
  created: Told<pb.S2C_BATTLE_CREATE_GROUP_RESPONSE>;
  invited: Told<pb.S2C_BATTLE_INVITE_RESPONSE>;
  joined: Told<pb.S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE>;
  came: Told<pb.S2C_BATTLE_JOIN_GROUP_RESPONSE>;
  left: Told<pb.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE>;
  dismissed: Told<pb.S2C_BATTLE_DISMISS_GROUP_RESPONSE>;
}

export const raidParty: PartyKind = {
  admission: admissions.raid,
  isLed: true,
  start: (...team) => startRaid(...team),
  created: pb.S2C_BATTLE_CREATE_GROUP_RESPONSE,
  invited: pb.S2C_BATTLE_INVITE_RESPONSE,
  joined: pb.S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE,
  came: pb.S2C_BATTLE_JOIN_GROUP_RESPONSE,
  left: pb.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE,
  dismissed: pb.S2C_BATTLE_DISMISS_GROUP_RESPONSE,
};

export const bossParty: PartyKind = {
  admission: admissions.boss,
  isLed: false,
  start: (...team) => startBoss(...team),
  created: pb.S2C_BAMBOO_CREATE_GROUP_RESPONSE,
  invited: pb.S2C_BAMBOO_INVITE_RESPONSE,
  joined: pb.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE,
  came: pb.S2C_BAMBOO_JOIN_GROUP_RESPONSE,
  left: pb.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE,
  dismissed: pb.S2C_BAMBOO_DISMISS_GROUP_RESPONSE,
};

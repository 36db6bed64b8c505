/** The team raid as a battle for a party. */
import { raidEntries } from '../lobby/entries';
import type { TeamMode } from '../lobby/team/teamMode';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { teamHandler } from './teamHandler';

/**
 * The invite, join and leave methods are handed over unbound, so they lose teamHandler as their
 * this. That works because they do nothing but call request with their argument; one that came to
 * read the party's state would have to be wrapped in an arrow function.
 */
export const raidTeam: TeamMode = {
  party: teamHandler,
  voice: 'pregroup',
  // Wrapped, so that admit is still called on raidEntries.
  admit: () => raidEntries.admit(),
  invite: teamHandler.C2S_BATTLE_INVITE_REQUEST,
  join: teamHandler.C2S_BATTLE_JOIN_GROUP_REQUEST,
  leave: teamHandler.C2S_BATTLE_LEAVE_GROUP_REQUEST,
  news: {
    joined: S2CMsgDefine.S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE,
    came: S2CMsgDefine.S2C_BATTLE_JOIN_GROUP_RESPONSE,
    left: S2CMsgDefine.S2C_BATTLE_SYNC_LEAVE_GROUP_RESPONSE,
    dismissed: S2CMsgDefine.S2C_BATTLE_DISMISS_GROUP_RESPONSE,
  },
  panels: {
    lobby: 'battleTeamRaid/TeamRaidMainPanel',
    room: 'battleTeamRaid/TeamRaidMatchingTeamPanel',
    leaveDialog: 'common/ConfirmPanel3',
  },
};

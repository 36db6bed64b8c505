/** The world boss as a battle for a party. */
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import type { TeamMode } from '../lobby/team/teamMode';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

/**
 * Tells the shared party code which requests to send, which answers to listen for and which panels
 * to open for this boss. The requests are handed over uncalled, so they must not count on `this`
 * being gameSSPlayerHandler.
 */
export const bossTeam: TeamMode = {
  party: gameSSPlayerHandler,
  voice: 'BAMBOO',
  // Sets no condition of its own; the lobby checks the hours when a party is created.
  admit: () => true,
  invite: gameSSPlayerHandler.C2S_BAMBOO_INVITE_REQUEST,
  join: gameSSPlayerHandler.C2S_BAMBOO_JOIN_GROUP_REQUEST,
  leave: gameSSPlayerHandler.C2S_BAMBOO_LEAVE_GROUP_REQUEST,
  news: {
    joined: S2CMsgDefine.S2C_BAMBOO_JOIN_GROUP_RESULT_RESPONSE,
    came: S2CMsgDefine.S2C_BAMBOO_JOIN_GROUP_RESPONSE,
    left: S2CMsgDefine.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE,
    dismissed: S2CMsgDefine.S2C_BAMBOO_DISMISS_GROUP_RESPONSE,
  },
  panels: {
    lobby: 'battleWorldBoss/WorldBossMainPanel',
    room: 'battleWorldBoss/WorldBossMatchingTeamPanel',
    leaveDialog: 'common/ConfirmPanel4',
  },
};

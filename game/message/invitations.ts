/** The invitations to a team that can still be followed. */
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import { teamHandler } from '../battleTeamRaid/teamHandler';
import { isCurrent, type TeamInvitation } from '../lobby/party';

/** Those to a raid, then those to the world boss, each in the order in which they came. */
export function currentInvitations(): TeamInvitation[] {
  return [...teamHandler.joinTeamMessageArr, ...gameSSPlayerHandler.joinTeamMessageArr].filter(isCurrent);
}

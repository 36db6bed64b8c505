/** The invitations to a team that can still be followed. */
import { platform } from '../../platform/platform';
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import { teamHandler } from '../battleTeamRaid/teamHandler';
import type { TeamInvitation } from '../lobby/party';

const keepsMs = 120_000;

/** By the device's clock, which has stamped the invitation. */
export function isCurrent({ startime }: TeamInvitation): boolean {
  return platform.clock.now() - startime <= keepsMs;
}

/** Those to a raid, then those to the world boss, each in the order in which they came. */
export function currentInvitations(): TeamInvitation[] {
  return [...teamHandler.joinTeamMessageArr, ...gameSSPlayerHandler.joinTeamMessageArr].filter(isCurrent);
}

/*
 * Makes the team raid's scene from the common battle layout, with a team.
 */
import { battleScene } from '../battle/layout/battleScene';

export const scenes = battleScene('GameFBPveScene', 'GamePVPBattle', { hasTeam: true });

/*
 * Builds hegemony's battle scene under the name that gameBWPlayerHandler enters.
 */
import { battleScene } from '../battle/layout/battleScene';

export const scenes = battleScene('GameBWPveScene', 'GamePVPVE1Battle');

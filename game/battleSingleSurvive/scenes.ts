/*
 * Makes the scene of the survival battle from the common battle layout.
 */
import { battleScene } from '../battle/layout/battleScene';

export const scenes = battleScene('GameSSPveScene', 'GamePVPVEBattle');

/*
 * Makes the scene of a tower floor from the common battle layout.
 */
import { battleScene } from '../battle/layout/battleScene';

export const scenes = battleScene('GameWJPveScene', 'GamePVEBattle');

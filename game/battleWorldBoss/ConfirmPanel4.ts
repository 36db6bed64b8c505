/** Asks before the player leaves the party that fights a world boss. */
import { LeavingParty } from '../lobby/team/leavingParty';
import { bossTeam } from './bossTeam';

export class ConfirmPanel4 extends LeavingParty {
  protected readonly mode = bossTeam;
}

/** Asks before the player leaves his team raid party. */
import { LeavingParty } from '../lobby/team/leavingParty';
import { raidTeam } from './raidTeam';

export class ConfirmPanel3 extends LeavingParty {
  protected readonly mode = raidTeam;
}

/** Asks before the player leaves his team raid party. */
import { raidTeam } from '../../battleTeamRaid/raidTeam';
import { LeavingParty } from '../../lobby/team/leavingParty';

export class ConfirmPanel3 extends LeavingParty {
  protected readonly mode = raidTeam;
}

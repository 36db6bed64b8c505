/** Some phases of a map put the players elsewhere: they are held still for a moment, and their next move is a leap. */
import type { Timer } from '../../../platform/platform';
import { gameFBDataModel } from '../gameFBDataModel';
import type { Move } from '../records';
import type { BattleRole } from './BattleRole';
import type { Fighter } from './fighter';

const freezeSeconds = 1;

export class StageMove {
  /** From such a phase until the server has told where the own player stands now. */
  _changePlayerPos = false;
  private thaw: Timer | undefined;

  constructor(private readonly role: BattleRole) {}

  playerMapchangePos(phaseId: number): void {
    const { mapScript, playerScript: actor } = this.role;
    if (!actor || !gameFBDataModel.getPvepMapChangeData(phaseId)?.move_player) return;
    this.cancel();
    this._changePlayerPos = true;
    mapScript.unRegisterInputEvent();
    actor.freeze(true);
    // The place where he has just been stopped would pull him back behind the door.
    actor.cashMoveData = null;
    this.thaw = this.role.after(freezeSeconds, () => {
      actor.freeze(false);
      mapScript.registerInputEvent();
    });
  }

  userMoveingCheck({ actor }: Fighter, move: Move): void {
    if (this._changePlayerPos) actor.userChangePos(move);
    else actor.userMoveingCheck();
    this._changePlayerPos = false;
  }

  cancel(): void {
    this._changePlayerPos = false;
    this.thaw?.cancel();
  }
}

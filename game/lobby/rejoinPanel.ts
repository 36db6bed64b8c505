/**
 * Comes with a battle's scene when the player returns to it, and is never seen. The battle asks the server to let him
 * in again; this asks once more when that fails.
 */
import { platform } from '../../platform/platform';
import type { BattleLink } from '../battle/wire/link';
import { touch } from '../framework/touch';
import { justSaid, letBeHeard } from '../Manager/core/speech/speech';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

const retryMs = 1000;

export abstract class RejoinPanel extends touch {
  protected abstract readonly link: BattleLink;
  protected abstract readonly reJoinBattle: () => void;
  /** The message whose 0 says that the return has failed. */
  protected abstract readonly matchResult: (typeof S2CMsgDefine)[
    | 'S2C_BATTLE_MATCH_RESPONSE'
    | 'S2C_SOLDIER_KING_MATCH_RESULT_RESPONSE'];
  private isBack = false;

  argsPanelData(): void {
    this.openTopMenu = false;
    this.openReturnMenu = false;
    this.hear(this.matchResult, this.retry);
    // The snapshot may have been quicker than this panel.
    this.hear(this.link.events.snapshot, this.arrived);
    this.hear(this.link.events.batch, this.arrived);
    this.say(getStringByTag('lobby_returning'));
    const said = justSaid();
    // Before the battle names whoever the snapshot has brought.
    this.hear('answerArrived', (id) => {
      if (id === this.link.events.snapshot && said === justSaid()) letBeHeard();
    });
    this.node.active = false;
  }

  /** Enter reaches this panel for as long as the battle lasts, also when it is meant for the battle's menu. */
  override onDoubleClick(): void {
    if (!this.isBack) this.reJoinBattle();
  }

  private arrived(): void {
    this.isBack = true;
  }

  /** A hidden panel's own timers stand still. */
  private retry(result: number): void {
    if (result === 0) platform.clock.after(retryMs, this.whileOpen(this.reJoinBattle));
  }
}

/** What this client has to tell the server, gathered between two batches. */
import type { Point } from '../../../platform/platform';
import { toWire } from '../field/geometry';
import { actions } from '../field/player/Legs';
import type { playerFBPrefab } from '../field/player/playerFBPrefab';
import type { DrivenMove, OutgoingLists, OwnMove, OwnRoll } from '../outgoing';
import type { BattleRole } from './BattleRole';

/** Seconds between two batches. Empty ones go too: by them the server knows that the player is still there. */
export const sendInterval = 0.083;

export class Outbox {
  // Emptied, never replaced. Moves have no queue: they are read off the actors when a batch leaves.
  readonly _playerChangeData: OutgoingLists['playerChangeArmsInfo'] = [];
  readonly _playerReLoadInfo: OutgoingLists['playerReLoadInfo'] = [];
  readonly _playerAttackData: OutgoingLists['playerAttackInfo'] = [];
  readonly _playerAttackConfirmData: OutgoingLists['playerAttackConfirm'] = [];
  readonly _playerOtherAttackData: OutgoingLists['playerOtherAttack'] = [];
  readonly _playerOtherAttackConfirmData: OutgoingLists['playerOtherUnderAttack'] = [];
  readonly _playerPickData: OutgoingLists['playerPickData'] = [];
  readonly _playerQuickData: OutgoingLists['playerQuickData'] = [];
  readonly _enemyAttackData: OutgoingLists['enemyAttackData'] = [];
  readonly _enemyAttackConfirmData: OutgoingLists['enemyAttackConfirm'] = [];

  constructor(private readonly role: BattleRole) {}

  send(): void {
    const { mode, roster } = this.role;
    const { own } = roster;
    mode.link.send({
      ...this.drain(),
      playerMoveInfo: own && this.mayTell(own.actor.node) ? takeMove(own.actor, own.record.playerId) : [],
      playerRollsInfo: own ? takeRoll(own.actor, own.record.playerId) : [],
      enemyMoveData: roster.monsters
        .all()
        .map(([, monster]) => monster.getMoveData())
        .filter((move): move is DrivenMove => Number.isFinite(move?.x)),
    });
  }

  /** Empties the queues, and answers with what they have held. */
  drain() {
    return {
      playerChangeArmsInfo: this._playerChangeData.splice(0),
      playerReLoadInfo: this._playerReLoadInfo.splice(0),
      playerAttackInfo: this._playerAttackData.splice(0),
      playerAttackConfirm: this._playerAttackConfirmData.splice(0),
      playerOtherAttack: this._playerOtherAttackData.splice(0),
      playerOtherUnderAttack: this._playerOtherAttackConfirmData.splice(0),
      playerPickData: this._playerPickData.splice(0),
      playerQuickData: this._playerQuickData.splice(0),
      enemyAttackData: this._enemyAttackData.splice(0),
      enemyAttackConfirm: this._enemyAttackConfirmData.splice(0),
    };
  }

  private mayTell({ x, y }: Point): boolean {
    const { mode, mapScript } = this.role;
    if (mode.sendsOffMap) return Number.isFinite(x + y);
    return x > 0 && y > 0 && x <= mapScript._curMapSize.x && y <= mapScript._curMapSize.y;
  }
}

/** Where he is while he moves; once he stands, where he has stopped, a single time. */
function takeMove(actor: playerFBPrefab, playerID: number): OwnMove[] {
  if (actor.playerAction !== actions.idle) {
    const { angle, ...at } = toWire(actor.node, actor.node.angle);
    return [{ ...place(at), angle, angleLast: angle, playerID }];
  }
  const stop = actor.cashMoveInfo();
  actor.cashMoveData = null;
  return stop ? [stop] : [];
}

/** A batch has room for one roll or turn. */
function takeRoll(actor: playerFBPrefab, playerID: number): OwnRoll[] {
  const [isRoll] = actor.userRollData.splice(0);
  return isRoll ? [{ ...place(toWire(actor.node, 0)), isRoll, playerID }] : [];
}

function place({ x, y }: Point) {
  return { x, y, XLast: x, YLast: y };
}

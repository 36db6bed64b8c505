/** What this client tells the server of a field battle; the numbers are as in the records that it is told. */
import type { MonsterAttack, Reload } from './records';

/** Where the own player is, for the server. */
export interface OwnMove {
  playerID: number;
  x: number;
  y: number;
  XLast: number;
  YLast: number;
  /** Exactly 0 is told as 1. */
  angle: number;
  angleLast: number;
}

export interface OwnRoll extends Omit<OwnMove, 'angle' | 'angleLast'> {
  isRoll: number;
}

/** What a monster that this client drives is doing. */
export interface DrivenMove {
  monsterId: number;
  x: number;
  y: number;
  angle: number;
  role: number;
  mosterHp: number;
  /** The own player, or 0 to let the monster go. */
  playerId: number;
}

/** The attack of a monster that this client drives has reached its target. */
export interface MonsterAttackConfirm extends MonsterAttack {
  hurt: number;
  playerHP: number;
}

/** An own attack has reached somebody. How much it hurts is for the server to say. */
interface Confirm {
  weaponId: number;
  hurt: 0;
  playerHp: number;
  /** Only shots have these two. */
  skillId?: number;
  attackIndex?: number;
}

/** What this client has done since its last batch. */
export interface OutgoingLists {
  playerMoveInfo: OwnMove[];
  playerRollsInfo: OwnRoll[];
  playerChangeArmsInfo: { playerId: number; weaponId: number; weaponLastId: number; clipSum: number }[];
  playerReLoadInfo: Reload[];
  playerAttackInfo: { playerId: number; weaponId: number; monsterId: number }[];
  playerAttackConfirm: (Confirm & { playerId: number; monsterId: number; monsterHp: number })[];
  /** Here `attackPlayerId` is the target, */
  playerOtherAttack: { playerId: number; weaponId: number; attackPlayerId: number }[];
  /** and here the attacker. */
  playerOtherUnderAttack: (Confirm & { attackPlayerId: number; underAttckPlayerId: number })[];
  playerPickData: { playerId: number; resId: number }[];
  /** The own player's id, when he leaves. */
  playerQuickData: number[];
  enemyAttackData: MonsterAttack[];
  enemyAttackConfirm: MonsterAttackConfirm[];
  enemyMoveData: DrivenMove[];
}

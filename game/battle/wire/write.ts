/** Tells the server what this client has done. It writes all that any schema has; each drops what it lacks. */
import type { C2S_PVEP_BATTLE_INFO_SEND_REQUEST } from '../../proto/MessagePvep_pb';
import type { C2S_PVP_BATTLE_INFO_SEND_REQUEST, DeepPartial } from '../../proto/MessagePvp_pb';
import type { OutgoingLists, OwnMove, OwnRoll } from '../outgoing';

/**
 * Quits are added to the PvP request by hand from the PvE one; all other names are checked against
 * PvP alone.
 */
type WireRequest = DeepPartial<
  C2S_PVP_BATTLE_INFO_SEND_REQUEST & Pick<C2S_PVEP_BATTLE_INFO_SEND_REQUEST, 'Quits'>
>;

/**
 * Only reads the lists and doesn't empty them. The caller sees to it that the frame goes up from
 * batch to batch.
 */
export function updateSendBattleData(lists: OutgoingLists, Stime: number, Frame: number): WireRequest {
  // Every record repeats the time and frame of its batch.
  const stamped = <Entry, Fields>(list: readonly Entry[], fields: (entry: Entry) => Fields) =>
    list.map((entry) => ({ Stime, Frame, ...fields(entry) }));
  // The count starts anew in each list: three moves get 1, 2 and 3, and the first roll gets 1
  // again.
  const numbered = <Entry, Fields>(list: readonly Entry[], fields: (entry: Entry) => Fields) =>
    stamped(list, fields).map((record, place) => ({ ...record, Index: place + 1 }));

  // Lists that are empty are passed on too, and take no bytes in the message. An entry of
  // enemyMoveData has one position and one angle to give, so these fill the last ones as well.
  return {
    Stime,
    Frame,
    Sum: 1,
    Moves: numbered(lists.playerMoveInfo, (one) => ({
      ...step(one),
      Angle: one.angle,
      AngleLast: one.angleLast,
    })),
    Rolls: numbered(lists.playerRollsInfo, (one) => ({ ...step(one), RollTo: one.isRoll })),
    Changes: numbered(lists.playerChangeArmsInfo, (one) => ({
      ...armed(one),
      WeaponIdLast: one.weaponLastId,
      ClipSum: one.clipSum,
    })),
    Reloads: numbered(lists.playerReLoadInfo, (one) => ({ ...armed(one), ClipSum: one.clipleft })),
    Picks: numbered(lists.playerPickData, (one) => ({ PlayerId: one.playerId, ResId: one.resId })),
    Quits: numbered(lists.playerQuickData, (PlayerId) => ({ PlayerId })),
    PmAtts: numbered(lists.playerAttackInfo, (one) => ({ ...armed(one), MonsterIdLocked: one.monsterId })),
    PmUnders: numbered(lists.playerAttackConfirm, (one) => ({
      ...hit(one),
      PlayerIdAttack: one.playerId,
      MonsterId: one.monsterId,
      MHp: one.monsterHp,
    })),
    // What players do to each other goes without numbers.
    Atts: stamped(lists.playerOtherAttack, (one) => ({ ...armed(one), PlayerIdLock: one.attackPlayerId })),
    Unders: stamped(lists.playerOtherUnderAttack, (one) => ({
      ...hit(one),
      PlayerIdAttack: one.attackPlayerId,
      PlayerId: one.underAttckPlayerId,
    })),
    MpAtts: numbered(lists.enemyAttackData, (one) => ({
      MonsterId: one.monsterId,
      PlayerIdLocked: one.playerId,
      Skillid: one.skillId,
    })),
    MpUnders: numbered(lists.enemyAttackConfirm, (one) => ({
      MonsterIdAttack: one.monsterId,
      PlayerId: one.playerId,
      Hurt: one.hurt,
      Hp: one.playerHP,
      Skillid: one.skillId,
    })),
    MMoves: numbered(lists.enemyMoveData, (one) => ({
      MonsterId: one.monsterId,
      X: one.x,
      Y: one.y,
      XLast: one.x,
      YLast: one.y,
      Angle: one.angle,
      AngleLast: one.angle,
      Role: one.role,
      MHp: one.mosterHp,
      Controller: one.playerId,
    })),
  };
}

/**
 * Moves and rolls spell their fields playerID, XLast and YLast, unlike the other lists, so they
 * can't share a helper with them.
 */
function step({ playerID, x, y, XLast, YLast }: OwnMove | OwnRoll) {
  return { PlayerId: playerID, X: x, Y: y, XLast, YLast };
}

/**
 * Says who and with what; the caller adds the target or the rounds.
 */
function armed({ playerId, weaponId }: { playerId: number; weaponId: number }) {
  return { PlayerId: playerId, WeaponId: weaponId };
}

/**
 * The ids of both sides are left to the callers, because the two lists name the victim
 * differently: monsterId in one, underAttckPlayerId in the other. A monster's own health is added
 * there too.
 */
function hit(one: OutgoingLists['playerAttackConfirm' | 'playerOtherUnderAttack'][number]) {
  return {
    WeaponId: one.weaponId,
    Hurt: one.hurt,
    Hp: one.playerHp,
    Skillid: one.skillId,
    AttackIndex: one.attackIndex,
  };
}

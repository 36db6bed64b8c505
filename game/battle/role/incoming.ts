/** What the server's snapshots and batches do to the field. */
import { attempt } from '../../../platform/platform';
import type { otherPlayerFBPrefab } from '../field/others/otherPlayerFBPrefab';
import { gameFBDataModel } from '../gameFBDataModel';
import {
  aimedAt,
  type BattlePlayer,
  type IncomingLists,
  type MonsterHit,
  type PlayerHit,
  type Snapshot,
} from '../records';
import { firstOfEach } from '../wire/read';
import type { BattleRole } from './BattleRole';
import { announceDeath, countKill, userisDie, userRevives } from './deaths';
import type { Fighter } from './fighter';

type List = keyof IncomingLists;
type Apply<Record> = (role: BattleRole, record: Record) => void;

/** Builds all actors on a bare map. Players come first, for monsters and loot measure their way to the own one. */
export function applySnapshot(role: BattleRole, snapshot: Snapshot): void {
  const { roster, mapScript, mode } = role;
  each(snapshot.playersList, (player) => addPlayer(role, player, false));
  each(snapshot.monstersList, (monster) => roster.addMonster(monster, true));
  each(snapshot.resourcesList, (loot) => roster.mapResourcesAppear(loot, true));
  if (snapshot.changeMapId) mapScript.updateMapDoorData(snapshot.changeMapId);
  // Last, so that the mode finds the roster filled.
  mode.afterSnapshot?.(roster);
}

/**
 * The mode's order, not that of the fields in the batch, decides which list comes first; a list it
 * doesn't name has no effect. With firstMoveOnly the later moves of each player are dropped: of
 * moves by players 7, 7 and 9 the first and third remain. The batch itself stays as it was, since
 * the spread makes a new object.
 */
export function applyBatch(role: BattleRole, batch: IncomingLists): void {
  const { order, firstMoveOnly } = role.mode;
  const lists = firstMoveOnly
    ? { ...batch, playerMoves: firstOfEach(batch.playerMoves, (move) => move.playerId) }
    : batch;
  for (const name of order) {
    // All deaths are told before the first of them takes anybody off the field.
    if (name === 'playerDies') each(lists.playerDies, (death) => announceDeath(role, death));
    applyList(role, name, lists);
  }
}

/**
 * Name stands for one list throughout, which lets the compiler pair the records with the effect
 * that takes them; with the bare union List it couldn't tell that the two belong together.
 */
function applyList<Name extends List>(role: BattleRole, name: Name, lists: IncomingLists): void {
  const records: IncomingLists[Name][number][] = lists[name];
  each(records, (record) => effects[name](role, record));
}

/** A record that makes no sense must not cost the rest of its batch. */
function each<Record>(records: readonly Record[], apply: (record: Record) => void): void {
  for (const record of records) attempt(() => apply(record));
}

/** A record of somebody who isn't on the field does nothing. */
const effects: { [Name in List]: Apply<IncomingLists[Name][number]> } = {
  enemyAppear: ({ roster, rules }, monster) => roster.addMonster(monster, !rules.bossText),
  enemyDie: (role, death) => {
    role.roster.monsters.get(death.monsterId)?.enemyDie(death);
    // Stands outside the lookup, so the kill counts even when the monster isn't on the field; a
    // monsterId of 0 is no kill.
    if (death.monsterId) countKill(role, death.playerId, death);
  },
  enemyUnderAttack: monsterHit,
  enemyUnderEnemyAttack: monsterHit,
  enemyAttack: ({ roster }, attack) => roster.monsters.get(attack.monsterId)?.enemyAttackSendData(attack),
  enemyMove: ({ roster }, move) => roster.monsters.get(move.monsterId)?.enemyUpdateMove(move),
  enemyDisappear: ({ roster }, { monsterId }) => roster.monsters.get(monsterId)?.enemyDisappear(),
  enemySkill: ({ roster }, skill) => roster.monsters.get(skill.monsterId)?.enemyUseSkill(skill),

  // A record of the own player goes to initUserPlayer here too, and replaces his Fighter.
  playerInits: (role, player) => addPlayer(role, player, role.mode.announcesPlayers),
  playerQuits: ({ roster, mode }, { playerId }) => {
    const other = roster.others.get(playerId);
    if (!other) return;
    other.quitsOtherPlayer();
    mode.afterQuit?.(roster, playerId);
  },
  playerDies: byPlayer(userisDie, (other, death) => other.playerDie(death)),
  playerRevives: byPlayer(userRevives, (other, revive) => other.playerRevives(revive)),
  playerAttack: byPlayer(
    ({ hits }, echo) => hits.userAttackConfirm(echo),
    (other, attack) => other.playerAttack(attack),
  ),
  playerOtherAttack: byPlayer(
    ({ hits }, echo) => hits.userAttackOtherConfirm(echo),
    (other, attack) => other.playerAttack(attack),
  ),
  playerUnderAttack: playerHit(),
  playerUnderOtherAttack: playerHit(),
  playerMoves: (role, move) => {
    const { fighter, roster, stageMove } = role;
    if (fighter?.record.playerId === move.playerId) stageMove.userMoveingCheck(fighter, move);
    else roster.others.get(move.playerId)?.playerUpdateMove(move, stageMove._changePlayerPos);
  },
  playerRolls: ({ roster }, roll) => roster.others.get(roll.playerId)?.playerRoll(roll),
  playerReloads: byPlayer(
    ({ handling }, reload) => handling.userReloading(reload),
    (other, reload) => other.playerReloading(reload),
  ),
  playerChanges: byPlayer(
    ({ handling }, change) => handling.userChangeArms(change),
    (other, change) => other.playerChange(change),
  ),
  // Found by the loot, not by the player: removeResource gets the whole pick, and one whose resId
  // isn't on the field changes nothing.
  playerPicks: ({ roster }, pick) => roster.loot(pick.resId)?.removeResource(pick),

  mapResources: ({ roster }, loot) => roster.mapResourcesAppear(loot, false),
  mapChanges: ({ stageMove, mapScript }, { tid }) => {
    stageMove.playerMapchangePos(tid);
    mapScript.updateMapDoorData(tid);
    mapScript.playMapchangeAudio(tid);
  },
};

/** What a record means when it is about the own player, and when it is about another. */
function byPlayer<Record extends { playerId: number }>(
  own: (fighter: Fighter, record: Record) => void,
  other: (actor: otherPlayerFBPrefab, record: Record) => void,
): Apply<Record> {
  // Reads fighter from the role for each record, since playerInits may have replaced it earlier in
  // the same batch. While it is null, no playerId equals undefined, so the record goes to the
  // others.
  return ({ fighter, roster }, record) => {
    const actor = roster.others.get(record.playerId);
    if (fighter?.record.playerId === record.playerId) own(fighter, record);
    else if (actor) other(actor, record);
  };
}

/**
 * Must stay a function declaration: effects calls it while the module loads, above this point,
 * where a const wouldn't be set yet.
 */
function playerHit(): Apply<PlayerHit> {
  return byPlayer(
    (fighter, hit) => fighter.userUnderAttack(hit),
    (other, hit) => other.playerUnderAttack(hit),
  );
}

/**
 * May be a const below effects, because monsterHit reads it only when a record arrives.
 */
const playerHealings = byPlayer<MonsterHit>(
  ({ items }, result) => items.userHealings(result),
  (other, result) => other.playerHealing(result),
);

/**
 * For healing, playerId is the one healed: monsterId -1 with playerId 7 goes to player 7,
 * monsterId 12 to monster 12.
 */
function monsterHit(role: BattleRole, hit: MonsterHit): void {
  if (hit.monsterId === aimedAt.healing) playerHealings(role, hit);
  else role.roster.monsters.get(hit.monsterId)?.underAttack(hit);
}

/**
 * Told apart by userId, since playerId holds only for this battle. isAnnounced counts for the
 * others only.
 */
function addPlayer(role: BattleRole, player: BattlePlayer, isAnnounced: boolean): void {
  if (gameFBDataModel.getIsplayerByID(player.userId)) role.initUserPlayer(player);
  else role.roster.appearOtherPlayer(player, isAnnounced);
}

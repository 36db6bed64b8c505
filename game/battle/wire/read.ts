/**
 * Makes plain records of what the server says. The three schemas differ in field numbers and in how much they
 * tell, never in names: the raid's tells least, and what the others add is optional here.
 */
import { plainName } from '../../friend/players';
import type * as Raid from '../../proto/MessagePveGroup_pb';
import type * as Pvep from '../../proto/MessagePvep_pb';
import type * as Pvp from '../../proto/MessagePvp_pb';
import type {
  Attack,
  BattleMonster,
  BattlePlayer,
  Entrance,
  IncomingLists,
  MonsterHit,
  PlayerHit,
  Snapshot,
} from '../records';
import { type FindWeapon, readWeapons, type WireWeapon } from './weapons';

/** What every schema has, and perhaps what a fuller one adds. */
type AtLeast<Common, Fuller> = Common & Partial<Omit<Fuller, keyof Common>>;

/**
 * The raid's player is the base, and what only the fuller schemas tell is optional. Weapons are
 * retyped, so that one reader takes them with or without a suit.
 */
type WirePlayer = AtLeast<
  Omit<Raid.SNAPSHOT_PVE_GROUP_PLAYER, 'ChangingSpeed' | 'ReloadSpeed' | 'Weapons'> & {
    Weapons: WireWeapon[];
  },
  Pvp.SNAPSHOT_PVP_PLAYER & Pvep.SNAPSHOT_PVEP_PLAYER
>;
type WireMonster = AtLeast<Raid.SNAPSHOT_PVE_GROUP_MONSTER, Pvep.PBF_PVEP_M_INIT>;
/**
 * No more than entrance reads, so that a record of a revival fits as well as a player or a
 * monster.
 */
type WireEntrance = Pick<WirePlayer, 'X' | 'Y' | 'BornX' | 'BornY' | 'Angle' | 'Hp' | 'HpMax'>;

export interface WireSnapshot {
  Time: number;
  Frame: number;
  Players: WirePlayer[];
  Monsters: WireMonster[];
  Resources: Raid.SNAPSHOT_PVE_GROUP_RESOURCE[];
  ChangeId?: number;
}

/**
 * The lists named in Fuller replace the raid's own, so that their records may tell more. Whole
 * lists that the raid lacks, such as MSkills, become optional and need a default when they are
 * read.
 */
export type WireBatch = AtLeast<
  Omit<Raid.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE, keyof Fuller> & Fuller,
  Pvep.S2C_PVEP_BATTLE_INFO_RESPONSE
>;

/** The lists whose records tell more in some schemas. */
interface Fuller {
  Inits: WirePlayer[];
  Dies: AtLeast<Raid.PBF_PVE_GROUP_DIE, Pvp.PBF_PVP_DIE>[];
  Revives?: AtLeast<Pvep.PBF_PVEP_REVIVE, Pvp.PBF_PVP_REVIVE>[];
  Picks: AtLeast<Raid.PBF_PVE_GROUP_PICK, Pvp.PBF_PVP_PICK>[];
  MInits: WireMonster[];
  MDies: AtLeast<Raid.PBF_PVE_GROUP_M_DIE, Pvp.PBF_PVP_M_DIE>[];
  MpAtts: AtLeast<Pvep.PBF_PVEP_MP_ATTACK, Pvp.PBF_PVP_MP_ATTACK>[];
  MpUnders: AtLeast<Pvep.PBF_PVEP_MP_UNDER_ATTACK, Pvp.PBF_PVP_MP_UNDER_ATTACK>[];
}

/**
 * What find doesn't know is missing from the weapon lists, but its player stays. A schema without
 * ChangeId gives 0 for changeMapId.
 */
export function readSnapshot(snapshot: WireSnapshot, find: FindWeapon): Snapshot {
  return {
    playersList: snapshot.Players.map((one) => player(one, find)),
    monstersList: snapshot.Monsters.map(monster),
    resourcesList: snapshot.Resources.map((one) => ({
      resId: one.ResourceId,
      resX: one.X,
      resY: one.Y,
      resources: contents(one),
    })),
    changeMapId: snapshot.ChangeId ?? 0,
  };
}

/**
 * Resources are renamed here and not in a common helper, because a snapshot calls the same things
 * ResourceId, X and Y. Only their contents are alike.
 */
export function readBatch(batch: WireBatch, find: FindWeapon): IncomingLists {
  return {
    ...monsterLists(batch),
    ...playerLists(batch, find),
    mapResources: batch.Resources.map((one) => ({
      resId: one.ResId,
      resX: one.ResX,
      resY: one.ResY,
      resources: contents(one),
      playerId: one.PlayerIdAttack,
    })),
    mapChanges: batch.Mapchanges?.map(({ Tid }) => ({ tid: Tid })) ?? [],
  };
}

/** Leaves only the first record of each actor. */
export function firstOfEach<Record>(records: readonly Record[], idOf: (record: Record) => number): Record[] {
  // A set is returned by its own add and counts as true, so an id passes once and is remembered in
  // the same step. The ids 7, 9, 7 leave the first two records, in their old order.
  const seen = new Set<number>();
  return records.filter((record) => !seen.has(idOf(record)) && seen.add(idOf(record)));
}

/**
 * Picks the lists by the beginning of their names. A new list in IncomingLists that begins with
 * enemy or player must therefore be filled by the function for that prefix, or it doesn't compile.
 */
type Lists<Whose extends string> = Pick<IncomingLists, Extract<keyof IncomingLists, `${Whose}${string}`>>;

/**
 * Only the moves are thinned to one for each monster; hits, attacks and deaths all count. MmUnders
 * and MSkills may be absent, and then give empty lists.
 */
function monsterLists(batch: WireBatch): Lists<'enemy'> {
  return {
    enemyAppear: batch.MInits.map(monster),
    enemyDie: batch.MDies.map((one) => ({
      monsterId: one.MonsterId,
      playerId: one.PlayerIdAttack,
      ...kill(one),
    })),
    enemyUnderAttack: batch.PmUnders.map(monsterHit),
    enemyUnderEnemyAttack: batch.MmUnders?.map(monsterHit) ?? [],
    enemyAttack: batch.MpAtts.map((one) => ({
      monsterId: one.MonsterId,
      playerId: one.PlayerIdLocked,
      skillId: one.Skillid ?? 0,
    })),
    enemyMove: firstOfEach(batch.MMoves, (one) => one.MonsterId).map((one) => ({
      monsterId: one.MonsterId,
      posX: one.X,
      posY: one.Y,
      posXLast: one.XLast,
      posYLast: one.YLast,
      angle: one.Angle,
      angleLast: one.AngleLast,
      role: one.Role,
      mosterHp: one.MHp,
      controller: one.Controller,
    })),
    enemyDisappear: batch.MDisappears.map((one) => ({ monsterId: one.MonsterId })),
    enemySkill: batch.MSkills?.map((one) => ({ monsterId: one.MonsterId, skillId: one.Skillid })) ?? [],
  };
}

/**
 * Lists that a schema may lack start as empty ones, so that whoever applies the batch needn't ask
 * which schema it came from. In revivals and picks, too, an absent Weapons becomes an empty list,
 * and absent numbers become 0.
 */
function playerLists(batch: WireBatch, find: FindWeapon): Lists<'player'> {
  const { Quits = [], Revives = [], Atts = [], Unders = [] } = batch;
  return {
    playerInits: batch.Inits.map((one) => player(one, find)),
    playerQuits: Quits.map((one) => ({ playerId: one.PlayerId })),
    playerDies: batch.Dies.map((one) => ({
      playerId: one.PlayerId,
      ReviveNum: one.ReviveNum ?? 0,
      attackPlayerId: one.PlayerIdAttack ?? 0,
      attackMonsterId: one.MonsterIdAttack ?? 0,
      ...kill(one),
    })),
    playerRevives: Revives.map((one) => ({
      ...entrance(one),
      playerId: one.PlayerId,
      ReviveNum: one.ReviveNum,
      dropWeaponId: one.DropWeaponId ?? 0,
      weaponId: one.WeaponId ?? 0,
      weaponList: readWeapons(one.Weapons ?? [], find),
    })),
    playerAttack: batch.PmAtts.map(attack),
    playerOtherAttack: Atts.map(attack),
    playerUnderAttack: batch.MpUnders.map(playerHit),
    playerUnderOtherAttack: Unders.map(playerHit),
    playerMoves: batch.Moves.map((one) => ({ ...step(one), angle: one.Angle, angleLast: one.AngleLast })),
    playerRolls: batch.Rolls.map((one) => ({ ...step(one), roll: one.RollTo })),
    playerReloads: batch.Reloads.map(rounds),
    playerChanges: batch.Changes.map((one) => ({ ...rounds(one), weaponLast: one.WeaponIdLast })),
    playerPicks: batch.Picks.map((one) => ({
      playerId: one.PlayerId,
      resId: one.ResId,
      weaponLast: one.WeaponIdLast ?? 0,
      weaponId: one.WieldWeaponId ?? 0,
      weaponList: readWeapons(one.Weapons ?? [], find),
      hp: one.Hp ?? 0,
      hpMax: one.HpMax ?? 0,
      suitId: one.SuitId ?? 0,
    })),
  };
}

/**
 * The defaults stand in only for undefined. With X 5 and no BornX the birthplace is 5, but a BornX
 * of 0 that the message holds stays 0.
 */
function entrance({ X, Y, BornX = X, BornY = Y, Angle, Hp, HpMax }: WireEntrance): Entrance {
  return { posX: X, posY: Y, bornX: BornX, bornY: BornY, angle: Angle, hp: Hp, hpMax: HpMax };
}

/**
 * Serves the snapshot and the batch's Inits alike, so a player is the same record whichever way he
 * came. For reviveNum, groupid and suitId a 0 may mean that the schema doesn't tell them.
 */
function player(one: WirePlayer, find: FindWeapon): BattlePlayer {
  return {
    ...entrance(one),
    playerId: one.PlayerId,
    userId: one.Userid,
    name: plainName(one.Name),
    roleId: one.RoleId,
    speed: one.Speed,
    // The player's figures are divided by this factor, so it mustn't be 0.
    changeNum: one.Random || 1,
    weaponList: readWeapons(one.Weapons, find),
    weaponId: one.WeaponId,
    reviveNum: one.ReviveNum ?? 0,
    groupid: one.Groupid ?? 0,
    suitId: one.SuitId ?? 0,
  };
}

/**
 * Shared by the snapshot and MInits. A parentId of 0 stands also for a schema that names no
 * parent.
 */
function monster(one: WireMonster): BattleMonster {
  return {
    ...entrance(one),
    monsterId: one.MonsterId,
    tid: one.Tid,
    attack: one.Att,
    parentId: one.ParentId ?? 0,
    frame: one.Frame,
  };
}

function contents({ Resources }: Pick<Raid.PBF_PVE_GROUP_RESOURCE, 'Resources'>) {
  return Resources.map(({ Type, Id, Sum }) => ({ type: Type, id: Id, sum: Sum }));
}

/**
 * Takes any record of a death. One without the two fields, as a schema may send it, gives 0 for
 * both, so the result has no undefined in it.
 */
function kill({ WeaponId = 0, WeaponKillNum = 0 }) {
  return { weaponId: WeaponId, weaponKillNum: WeaponKillNum };
}

/**
 * The part that moves and rolls have in common; the caller adds the angles or the roll.
 */
function step(one: Raid.PBF_PVE_GROUP_MOVE | Raid.PBF_PVE_GROUP_ROLL) {
  return { playerId: one.PlayerId, x: one.X, y: one.Y, xLast: one.XLast, yLast: one.YLast };
}

/**
 * Changes go through here as well as reloads, since both tell the rounds in ClipSum. For a change
 * the weapon is the new one, and the caller adds the last.
 */
function rounds(one: Raid.PBF_PVE_GROUP_RELOAD) {
  return { playerId: one.PlayerId, weaponId: one.WeaponId, clipleft: one.ClipSum };
}

/**
 * Reads attacks on monsters and on players alike. The target that a record doesn't name comes out
 * as 0: with MonsterIdLocked 7 and no PlayerIdLock, monsterId is 7 and otherPlayerID 0.
 */
function attack(one: Partial<Pvp.PBF_PVP_PM_ATTACK & Pvp.PBF_PVP_ATTACK>): Attack {
  return {
    playerId: one.PlayerId ?? 0,
    weaponId: one.WeaponId ?? 0,
    skillId: one.Skillid ?? 0,
    monsterId: one.MonsterIdLocked ?? 0,
    otherPlayerID: one.PlayerIdLock ?? 0,
  };
}

/**
 * Whoever struck is in monsterId or playerIdAttack, and the one that the record lacks is 0. Hp is
 * that of the player who was hit, hence playerHp.
 */
function playerHit(one: Partial<Pvp.PBF_PVP_MP_UNDER_ATTACK & Pvp.PBF_PVP_UNDER_ATTACK>): PlayerHit {
  return {
    playerId: one.PlayerId ?? 0,
    monsterId: one.MonsterIdAttack ?? 0,
    playerIdAttack: one.PlayerIdAttack ?? 0,
    hurt: one.Hurt ?? 0,
    playerHp: one.Hp ?? 0,
    skillId: one.Skillid ?? 0,
    fullSkillid: one.Fullskillid ?? 0,
  };
}

/**
 * Serves hits by players and by other monsters; the attacker that isn't named is 0. Hp and MHp are
 * two different figures and mustn't be merged: the second becomes monsterHp.
 */
function monsterHit(one: Partial<Pvep.PBF_PVEP_PM_UNDER_ATTACK & Pvep.PBF_PVEP_MM_UNDER_ATTACK>): MonsterHit {
  return {
    monsterId: one.MonsterId ?? 0,
    playerId: one.PlayerIdAttack ?? 0,
    monsterAttackId: one.MonsterIdAttack ?? 0,
    hurt: one.Hurt ?? 0,
    hp: one.Hp ?? 0,
    monsterHp: one.MHp ?? 0,
    weaponId: one.WeaponId ?? 0,
    skillId: one.Skillid ?? 0,
    attackIndex: one.AttackIndex ?? 0,
  };
}

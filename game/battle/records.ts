/**
 * What a field battle is told in: the same plain records in every mode.
 * Places and angles are whole thousandths. What a mode's server doesn't send is 0, unless it is marked optional.
 */
import type { ArmsRow } from '../config/armscfg';
import type { ArmsLevelRow } from '../config/armslevelcfg';

/** In the place of a monster's id: what an attack or a hit is about when it isn't about a monster. */
export const aimedAt = { nothing: 0, healing: -1, navigation: -2 } as const;

/** How a weapon is called and how it sounds; only what is used up has a time between uses and a blast. */
type WeaponInfo = Pick<ArmsLevelRow, 'name' | 'distance' | Extract<keyof ArmsLevelRow, WeaponSound>> &
  Partial<Pick<ArmsLevelRow, 'use_time' | 'throw_distance'>>;

type WeaponSound =
  | `${'remote' | 'remote_other' | 'clip_null' | 'overheat_null' | 'Standby' | 'role'}_sound`
  | `${'change_clip' | 'replace_firearms'}_sound${'' | 1}`;

/** What the tables know of a weapon. */
export interface WeaponRows {
  /** 1 to 3 for guns, by range. Whether something else is thrown or heals, `message` tells. */
  type: number;
  info: WeaponInfo;
  message: Pick<ArmsRow, 'type' | 'icon' | 'icon1'>;
}

/** A gun, an armour or an item. Ranges, times and counts are multiplied by the `changeNum` of its bearer. */
export interface Weapon extends WeaponRows {
  tid: number;
  level: number;
  hurt: number;
  distance: number;
  hurtMin: number;
  hurtMax: number;
  rate: number;
  clipCapacity: number;
  clipLeft: number;
  cooling: number;
  overheat: number;
  /** The battle clock at its last use. */
  fireTime: number;
  num: number;
  skillId: number;
  /** How many more targets a piercing shot hits. */
  skillparam1: number;
  /** The width of an area shot, in degrees. */
  skillparam2: number;
  skillparam3: number;
  skillparam4: number;
  skillparam5: number;
  skillparam6: number;
}

/** Where somebody stands when he enters the field, and how he is. */
export interface Entrance {
  posX: number;
  posY: number;
  /** Where he is put back when he has got off the map. In a raid it is where he was first seen. */
  bornX: number;
  bornY: number;
  angle: number;
  hp: number;
  hpMax: number;
}

export interface BattlePlayer extends Entrance {
  /** His number in this battle. */
  playerId: number;
  /** His number everywhere else. */
  userId: number;
  name: string;
  roleId: number;
  /** Multiplied by `changeNum`. */
  speed: number;
  /** The value factor; never 0. */
  changeNum: number;
  /** By rising `tid`. */
  weaponList: Weapon[];
  weaponId: number;
  reviveNum: number;
  groupid: number;
  suitId: number;
}

export interface BattleMonster extends Entrance {
  monsterId: number;
  /** Its kind. */
  tid: number;
  attack: number;
  /** Who has summoned it. */
  parentId: number;
  /** Absent for one that was there before the player came. */
  frame?: number;
}

export interface BattleResource {
  resId: number;
  resX: number;
  resY: number;
  resources: { type: number; id: number; sum: number }[];
  /** Who has dropped it, 0 for nobody; absent for what lay there before the player came. */
  playerId?: number;
}

/** Who has killed, with what, and how many with it so far. */
export interface Kill {
  weaponId: number;
  weaponKillNum: number;
}

export interface Death extends Kill {
  playerId: number;
  /** 0 when he is out for good. */
  ReviveNum: number;
  attackPlayerId: number;
  attackMonsterId: number;
}

export interface Revive extends Entrance {
  playerId: number;
  ReviveNum: number;
  /** Not 0 when death has cost him a weapon; only then do the next two count. */
  dropWeaponId: number;
  weaponId: number;
  weaponList: Weapon[];
}

export interface Move {
  playerId: number;
  x: number;
  y: number;
  xLast: number;
  yLast: number;
  angle: number;
  angleLast: number;
}

export interface Roll extends Omit<Move, 'angle' | 'angleLast'> {
  /** 1 to his right, 2 to his left, 3 a turn back. */
  roll: number;
}

export interface Reload {
  playerId: number;
  weaponId: number;
  /** Plain rounds, without the value factor. */
  clipleft: number;
}

export interface WeaponChange extends Reload {
  weaponLast: number;
}

export interface PickUp {
  playerId: number;
  resId: number;
  /** Not 0 when a weapon was taken in exchange for this one; only then does the rest count. */
  weaponLast: number;
  weaponId: number;
  weaponList: Weapon[];
  hp: number;
  hpMax: number;
  suitId: number;
}

/** A player has used a weapon: on a monster, on another player, or as `aimedAt` says. */
export interface Attack {
  playerId: number;
  weaponId: number;
  skillId: number;
  monsterId: number;
  otherPlayerID: number;
}

/** A player was hit, by a monster or by another player. */
export interface PlayerHit {
  playerId: number;
  monsterId: number;
  playerIdAttack: number;
  hurt: number;
  playerHp: number;
  skillId: number;
  fullSkillid: number;
}

/** A monster was hit, by the player `playerId` or by another monster; or that player has healed himself. */
export interface MonsterHit {
  monsterId: number;
  playerId: number;
  monsterAttackId: number;
  hurt: number;
  /** The player's health. */
  hp: number;
  monsterHp: number;
  weaponId: number;
  skillId: number;
  attackIndex: number;
}

export interface MonsterDeath extends Kill {
  monsterId: number;
  /** The killer. */
  playerId: number;
}

export interface MonsterMove {
  monsterId: number;
  posX: number;
  posY: number;
  posXLast: number;
  posYLast: number;
  angle: number;
  angleLast: number;
  /** What it is doing. */
  role: number;
  mosterHp: number;
  /** The player whose client drives it; 0 is nobody. */
  controller: number;
}

export interface MonsterAttack {
  monsterId: number;
  /** The target. */
  playerId: number;
  skillId: number;
}

export interface MonsterSkill {
  monsterId: number;
  skillId: number;
}

/** The whole field, for a player who enters it or comes back to it. */
export interface Snapshot {
  playersList: BattlePlayer[];
  monstersList: BattleMonster[];
  resourcesList: BattleResource[];
  /** The map's phase; 0 is none. */
  changeMapId: number;
}

/** What has happened since the server's last batch. */
export interface IncomingLists {
  enemyAppear: BattleMonster[];
  enemyDie: MonsterDeath[];
  enemyUnderAttack: MonsterHit[];
  enemyUnderEnemyAttack: MonsterHit[];
  enemyAttack: MonsterAttack[];
  /** At most one for each monster. */
  enemyMove: MonsterMove[];
  enemyDisappear: { monsterId: number }[];
  enemySkill: MonsterSkill[];
  playerInits: BattlePlayer[];
  playerQuits: { playerId: number }[];
  playerDies: Death[];
  playerRevives: Revive[];
  playerAttack: Attack[];
  playerOtherAttack: Attack[];
  playerUnderAttack: PlayerHit[];
  playerUnderOtherAttack: PlayerHit[];
  playerMoves: Move[];
  playerRolls: Roll[];
  playerReloads: Reload[];
  playerChanges: WeaponChange[];
  playerPicks: PickUp[];
  mapResources: BattleResource[];
  mapChanges: { tid: number }[];
}

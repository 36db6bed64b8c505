/** The own player as one who fights: his health and his aim, and the parts that handle his weapons. */
import type { Node } from '../../../platform/platform';
import { targetTypes } from '../field/actorNodes';
import type { playerFBPrefab } from '../field/player/playerFBPrefab';
import type { BattlePlayer, PlayerHit, Weapon } from '../records';
import type { BattleRole } from './BattleRole';
import { GamePVPBattleSkill } from './GamePVPBattleSkill';
import { Handling } from './handling';
import { Hits } from './hits';
import { Items } from './items';
import { Loadout } from './loadout';
import { percent } from './percent';
import { Trigger } from './trigger';

/** Whom a weapon is used on; as a monster's id it may also be one of `aimedAt`. */
export interface Target {
  kind: 'monster' | 'player';
  id: number;
}

export function targetOf({ selectInfo }: Node): Target | undefined {
  return (
    selectInfo && {
      kind: selectInfo.type === targetTypes.player ? 'player' : 'monster',
      id: selectInfo.roleID,
    }
  );
}

export class Fighter {
  readonly loadout = new Loadout();
  readonly handling: Handling;
  readonly trigger: Trigger;
  readonly items: Items;
  readonly hits: Hits;
  readonly skillScript: GamePVPBattleSkill;
  /** His health in per cent, as last shown. */
  playerHPNumber = 0;

  constructor(
    readonly role: BattleRole,
    readonly record: BattlePlayer,
    readonly actor: playerFBPrefab,
  ) {
    this.handling = new Handling(this);
    this.trigger = new Trigger(this);
    this.items = new Items(this);
    this.hits = new Hits(this);
    this.skillScript = new GamePVPBattleSkill(this);
    this.showHealth(record.hp);
    this.updateWeaponData();
  }

  /** Whom he has locked, and how far away that one is. */
  get locked(): (Target & { distance: number }) | null {
    const node = this.actor._lookEnemyNode;
    const target = node?.isValid ? targetOf(node) : undefined;
    return target ? { ...target, distance: node?.pAndmDistance ?? 0 } : null;
  }

  /** Only proposes: what comes of it is worked out when the server tells it back. */
  attack({ tid: weaponId }: Weapon, { kind, id }: Target): void {
    const { outbox } = this.role;
    const { playerId } = this.record;
    if (kind === 'player') outbox._playerOtherAttackData.push({ weaponId, playerId, attackPlayerId: id });
    else outbox._playerAttackData.push({ weaponId, playerId, monsterId: id });
  }

  updateWeaponData(): void {
    this.loadout.take(this.record);
    this.trigger.heat.forget();
    this.showGuns();
  }

  showGuns(): void {
    this.role.display.updateUserWeaponIcon(this.loadout.playerWeaponList, this.loadout.playerWeaponIndex);
    this.role.display.showRounds(this.loadout.clipNumber);
  }

  userUnderAttack(hit: PlayerHit): void {
    this.actor.UnderAttack(hit);
    this.showHealth(hit.playerHp);
  }

  showHealth(hp: number): void {
    this.updateHpProgress(percent(hp, this.record.hpMax));
  }

  updateHpProgress(health: number): void {
    this.playerHPNumber = health;
    this.role.display.updateHpProgress(health);
  }

  /** Neither a foot nor a finger goes on. */
  standStill(): void {
    this.actor.playerJoyStop();
    this.trigger.release();
  }
}

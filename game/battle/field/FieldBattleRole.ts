/** What the actors on the field ask of the battle around them. They know nothing else of it. */
import type { Node } from '../../../platform/platform';
import type { FieldRules } from '../mode';
import type { MonsterAttackConfirm } from '../outgoing';
import type { BattlePlayer, MonsterAttack, PickUp } from '../records';
import type { GamePVPBattleMap } from './map/GamePVPBattleMap';
import type { playerFBPrefab } from './player/playerFBPrefab';
import type { GamePVPBattleSound } from './sound/GamePVPBattleSound';

declare module '../../Manager/core/event' {
  interface EventData {
    /** The server has confirmed the use of the navigation item: the sound of a run that is broken off. */
    runAutoStart: number;
  }
}

export interface FieldBattleRole {
  readonly rules: FieldRules;
  /** The own player's node, once he is there; the list itself is the same for the whole battle. */
  readonly _playerList: readonly Node[];
  /** The very record that the own player was made from. */
  readonly userPlayerInfo: BattlePlayer | null;
  readonly playerScript: playerFBPrefab | null;
  readonly audioScript: GamePVPBattleSound;
  readonly mapScript: GamePVPBattleMap;
  readonly monsterNode: Node;
  readonly playerNode: Node;
  /** The loot in reach. */
  _resource: Node | null;
  /** What is put into these two leaves with the next batch. */
  readonly _enemyAttackData: MonsterAttack[];
  readonly _enemyAttackConfirmData: MonsterAttackConfirm[];

  /** Null for whoever isn't on the field, or is just leaving it. */
  monsterById(monsterId: number): Node | null;
  otherPlayerById(playerId: number): Node | null;
  updateHpProgress(percent: number): void;
  /** Takes up the weapons that `userPlayerInfo` has now. */
  updateWeaponData(): void;
  /** Another player has picked something up. */
  pickUpWeaponChangeData(pick: PickUp): void;
}

/** What the field asks of the scene: the player's fingers count only between these two. */
export interface FieldBattleScene {
  registerInputEvent(): void;
  unRegisterInputEvent(): void;
}

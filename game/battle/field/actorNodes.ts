/** What the actors keep on their nodes, for each other and for the role. */
import type { Component, ComponentType, Node } from '../../../platform/platform';
import type { MonsterRow } from '../../config/field/monsters';
import type { BattleMonster } from '../records';

export const targetTypes = { monster: 1, player: 2 } as const;

/** Who a node is, when it is aimed at. */
interface SelectInfo {
  type: (typeof targetTypes)[keyof typeof targetTypes];
  /** "monster" or "player", and the number. */
  id: string;
  /** The monster's or the player's number in this battle. */
  roleID: number;
  /** Only players have one. */
  name?: string;
}

declare module '../../../platform/platform' {
  interface NodeProperties {
    /** Monsters and other players. */
    selectInfo?: SelectInfo;
    /** Their distance from the own player; unknown for a monster that is far away. */
    pAndmDistance?: number;
    /** Players, the own one too. */
    playerId?: number;

    /** The record with which a monster has come; its health stays the one of that moment. */
    monsterInfo?: BattleMonster;
    monsterMessage?: MonsterRow;
    monsterHp?: number;
    /** Who drove it in its last move from the server, 0 for nobody; unknown before the first. */
    _controlPlayerID?: number;

    resourcesId?: number;
    resDistance?: number;
    /** This loot is the way out of the battle. */
    quickExit?: boolean;
  }
}

/** A part without which an actor's prefab would be broken. */
export function partOf(node: Node, path: string): Node {
  const part = node.find(path);
  if (!part) throw new Error(`${node.name} has no ${path}`);
  return part;
}

export function componentOf<C extends Component>(node: Node, type: ComponentType<C>): C {
  const component = node.component(type);
  if (!component) throw new Error(`${node.name} has no ${type.name}`);
  return component;
}

/** Who and what is on the field, by the ids that the server knows them by. */
import type { Component, ComponentType, Node, Prefab } from '../../../platform/platform';
import { componentOf } from '../field/actorNodes';
import { resourcePrefab } from '../field/loot/resourcePrefab';
import { bossType, enemyFBPrefab } from '../field/monster/enemyFBPrefab';
import { otherPlayerFBPrefab } from '../field/others/otherPlayerFBPrefab';
import { playerFBPrefab } from '../field/player/playerFBPrefab';
import type { BattleMonster, BattlePlayer, BattleResource } from '../records';
import type { BattleRole } from './BattleRole';

/** Actors of one kind. They leave by destroying their own nodes, and are found until the end of that frame. */
class Actors<Actor extends Component> {
  private readonly byId = new Map<number, Actor>();

  constructor(
    private readonly stem: string,
    private readonly create: () => Actor,
  ) {}

  get(id: number): Actor | undefined {
    const actor = this.byId.get(id);
    return actor?.node.isValid ? actor : undefined;
  }

  /** With their ids, in the order in which they came. */
  all(): [id: number, actor: Actor][] {
    for (const [id, { node }] of this.byId) if (!node.isValid) this.byId.delete(id);
    return [...this.byId];
  }

  /** Nobody is there twice: for a known id nothing is made. */
  add(id: number): Actor | undefined {
    if (this.get(id)) return undefined;
    const actor = this.create();
    actor.node.name = this.stem + id;
    this.byId.set(id, actor);
    return actor;
  }

  clear(): void {
    for (const { node } of this.byId.values()) node.destroyNow();
    this.byId.clear();
  }
}

export class Roster {
  /** Everybody who has ever been in this battle, for the dead and the departed are still spoken of. */
  readonly _allplayerList = new Map<number, BattlePlayer>();
  readonly monsters = new Actors('monster', () =>
    make(this.role.monsterPrefab, this.role.monsterNode, enemyFBPrefab),
  );
  readonly others = new Actors('player', () =>
    make(this.role.otherPlayerPrefab, this.role.playerNode, otherPlayerFBPrefab),
  );
  /** The own player's node alone. The actors hold on to this very list. */
  readonly ownNode: Node[] = [];
  own: { record: BattlePlayer; actor: playerFBPrefab } | null = null;

  constructor(private readonly role: BattleRole) {}

  get bossesAlive(): number {
    return this.monsters.all().filter(([, { node }]) => node.monsterMessage?.type === bossType).length;
  }

  /** The other players who are on the field now. */
  get _otherPlayerList(): (BattlePlayer & { node: Node })[] {
    return this.others.all().flatMap(([id, { node }]) => {
      const record = this._allplayerList.get(id);
      return record ? [{ ...record, node }] : [];
    });
  }

  /** The own player who is told again stays the same actor: the monsters that he drives know him by his node. */
  addOwnPlayer(record: BattlePlayer): playerFBPrefab {
    const actor = this.own?.actor ?? make(this.role.playerPrefab, this.role.playerNode, playerFBPrefab);
    actor.setMapScript(this.role.mapScript);
    actor.setAudioScript(this.role.audioScript);
    actor.setRoleScript(this.role);
    actor.initData(record);
    this._allplayerList.set(record.playerId, record);
    this.own = { record, actor };
    this.ownNode[0] = actor.node;
    return actor;
  }

  appearOtherPlayer(record: BattlePlayer, isAnnounced: boolean): void {
    this._allplayerList.set(record.playerId, record);
    const actor = this.others.add(record.playerId);
    if (!actor) return;
    actor.setMapScript(this.role.mapScript);
    actor.setAudioScript(this.role.audioScript);
    actor.setRoleScript(this.role);
    actor.initData(record);
    if (isAnnounced) actor.addPlayerAppearTTS();
  }

  addMonster(record: BattleMonster, isQuiet: boolean): void {
    const actor = this.monsters.add(record.monsterId);
    actor?.setMapScript(this.role.mapScript);
    actor?.setRoleScript(this.role);
    actor?.initData(record, isQuiet);
  }

  /** Every record makes loot: a server may lay a swapped gun down under the id of the gun that is being picked up. */
  mapResourcesAppear(record: BattleResource, isQuiet: boolean): void {
    const actor = make(this.role.resourcePrefab, this.role.resourceNode, resourcePrefab);
    actor.node.name = `resource${record.resId}`;
    actor.setRoleScript(this.role);
    actor.initData(record, isQuiet);
  }

  /** The oldest loot of this id that nobody has taken yet. */
  loot(resId: number): resourcePrefab | undefined {
    return this.role.resourceNode.children
      .map((node) => componentOf(node, resourcePrefab))
      .find(({ node, waitRemove }) => node.resourcesId === resId && !waitRemove);
  }

  /** Leaves the map bare. */
  clear(): void {
    for (const node of [...this.role.resourceNode.children]) node.destroyNow();
    for (const actors of [this.monsters, this.others]) actors.clear();
    this.ownNode.pop()?.destroyNow();
    this.own = null;
  }
}

function make<Actor extends Component>(prefab: Prefab, container: Node, type: ComponentType<Actor>): Actor {
  const node = prefab.create();
  container.add(node);
  return componentOf(node, type);
}

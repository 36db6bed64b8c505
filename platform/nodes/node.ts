/** The tree of everything that is on the screen. */
import { EventHub, endSubscriptions } from '../events';
import type { Action, ComponentType, Events, Group, Node, Point, Rest, Timer } from '../types';
import { runActions, stopActions } from './actions';
import { type Component, lifeOf } from './component';
import { componentName, componentType } from './componentNames';
import { copySettings } from './copy';
import { Placement } from './placement';
import { markChanged, stage } from './stage';

let lastId = 0;

export class SceneNode extends Placement implements Node {
  /** Never used again. */
  readonly id = ++lastId;
  name: string;
  accessor group: Group = '';
  accessor rest: Rest | null = null;
  parent: SceneNode | null = null;
  /** How often it has been added to a parent: while this stands, so does its place among its siblings. */
  timesAdded = 0;
  /** Still true in the frame that destroys the node, so that what is under way can end. */
  isValid = true;
  /** Active, and all its ancestors too, up to the root of the scene. */
  isShown = false;
  /** Set by a layout on this node: it wants to know when there is something to arrange. */
  arrange: (() => void) | null = null;
  /** True from the call that destroys the node. */
  isOver = false;
  readonly #components: Component[] = [];
  readonly #children: SceneNode[] = [];
  #isRoot = false;
  #touch: EventHub | null = null;
  #active = true;

  constructor(name: string) {
    super();
    this.name = name;
    this.changed();
  }

  get components(): readonly Component[] {
    return this.#components;
  }

  get children(): readonly SceneNode[] {
    return this.#children;
  }

  get active(): boolean {
    return this.#active;
  }

  set active(active: boolean) {
    if (this.#active === active) return;
    this.#active = active;
    this.changed();
    this.parent?.arrange?.();
    this.#follow();
  }

  get touch(): Events {
    this.#touch ??= new EventHub();
    return this.#touch;
  }

  /** Whether anybody wants to hear of touches here. */
  get isTouchHeard(): boolean {
    return this.#touch?.isHeard ?? false;
  }

  /** Several siblings may share a name; the first is found. */
  find(path: string): SceneNode | null {
    let node: SceneNode | null = this;
    for (const name of path.split('/')) node = node?.children.find((child) => child.name === name) ?? null;
    return node;
  }

  add(child: SceneNode): void {
    child.#leave();
    child.parent = this;
    child.timesAdded += 1;
    this.#children.push(child);
    markChanged(child);
    this.arrange?.();
    child.#follow();
    // A late answer hangs its icons on a panel that has gone: they would live on unseen.
    if (this.isOver) child.destroy();
  }

  toFront(): void {
    const { parent } = this;
    if (parent && parent.children.at(-1) !== this) parent.add(this);
  }

  detach(): void {
    if (!this.parent) return;
    this.#leave();
    this.changed();
    this.#follow();
  }

  destroy(): void {
    if (this.isOver) return;
    this.#end();
    this.changed();
    stage.ending.add(this);
  }

  destroyNow(): void {
    if (!this.isValid) return;
    this.#end();
    this.#finish();
    this.#leave();
  }

  destroyChildren(): void {
    for (const child of this.children) child.destroy();
  }

  toWorld(point: Point): Point {
    const outside = this.toParent(point);
    return this.parent ? this.parent.toWorld(outside) : outside;
  }

  toLocal(world: Point): Point {
    return this.fromParent(this.parent ? this.parent.toLocal(world) : world);
  }

  component<C extends Component>(type: ComponentType<C> | string): C | null {
    for (const component of this.components) {
      const isIt = typeof type === 'string' ? componentName(component) === type : component instanceof type;
      if (isIt) return component as C;
    }
    return null;
  }

  /** Loaded at once when the node is shown. */
  addComponent<C extends Component>(type: ComponentType<C> | string): C {
    const chosen = typeof type === 'string' ? componentType(type) : type;
    if (!chosen) throw new Error(`No component has the name ${type}`);
    const component = new chosen() as C;
    const life = lifeOf(component);
    life.node = this;
    this.#components.push(component);
    this.changed();
    if (this.isOver) life.end();
    life.load();
    life.wake();
    return component;
  }

  run(...steps: Action[]): Timer {
    return runActions(this, steps);
  }

  stopActions(): void {
    stopActions(this);
  }

  /** A copy of the node with all below it, as they are now, outside the tree. */
  clone(): SceneNode {
    const copy = new SceneNode(this.name);
    copySettings(this, copy, Object);
    for (const component of this.components) lifeOf(component).copyTo(copy);
    for (const child of this.children) copy.add(child.clone());
    return copy;
  }

  /** Makes this node the root of what is shown; nodes that are shown already can move in before the rest appears. */
  becomeRoot(): void {
    this.#isRoot = true;
    this.isShown = true;
  }

  /** Loads and wakes everything below that can be seen and isn't awake yet. */
  appear(): void {
    const nodes = this.#spread(true);
    // Everything is loaded before anything is told that it is shown. A hook may hide or add nodes.
    for (const node of nodes) for (const component of node.components) lifeOf(component).load();
    for (const node of nodes) for (const component of node.components) lifeOf(component).wake();
  }

  protected override changed(): void {
    markChanged(this);
  }

  #leave(): void {
    const { parent } = this;
    if (!parent) return;
    parent.#children.splice(parent.#children.lastIndexOf(this), 1);
    this.parent = null;
    parent.arrange?.();
  }

  /** Tells the components when the node has come into sight or gone from it. */
  #follow(): void {
    const isShown = this.#active && (this.#isRoot || (this.parent?.isShown ?? false));
    if (isShown === this.isShown) return;
    if (isShown) this.appear();
    else
      for (const node of this.#spread(false))
        for (const component of node.components) lifeOf(component).rest();
  }

  /** Every node that changes with this one, parents first. */
  #spread(isShown: boolean, nodes: SceneNode[] = []): SceneNode[] {
    this.isShown = isShown;
    nodes.push(this);
    for (const child of this.children) {
      if (child.#active && child.isShown !== isShown) child.#spread(isShown, nodes);
    }
    return nodes;
  }

  #end(): void {
    this.isOver = true;
    stopActions(this);
    for (const component of this.components) lifeOf(component).end();
    for (const child of this.children) child.#end();
  }

  /** Runs the last hooks; what is below keeps its place, for dead nodes are still read. */
  #finish(): void {
    stage.ending.delete(this);
    if (!this.isValid) return;
    for (const component of this.components) lifeOf(component).finish();
    for (const child of [...this.children]) child.#finish();
    this.changed();
    this.isValid = false;
    this.isShown = false;
    endSubscriptions(this);
  }
}

/**
 * The keys that lay a finger on a panel. With Shift held, each arrow takes it from the focus to the next item that
 * way; Shift alone does nothing, for screen readers use it. Space, held down, is a double tap that stays.
 */
import type { SceneNode } from '../../nodes/node';
import type { Point } from '../../types';
import { Button } from '../../widgets/button';
import { contains, nodeUnder, zoneAt } from '../reach';
import { arrows, KeyFinger, type TouchDoor } from './finger';
import { nextTo, readBefore } from './neighbours';
import { middle, restsIn } from './rests';

/** A finger that moves or leaves sooner has slid or tapped. */
const holdMs = 320;

export class ExploringKeys {
  readonly #root: () => SceneNode | null;
  readonly #now: () => number;
  readonly #finger: KeyFinger;
  readonly #explore: (at: Point) => void;
  #isShifted = false;
  /** The item that the finger is on or is going to, and the way of the step there. */
  #last: { item: SceneNode; way: Point } | null = null;
  #goal: Point | null = null;
  /** From when on the finger counts as holding. */
  #holdsFrom = 0;
  /** From when on Space counts as held; null while it is up. */
  #spaceFrom: number | null = null;

  constructor(
    root: () => SceneNode | null,
    touch: TouchDoor,
    now: () => number,
    explore: (at: Point) => void,
  ) {
    this.#root = root;
    this.#now = now;
    this.#explore = explore;
    this.#finger = new KeyFinger(touch);
  }

  get isOnItsWay(): boolean {
    return this.#goal !== null;
  }

  /** Whether the key only moves the finger. */
  steers(code: string): boolean {
    return code.startsWith('Shift') || (this.#isShifted && code in arrows);
  }

  /** False for a key that is the game's. */
  press(code: string): boolean {
    const way = this.#isShifted && arrows[code];
    if (way) this.#step(way);
    else if (code.startsWith('Shift')) this.#isShifted = true;
    else {
      // It may lead to another panel, on which the finger has to come down anew.
      this.#last = null;
      if (code === 'Space') this.#spaceFrom = this.#now() + holdMs;
      return false;
    }
    return true;
  }

  /** An arrow that is held goes on, once the player has heard where he is. */
  repeat(code: string): void {
    if (this.#isShifted && arrows[code] && this.#last && !this.#goal) this.press(code);
  }

  release(code: string): void {
    if (code === 'Space') this.#spaceFrom = null;
    if (code.startsWith('Shift')) this.#isShifted = false;
  }

  cancel(): void {
    this.#goal = this.#last = null;
    this.release('Shift');
    this.release('Space');
    this.#finger.lift('cancel');
  }

  /** Does what had to wait. */
  frame(): void {
    const now = this.#now();
    const isSpaceHeld = this.#spaceFrom !== null && now >= this.#spaceFrom;
    if (this.#finger.isDown && now >= this.#holdsFrom) {
      if (this.#goal) this.#finger.put(this.#goal);
      this.#goal = null;
      // Only now: a step that comes sooner goes on from the item that the finger was on its way to.
      if (!this.#isShifted) this.#last = null;
      if (!this.#last && !isSpaceHeld) this.#finger.lift();
    } else if (isSpaceHeld && !this.#finger.isDown) this.#tapAndStay();
  }

  #tapAndStay(): void {
    const at = this.#focus?.toWorld(middle);
    if (!at || !zoneAt(this.#root(), at)) return;
    this.#finger.draw(at);
    this.#comeDown(at);
  }

  #comeDown(at: Point): void {
    this.#holdsFrom = this.#now() + holdMs;
    this.#finger.put(at);
  }

  #step(way: Point): void {
    const shown = restsIn(this.#root(), 'item');
    const buttons = shown.filter((item) => this.#isButton(item));
    if (buttons.length > 0) {
      this.#look(way, buttons);
      return;
    }
    const items = shown.filter((item) => this.#isFree(item));
    const from = this.#last?.item ?? this.#focusedOf(items);
    const item = from ? this.#nextTo(from, way, items) : items[0];
    if (!item) return;
    this.#last = { item, way };
    this.#goal = item.toWorld(middle);
    if (!this.#finger.isDown) this.#comeDown(this.#goal);
  }

  /** Who sees has buttons there, which a finger would press: only the focus goes. */
  #look(way: Point, items: SceneNode[]): void {
    const from = this.#focusedOf(items);
    const item = from ? nextTo(from, way, items) : items[0];
    if (item) this.#explore(item.toWorld(middle));
  }

  /** Whoever can't see where a thing lies has only to go on to the left: that way passes all that is beside the panel. */
  #nextTo(from: SceneNode, way: Point, items: SceneNode[]): SceneNode | undefined {
    if (way.x >= 0) return nextTo(from, way, items);
    const beside = items.filter((item) => !panelOf(item));
    if (!panelOf(from)) {
      const menu = beside.filter(({ parent }) => parent === from.parent);
      return menu.length > 1 ? readBefore(from, menu) : nextTo(from, way, items);
    }
    // Plain arrows walk a panel's own items: whoever goes left twice wants what lies beside them.
    return nextTo(from, way, this.#last?.way === way && beside.length > 0 ? beside : items);
  }

  get #focus(): SceneNode | undefined {
    return restsIn(this.#root(), 'focus').at(-1);
  }

  #focusedOf(items: SceneNode[]): SceneNode | undefined {
    const focus = this.#focus;
    return items.find((item) => focus && contains(item, focus.toWorld(middle)));
  }

  #isButton(item: SceneNode): boolean {
    const root = this.#root();
    const node = root && nodeUnder(root, item.toWorld(middle));
    return node?.parent === item && node.component(Button) !== null;
  }

  /** Whether a finger on the item would be heard by its own panel, or by any if it has none. */
  #isFree(item: SceneNode): boolean {
    const zone = zoneAt(this.#root(), item.toWorld(middle));
    const panel = panelOf(item);
    return zone !== null && (!panel || panel === zone || panel === panelOf(zone));
  }
}

function panelOf({ parent }: SceneNode): SceneNode | null {
  return !parent || parent.isTouchHeard ? parent : panelOf(parent);
}

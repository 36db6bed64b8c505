/** Gives each key to whom it belongs: to the fingers that stand in for a touch screen, or else to the game. */
import type { SceneNode } from '../../nodes/node';
import type { Point } from '../../types';
import { ExploringKeys } from './exploring';
import { FightingKeys } from './fighting';
import type { TouchDoor } from './finger';

/** A key by its place on the keyboard, "KeyW" or "ArrowUp", and by the number that the game knows. */
export interface RawKey {
  code: string;
  keyCode: number;
}

export type KeyKind = 'down' | 'repeat' | 'up';

/** What the keyboard reaches into. */
interface Doors {
  root(): SceneNode | null;
  now(): number;
  touch: TouchDoor;
  explore(at: Point): void;
  key(kind: 'keydown' | 'keyup', keyCode: number): void;
}

export class Keyboard {
  readonly #key: Doors['key'];
  readonly #fighting: FightingKeys;
  readonly #exploring: ExploringKeys;
  /** The keys that the game believes to be down. */
  readonly #held = new Set<number>();
  /** What is typed while the finger is on its way is meant for the item to which it goes. */
  readonly #waiting: (() => void)[] = [];

  constructor({ root, now, touch, explore, key }: Doors) {
    this.#key = key;
    this.#fighting = new FightingKeys(root, touch, now);
    this.#exploring = new ExploringKeys(root, touch, now, explore);
  }

  take(kind: KeyKind, key: RawKey): void {
    const isForGoal = kind === 'down' && this.#exploring.isOnItsWay && !this.#exploring.steers(key.code);
    if (kind !== 'repeat') this.#inTurn(() => this.#act(kind, key), isForGoal);
    else if (this.#waiting.length === 0) this.#exploring.repeat(key.code);
  }

  #inTurn(act: () => void, mustWait = false): void {
    if (mustWait || this.#waiting.length > 0) this.#waiting.push(act);
    else act();
  }

  #act(kind: 'down' | 'up', { code, keyCode }: RawKey): void {
    if (kind === 'up') {
      this.#fighting.release(code);
      this.#exploring.release(code);
      if (this.#held.delete(keyCode)) this.#key('keyup', keyCode);
    } else if (!this.#fighting.press(code) && !this.#exploring.press(code)) {
      this.#held.add(keyCode);
      this.#key('keydown', keyCode);
    }
  }

  frame(): void {
    this.#fighting.frame();
    this.#exploring.frame();
    if (!this.#exploring.isOnItsWay) this.#waiting.shift()?.();
  }

  /** The view has lost the keyboard: nothing that is down will come up here. */
  cancel(): void {
    this.#inTurn(() => this.#letGo());
  }

  #letGo(): void {
    this.#fighting.cancel();
    this.#exploring.cancel();
    for (const keyCode of this.#held) this.#key('keyup', keyCode);
    this.#held.clear();
  }
}

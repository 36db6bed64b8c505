/** Fingers and keys, as they reach the game. */
import type { Point } from './geometry';

/** A key press as the game sees it: the usual web key code. */
export interface Key {
  keyCode: number;
}

export type TouchKind = 'start' | 'move' | 'end' | 'cancel';

/** One record for all events of a touch, so that whoever keeps it knows where the finger is. */
export interface Touch {
  id: number;
  /** In world units: from the middle of the view, y upwards. */
  at: Point;
  startedAt: Point;
  /** Whether it follows another one as the second touch of a double click does. */
  isSecond: boolean;
  /** Movement since this touch's own last event. */
  moved: Point;
  /** When that event happened, on the platform's clock: a late frame may have held it up. */
  moment: number;
  stop(): void;
}

/** What a node is to the keyboard's fingers: a part of a battle, an item of a panel, or the mark of the focus. */
export type Rest = 'stick' | 'left' | 'right' | 'item' | 'focus';

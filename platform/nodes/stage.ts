/** What nodes and components leave for the frames to do. */
import type { Clock, Node } from '../types';
import type { Collider } from '../widgets/collider';
import type { Component } from './component';
import { FrameTimers } from './frameTimers';
import type { SceneNode } from './node';

/** Anything that moves by the clock until it has come to its end. */
export interface Movement {
  /** Leaves the stage by itself when nothing is left to do. */
  go(now: number): void;
}

/** Everything that waits for the next frame. */
export class Stage {
  /** Components that have been woken and not yet started. */
  readonly starting = new Set<Component>();
  readonly updating = new Set<Component>();
  readonly lateUpdating = new Set<Component>();
  readonly movements = new Set<Movement>();
  readonly timers = new FrameTimers();
  readonly ending = new Set<SceneNode>();
  readonly colliders = new Set<Collider>();
  changed = new Set<Node>();
  /** Counts every change of every node: while it stands, what has been measured still holds. */
  changes = 0;
  /** The time of the frame that is running. */
  frameTime: number | null = null;
  /** Nothing on the screen moves that needn't. */
  readonly isCalm: boolean;
  readonly #clock: Clock;

  constructor(clock: Clock, isCalm = false) {
    this.#clock = clock;
    this.isCalm = isCalm;
  }

  /** Stands still during a frame, so that all that begins in one frame also ends in one. */
  now(): number {
    return this.frameTime ?? this.#clock.now();
  }

  /** Drawing can change nodes itself: these wait for the next frame. */
  takeChanged(): ReadonlySet<Node> {
    const { changed } = this;
    this.changed = new Set();
    return changed;
  }
}

/** The stage of the game that runs in this process. */
export let stage: Stage;

export function useStage(chosen: Stage): void {
  stage = chosen;
}

/** Frames come a little unevenly: without this grace a tenth of a second would often take seven in place of six. */
const graceMs = 2;

/** Whether something that is due by then happens in this frame. */
export function isReached(due: number, now: number): boolean {
  return due <= now + graceMs;
}

/** The node is drawn anew at the end of the frame. */
export function markChanged(node: Node): void {
  stage.changes += 1;
  if (node.isValid) stage.changed.add(node);
}

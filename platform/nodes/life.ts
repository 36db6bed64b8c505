/** One component's way from loading to its end, and the timers that end with it. */
import { attempt } from '../errors';
import { endSubscriptions } from '../events';
import type { ComponentType, Timer } from '../types';
import { Component } from './component';
import { copySettings } from './copy';
import { FrameTimer } from './frameTimers';
import type { SceneNode } from './node';
import { markChanged, stage } from './stage';

type Hook = 'onLoad' | 'onEnable' | 'start' | 'onDestroy';

/**
 * Loading happens once, waking again and again. wake asks that the component is loaded, enabled
 * and shown, and puts it into the stage's sets for starting or updates; rest takes it out of them.
 * Timers stay untouched by both and go with end.
 */
export class Life {
  node!: SceneNode;
  /** True from the call that destroys the node; the hook follows at the end of the frame. */
  isOver = false;
  readonly #component: Component;
  readonly #timers = new Set<FrameTimer>();
  #enabled = true;
  #isLoaded = false;
  #isStarted = false;
  #isAwake = false;

  constructor(component: Component) {
    this.#component = component;
  }

  get enabled(): boolean {
    return this.#enabled;
  }

  set enabled(enabled: boolean) {
    if (this.#enabled === enabled) return;
    this.#enabled = enabled;
    markChanged(this.node);
    if (enabled) this.wake();
    else this.rest();
  }

  load(): void {
    if (this.#isLoaded || this.isOver || !this.node.isShown) return;
    // Set before the hook, so that an onLoad which leads back here does not load twice.
    this.#isLoaded = true;
    this.#call('onLoad');
  }

  wake(): void {
    if (this.#isAwake || !this.#isLoaded || !this.#enabled || this.isOver || !this.node.isShown) return;
    this.#isAwake = true;
    this.#call('onEnable');
    // onEnable may have switched the component off or destroyed its node. rest has then run
    // already, and joining a set now would bring updates to a resting component.
    if (!this.#isAwake) return;
    if (this.#isStarted) this.#takeUpdates();
    else if (this.#has('start') || this.#isUpdated) stage.starting.add(this.#component);
  }

  rest(): void {
    if (!this.#isAwake) return;
    this.#isAwake = false;
    // One that rests before its start loses its place here and gets it back at the next waking, as
    // it still counts as not started.
    stage.starting.delete(this.#component);
    stage.updating.delete(this.#component);
    stage.lateUpdating.delete(this.#component);
  }

  start(): void {
    stage.starting.delete(this.#component);
    this.#isStarted = true;
    this.#call('start');
    if (this.#isAwake) this.#takeUpdates();
  }

  /** The node has been destroyed: nothing comes by itself any more, but all can still be used. */
  end(): void {
    this.isOver = true;
    this.rest();
    this.cancelTimers();
  }

  /** The frame is over, and the node with it. */
  finish(): void {
    this.end();
    if (this.#isLoaded) this.#call('onDestroy');
    endSubscriptions(this.#component);
  }

  copyTo(node: SceneNode): void {
    const type = this.#component.constructor as ComponentType<Component>;
    const copy = node.addComponent(type);
    // copySettings stops below Component, so enabled is copied by hand, and a name that was set
    // stays behind.
    copy.enabled = this.#enabled;
    copySettings(this.#component, copy, Component);
  }

  after(seconds: number, run: () => void): Timer {
    return this.#wait(seconds, null, run);
  }

  every(seconds: number, run: () => void): Timer {
    for (const timer of this.#timers) {
      // A one-time timer with the same function has a period of null and is left running.
      if (timer.period !== null && timer.action === run) timer.cancel();
    }
    return this.#wait(seconds, seconds * 1000, run);
  }

  cancelTimers(): void {
    for (const timer of this.#timers) timer.cancel();
  }

  #wait(seconds: number, period: number | null, action: () => void): Timer {
    const timer = new FrameTimer(stage.now() + seconds * 1000, period, action, this.#component, this.#timers);
    // The constructor has put the timer among the siblings; cancelling takes it out again, so the
    // caller gets a handle that is already dead.
    if (this.isOver) timer.cancel();
    else stage.timers.add(timer);
    return timer;
  }

  get #isUpdated(): boolean {
    return this.#has('update') || this.#has('lateUpdate');
  }

  #takeUpdates(): void {
    if (this.#has('update')) stage.updating.add(this.#component);
    if (this.#has('lateUpdate')) stage.lateUpdating.add(this.#component);
  }

  #has(hook: 'start' | 'update' | 'lateUpdate'): boolean {
    // An override differs from the empty method on the prototype; without one the component takes
    // no place in the stage's sets.
    return this.#component[hook] !== Component.prototype[hook];
  }

  #call(hook: Hook): void {
    attempt(() => this.#component[hook]());
  }
}

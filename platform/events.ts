/** Event targets: who hears what, and the calling of them. */
import { attempt } from './errors';
import type { Events, Handler } from './types';

interface Subscription {
  readonly on: EventHub;
  readonly name: string | number;
  readonly target: object;
  readonly handler: Handler;
  live: boolean;
}

/** Every subscription by its target, so that they can end together. */
const heardBy = new WeakMap<object, Set<Subscription>>();

export class EventHub implements Events {
  /** The lists are replaced, never changed, so that a send under way keeps the listeners it began with. */
  readonly #heard = new Map<string | number, readonly Subscription[]>();

  get isHeard(): boolean {
    return this.#heard.size > 0;
  }

  on(name: string | number, target: object, handler: Handler): void {
    const own = heardBy.get(target) ?? new Set();
    heardBy.set(target, own);
    for (const known of own) {
      if (known.on === this && known.name === name && known.handler === handler) return;
    }
    const subscription: Subscription = { on: this, name, target, handler, live: true };
    own.add(subscription);
    this.#heard.set(name, [...(this.#heard.get(name) ?? []), subscription]);
  }

  off(name: string | number, target: object, handler?: Handler): void {
    for (const known of heardBy.get(target) ?? []) {
      if (known.on !== this || known.name !== name) continue;
      if (handler === undefined || known.handler === handler) this.drop(known);
    }
  }

  emit(name: string | number, data?: unknown): void {
    for (const { live, target, handler } of this.#heard.get(name) ?? []) {
      if (!live) continue;
      attempt(() => handler.call(target, data));
    }
  }

  drop(subscription: Subscription): void {
    subscription.live = false;
    heardBy.get(subscription.target)?.delete(subscription);
    const left = (this.#heard.get(subscription.name) ?? []).filter((other) => other !== subscription);
    if (left.length > 0) this.#heard.set(subscription.name, left);
    else this.#heard.delete(subscription.name);
  }
}

/** Ends everything that a target hears, wherever it hears it. */
export function endSubscriptions(target: object): void {
  for (const subscription of heardBy.get(target) ?? []) subscription.on.drop(subscription);
}

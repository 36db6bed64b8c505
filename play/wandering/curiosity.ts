/** Chooses what to do next, so that a walk comes soon to whatever it has tried the least. */
import { createChance } from '../../platform/headless/chance';

interface Tried {
  times: number;
  /** Where it has led the last time. */
  to: string;
}

export class Curiosity {
  private readonly chance: () => number;
  private readonly tried = new Map<string, Tried>();
  /** What could be done in each place, when the walk was there the last time. */
  private readonly places = new Map<string, readonly string[]>();

  constructor(seed: number) {
    this.chance = createChance(seed);
  }

  /** One of the doings that there are in this place. */
  choose(place: string, doings: readonly string[]): string {
    this.places.set(place, doings);
    const known = [...this.places.values()].flat();
    const least = Math.min(...known.map((doing) => this.timesOf(doing)));
    const fresh = doings.filter((doing) => this.timesOf(doing) === least);
    const way = fresh.length > 0 ? null : this.wayTo(least, place);
    return way ?? this.oneOf(fresh.length > 0 ? fresh : doings);
  }

  /** Notes where a doing has led. */
  learn(doing: string, to: string): void {
    this.tried.set(doing, { times: this.timesOf(doing) + 1, to });
  }

  oneOf<Choice>(choices: readonly Choice[]): Choice {
    return choices[Math.floor(this.chance() * choices.length)];
  }

  private timesOf(doing: string): number {
    return this.tried.get(doing)?.times ?? 0;
  }

  /** The first step towards the nearest place with something that has been tried so few times. */
  private wayTo(times: number, from: string): string | null {
    const reached = new Map<string, string>([[from, '']]);
    for (const [place, first] of reached) {
      for (const doing of this.places.get(place) ?? []) {
        if (this.timesOf(doing) === times) return first;
        const to = this.tried.get(doing)?.to;
        if (to !== undefined && !reached.has(to)) reached.set(to, first || doing);
      }
    }
    return null;
  }
}

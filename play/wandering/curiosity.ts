/** Chooses what to do next, so that a walk comes soon to whatever it has tried the least. */
import { createChance } from '../../platform/headless/chance';

export class Curiosity {
  private readonly chance: () => number;
  /** How often each doing was tried for its own sake, and not on the way to another. */
  private readonly times = new Map<string, number>();
  /** Where a doing has led the last time: by its name, and by its name in a place, for some are offered in many. */
  private readonly ways = new Map<string, string>();
  /** What could be done in each place, when the walk was there the last time. */
  private readonly places = new Map<string, readonly string[]>();
  private here = '';

  constructor(seed: number) {
    this.chance = createChance(seed);
  }

  /** One of the doings that there are in this place. */
  choose(place: string, doings: readonly string[]): string {
    this.here = place;
    this.places.set(place, doings);
    const { doing: aim, first } = this.leastTried(place);
    if (first) {
      // A way may lead elsewhere each time: no aim is followed for ever.
      this.count(aim, 0.05);
      return first;
    }
    const fresh = doings.filter((doing) => this.timesOf(doing) === this.timesOf(aim));
    const doing = fresh[Math.floor(this.chance() * fresh.length)];
    this.count(doing, 1);
    return doing;
  }

  /** Notes where the doing that was chosen last has led. */
  learn(doing: string, to: string): void {
    if (!this.ways.has(doing)) this.ways.set(doing, to);
    this.ways.set(`${this.here}/${doing}`, to);
  }

  private timesOf(doing: string): number {
    return Math.floor(this.times.get(doing) ?? 0);
  }

  private count(doing: string, times: number): void {
    this.times.set(doing, (this.times.get(doing) ?? 0) + times);
  }

  /** The nearest of the least tried doings to which a way is known, and the first step there; none if it is here. */
  private leastTried(from: string): { doing: string; first: string } {
    let least = { doing: '', first: '', times: Number.POSITIVE_INFINITY };
    const reached = new Map<string, string>([[from, '']]);
    for (const [place, first] of reached) {
      for (const doing of this.places.get(place) ?? []) {
        const times = this.timesOf(doing);
        if (times < least.times) least = { doing, first, times };
        if (times === 0) return least;
        const to = this.ways.get(`${place}/${doing}`) ?? this.ways.get(doing);
        if (to && !reached.has(to)) reached.set(to, first || doing);
      }
    }
    return least;
  }
}

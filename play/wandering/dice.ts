/** Chance for a wanderer: the same seed throws the same. */
import { createChance } from '../../platform/headless/chance';

export class Dice {
  private readonly chance: () => number;

  constructor(seed: number) {
    this.chance = createChance(seed);
  }

  /** True in this share of all throws. */
  hits(share: number): boolean {
    return this.chance() < share;
  }

  between(least: number, most: number): number {
    return least + this.chance() * (most - least);
  }

  oneOf<Choice>(choices: readonly Choice[]): Choice {
    return choices[Math.floor(this.between(0, choices.length))];
  }
}

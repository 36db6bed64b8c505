/** What each part adds to its arm at each of its levels, and what the next level costs. */
import { type ComponentRow, componentcfg } from './componentcfg';
import { byId, levelRows, triples } from './rows';

export interface ComponentLevelRow {
  id: number;
  level: number;
  name: number;
  /** The level that the arm must have before the part rises from this one. */
  arms_level: number;
  /** All that the part does at this level, not a step: `rate` and `cooling` are taken off, the others added. */
  hurt: number;
  rate: number;
  clip_capacity: number;
  overheat: number;
  cooling: number;
  hp: number;
  hurt_type: number;
  firepower: number;
  /** The price of the next level; the last one has amounts of 0. */
  types: number[];
  ids: number[];
  counts: number[];
}

type Gain = Partial<Pick<ComponentLevelRow, keyof typeof nothing>>;

/** How a kind of part grows. */
interface Growth {
  top: number;
  /** Fire power for each level. */
  firepower: number;
  gain(level: number): Gain;
  price(level: number): [material: number, gold: number];
}

const nothing = { hurt: 0, rate: 0, clip_capacity: 0, overheat: 0, cooling: 0, hp: 0, hurt_type: 0 };

/** A hundred small steps. */
const steady = (gain: Growth['gain']): Growth => ({
  top: 100,
  firepower: 50,
  gain,
  price: (level) => [[15, 30, 50, 75, 105, 140, 180][level - 1] ?? 225 + 45 * (level - 8), 10000 * level],
});

/** A step with every level of the arm. */
const withArm = (gain: Growth['gain']): Growth => ({
  top: 10,
  firepower: 170,
  gain,
  price: (level) => [
    [70, 110, 180, 300, 520, 950, 1800, 3500, 7000][level - 1],
    [25, 50, 100, 150, 250, 350, 500, 650, 800][level - 1] * 1000,
  ],
});

const scope: Growth = {
  top: 5,
  firepower: 330,
  gain: (level) => ({ cooling: [1000, 4000, 6000, 8000, 9000][level - 1] }),
  price: (level) => [[250, 1250, 6000, 10130][level - 1], [50, 100, 400, 800][level - 1] * 1000],
};

/** Muzzle, scope, stock, grip and magazine; all four parts of armour grow alike. */
const ofGuns: Growth[] = [
  steady((level) => ({ hurt: 10 * level, hurt_type: 1 })),
  scope,
  withArm((level) => ({ overheat: 5 + 5 * level })),
  withArm((level) => ({ rate: 8 * level })),
  withArm((level) => ({ clip_capacity: 4 * level })),
];
const ofArmour = steady((level) => ({ hp: 10 * level }));

const armLevels = 10;

export const componentlevelcfg: Record<number, ComponentLevelRow> = byId(
  Object.values(componentcfg).flatMap(levels),
);

function levels({ id, type, name }: ComponentRow): ComponentLevelRow[] {
  const { top, firepower, gain, price } = ofGuns[type - 1] ?? ofArmour;
  const slot = Math.floor(id / 10000) - 10;
  const material = 200000 + ofGuns.length * (slot - 1) + (id % 10);
  return levelRows(id, top, (level) => {
    const [count, gold] = level < top ? price(level) : [0, 0];
    return {
      ...nothing,
      ...gain(level),
      name,
      arms_level: Math.ceil((level * armLevels) / top),
      firepower: firepower * level,
      ...triples(`2:${material}x${count} 1:3x${gold}`),
    };
  });
}

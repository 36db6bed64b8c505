/** The players whom the server invents, so that nobody is alone. */
import { armscfg } from '../../game/config/armscfg';
import { listed } from '../../game/config/rows';
import type { Arm } from './account';

/** What anybody may know of a player, whether he is invented or has an account. */
export interface Profile {
  id: number;
  name: string;
  /** 1 male, 2 female. */
  sex: number;
  region: number;
  level: number;
  /** His rank in the hegemony. */
  tier: number;
  /** The furthest stage of the campaign that he has cleared; 0 before the first. */
  stage: number;
  /** By id, as an account keeps them. */
  arms: Record<number, Arm>;
  isOnline: boolean;
}

export interface Person extends Profile {
  /** How long ago he was last seen. */
  daysAway: number;
  /** What the boards know of him: his best raid, stars of the campaign, rounds of the wheel, and so on. */
  scores: { raid: number; stars: number; merit: number; floor: number; wheel: number; training: number };
}

/** Nobody comes from Austria: its boards show what an empty board says. A dash: he is online. */
const lives = listed(`
Mira   2 44  24 31  1000406 -
Tomas  1 82  15 8   1000302 -
Aylin  2 166 38 64  1000603 -
Joao   1 26  9  3   1000201 -
Lin    2 1   52 104 1000802 -
Sofia  2 176 19 12  1000307 0
Viktor 1 49  67 158 1000909 3
Amara  2 130 12 5   1000205 20
Kenji  1 135 44 80  1000705 -
Elena  2 102 28 37  1000502 -
Omar   1 9   7  2   1000105 -
Freya  2 132 33 52  1000510 -
Mateo  1 122 21 19  1000401 -
Chloe  2 52  17 10  1000305 -
Dewi   2 190 5  1   1000103 -
Lars   1 43  58 131 1000810 1
Noor   2 6   11 4   1000203 2
Mai    2 1   30 45  1000506 5
Ruby   2 17  3  1   1000101 9
Sam    1 1   14 7   1000208 1
`);

/** Client channels for private talks are named by player ids from 10001 to 100000, these among them. */
const firstId = 20001;

export const people: readonly Person[] = lives.map(([name, ...facts], place) => {
  const [sex, region, level, tier, stage, away] = facts.map(Number);
  return {
    ...{ id: firstId + place, name, sex, region, level, tier, stage },
    arms: armsAt(level),
    isOnline: Number.isNaN(away),
    daysAway: away || 0,
    scores: {
      raid: level * 90 + place * 7,
      stars: level * 4 + (place % 3),
      merit: tier * 100 + place * 4,
      floor: Math.ceil(level / 5),
      wheel: 1 + Math.floor(level / 16),
      training: 1 + Math.floor(level / 8),
    },
  };
});

/** None for the id of an account. */
export function personOf(id: number): Person | undefined {
  return people[id - firstId];
}

/** Three guns and armour: better ones, and better kept, the longer he has played. */
function armsAt(playerLevel: number): Record<number, Arm> {
  const model = Math.min(3, Math.ceil(playerLevel / 25));
  const level = Math.min(10, Math.ceil(playerLevel / 10));
  return Object.fromEntries(
    [11000, 12000, 13000, 14000].map((slot) => {
      const components = Object.fromEntries(armscfg[slot + model].part.map((part) => [part, 1]));
      return [slot + model, { worn: true, level, components }];
    }),
  );
}

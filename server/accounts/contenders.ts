/** Everybody who can be on a rank board, with what he has to show: the invented players, and all who have a role. */
import { wheelAt } from '../../game/config/Longcfg';
import { sum } from '../../game/config/numbers';
import { Counter } from '../goods/goods';
import type { World } from '../world';
import { type Account, counterOf } from './account';
import { firePower, ownedArms, Slot, trainedLevel } from './loadout';
import { type Person, people } from './people';

export interface Contender {
  id: number;
  name: string;
  region: number;
  level: number;
  /** His best raid of a day. */
  raid: number;
  stars: number;
  merit: number;
  /** The floor of his next battle in the tower. */
  floor: number;
  /** His round on this week's lucky wheel; 0 when he has never spun it. */
  wheel: number;
  /** The levels of the first three trainings, and his fire power in the first four slots. */
  training: number[];
  arms: number[];
}

const trainings = [1, 2, 3];
const slots = [Slot.long, Slot.medium, Slot.short, Slot.armour];

/** As they stand now; but their raids are those of today, or with -1 of yesterday. */
export function contenders(world: World, raidDay = 0): Contender[] {
  const raids = world.common.boards.raids[world.clock.midnight(raidDay)] ?? {};
  const players = [...world.accounts.values()].filter(({ name }) => name);
  const wheel = wheelAt(world.clock.seconds())?.id ?? 0;
  return [
    ...players.map((account) => ofAccount(account, raids[account.id] ?? 0, wheel)),
    ...people.map(ofPerson),
  ];
}

function ofAccount(account: Account, raid: number, wheel: number): Contender {
  const { id, name, region } = account;
  return {
    ...{ id, name, region, raid },
    level: counterOf(account, Counter.level),
    stars: sum(Object.values(account.stages).map(({ normal, elite }) => normal.stars + 2 * elite.stars)),
    merit: counterOf(account, Counter.merit),
    floor: account.tower.floor,
    wheel: account.wheels[wheel]?.round ?? 0,
    training: trainings.map((type) => trainedLevel(account, type)),
    arms: fireBySlot(account),
  };
}

function ofPerson({ id, name, region, level, arms, scores }: Person): Contender {
  const { raid, stars, merit, floor, wheel } = scores;
  const training = trainings.map((type) => scores.training + ((id + type) % 2));
  return {
    id,
    name,
    region,
    level,
    raid,
    stars,
    merit,
    floor,
    wheel,
    training,
    arms: fireBySlot({ arms, held: {} }),
  };
}

/** All arms count, worn or not, as they do in the total that a client shows its player. */
function fireBySlot(owner: Pick<Account, 'arms' | 'held'>): number[] {
  const arms = ownedArms(owner);
  return slots.map((slot) => firePower(arms.filter((arm) => arm.slot === slot)));
}

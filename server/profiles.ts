/** Players by their id, whoever plays them. */
import { tierOf } from '../game/config/ranklevelcfg';
import { type Account, Counter, countOf, Kind } from './account';
import { type Profile, personOf } from './people';
import type { World } from './world';

/** None for an invented player. */
export function accountOf(world: World, id: number): Account | undefined {
  for (const account of world.accounts.values()) if (account.id === id) return account;
}

/** None for an id that nobody has, and for whoever hasn't made his role yet. */
export function profileOf(world: World, id: number): Profile | undefined {
  const account = accountOf(world, id);
  if (!account) return personOf(id);
  if (!account.name) return undefined;
  const { name, sex, region, arms, login } = account;
  const cleared = Object.entries(account.stages).filter(([, { normal }]) => normal.clears > 0);
  return {
    ...{ id, name, sex, region, arms },
    level: countOf(account, Kind.counter, Counter.level),
    tier: tierOf(countOf(account, Kind.counter, Counter.merit)).id,
    stage: Math.max(0, ...cleared.map(([stage]) => Number(stage))),
    isOnline: world.online.has(login),
  };
}

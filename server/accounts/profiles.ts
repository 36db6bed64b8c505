/** Players by their id, whoever plays them. */
import { tierOf } from '../../game/config/ranklevelcfg';
import { Counter } from '../goods/goods';
import type { World } from '../world';
import { type Account, counterOf } from './account';
import { type Profile, personOf } from './people';
import { furthestStage } from './stages';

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

  return {
    ...{ id, name, sex, region, arms },
    level: counterOf(account, Counter.level),
    tier: tierOf(counterOf(account, Counter.merit)).id,
    stage: furthestStage(account),
    isOnline: world.online.has(login),
  };
}

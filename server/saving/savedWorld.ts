/** What of a world lasts from one run to the next. Battles and parties don't. */
import type { Account } from '../accounts/account';
import { newAccount, presetOf } from '../accounts/newAccount';
import { type Clock, lastSecond } from '../clock';
import type { Common } from '../common';
import type { World } from '../world';

export interface SavedWorld {
  /** How far the world's clock is ahead of the real one, in seconds: so it goes on while the server stands. */
  clockAhead: number;
  accounts: Account[];
  common: Common;
}

export function savedFormOf({ clock, real, accounts, common }: World): SavedWorld {
  return {
    clockAhead: Math.round((clock.now() - real.now()) / 1000),
    accounts: [...accounts.values()],
    common,
  };
}

/** Null for a text that is no saved world. */
export function savedWorldIn(text: string): SavedWorld | null {
  try {
    const saved: SavedWorld = JSON.parse(text);
    const hasOwners = saved.accounts.every(({ login, id }) => typeof login === 'string' && id > 0);
    return hasOwners && Number.isFinite(saved.clockAhead) ? saved : null;
  } catch {
    return null;
  }
}

/** In seconds. None when the world's time has run out: its clock would stand still, and is better set anew. */
export function timeOf({ clockAhead }: SavedWorld, real: Clock): number | undefined {
  const time = real.now() / 1000 + clockAhead;
  return time < lastSecond ? time : undefined;
}

/**
 * A field that is newer than the save gets its start value. One within a part of an account, such as `circle`, is
 * missing: filling up the parts, too, would bring back what the player has spent.
 */
export function restore(world: World, { accounts, common }: SavedWorld): void {
  const begun = accounts.map(({ login }) => newAccount(world, login, presetOf(login)));
  for (const [place, account] of begun.entries()) Object.assign(account, accounts[place]);
  Object.assign(world.common, common);
}

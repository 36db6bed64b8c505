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

export function restore(world: World, { accounts, common }: SavedWorld): void {
  const begun = accounts.map(({ login }) => newAccount(world, login, presetOf(login)));
  for (const [place, account] of begun.entries()) Object.assign(account, filledUp(accounts[place], account));
  Object.assign(world.common, filledUp(common, world.common));
}

/** What was saved, with the start values of fields that are newer than the save, also within its parts. */
function filledUp<Saved>(saved: Saved, begun: unknown): Saved {
  if (!isPart(saved) || !isPart(begun)) return saved;
  const fields = Object.entries(saved).map(([name, value]) => [name, filledUp(value, begun[name])]);
  return { ...begun, ...Object.fromEntries(fields) };
}

/**
 * A part has names for its fields. Lists, and records by id, stay as they were saved: what is missing there has been
 * used up.
 */
function isPart(value: unknown): value is Record<string, unknown> {
  const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
  return isRecord && Object.keys(value).every((key) => Number.isNaN(Number(key)));
}

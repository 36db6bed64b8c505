import { type Account, Counter, countOf, energyCap, Kind } from './account';

/** The points of energy that have come back since the last time, up to the player's cap. */
export function regrow(account: Account, now: number, every: number): number {
  const missing = energyCap(account) - countOf(account, Kind.counter, Counter.energy);
  const grown = Math.floor((now - account.energyAt) / every);
  // With nothing missing, or after the clock was set back, the wait begins anew.
  if (missing <= 0 || grown < 0) account.energyAt = now;
  if (missing <= 0 || grown <= 0) return 0;
  account.energyAt += grown * every;
  return Math.min(grown, missing);
}

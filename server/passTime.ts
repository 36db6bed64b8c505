/** What time alone brings a player: new battles and draws every day, and energy. */
import { type Account, counterOf, energyCap, renewDay } from './accounts/account';
import { features } from './features';
import { Counter, energy } from './goods/goods';
import { Reason, trade } from './goods/trade';
import type { Player } from './player';

/** Brings what has come since the last time. */
export function passTime(player: Player): void {
  const { account, world } = player;
  const midnight = world.clock.midnight();
  if (account.day !== midnight) {
    renewDay(account, midnight);
    for (const feature of features) feature.day?.(player);
  }
  for (const feature of features) feature.second?.(player);
  const count = regrown(account, world.clock.seconds(), world.settings.energyEvery);
  if (count > 0) {
    trade(player, { gain: [energy(count)], reason: Reason.quiet });
  }
}

/** The points of energy that have come back, up to the player's cap. */
function regrown(account: Account, now: number, every: number): number {
  const missing = energyCap(account) - counterOf(account, Counter.energy);
  const grown = Math.floor((now - account.energyAt) / every);
  // With nothing missing, or after the clock was set back, the wait begins anew.
  if (missing <= 0 || grown < 0) account.energyAt = now;
  if (missing <= 0 || grown <= 0) return 0;
  account.energyAt += grown * every;
  return Math.min(grown, missing);
}

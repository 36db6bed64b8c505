import { wayTo } from '../framework/shell/MainGuidePage';
import { spaced } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';

const [notEnough, energy] = [1500043, 4];

/** What stops the player, and where he can buy more. */
export function tooTired(): string {
  return spaced(getStringByTag(notEnough), wayTo(getStringByTag(energy)));
}

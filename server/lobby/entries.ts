/** What a battle costs: one of the day's entries, or for raid and survival a ticket in its place. */
import { type GameParam, gameParam } from '../../game/config/GameParamscfg';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { type Account, countOf } from '../accounts/account';
import { isOpen } from '../features/schedule';
import { Counter, counted, type Goods, Kind } from '../goods/goods';
import { Reason, trade } from '../goods/trade';
import type { Player } from '../player';

export interface Admission {
  /** The first of these that the player has is taken. */
  prices: Goods[];
  keepsHours?: boolean;
}

const entry = (id: number) => counted(id, 1);
const ticket = (name: GameParam): Goods => ({ type: Kind.item, id: gameParam(name), count: 1 });

export const admissions = {
  raid: { prices: [entry(Counter.raids), ticket('raidTicket')] },
  survival: { prices: [entry(Counter.survivals), ticket('survivalTicket')] },
  hegemony: { prices: [entry(Counter.hegemonies)], keepsHours: true },
  boss: { prices: [entry(Counter.bosses)], keepsHours: true },
} satisfies Record<string, Admission>;

/** Why the player can't have this battle now, if he can't. */
export function refusalOf({ world, account }: Player, admission: Admission): ErrorCode | undefined {
  if (world.battles.of(account)) return ErrorCode.ERROR_BATTLEIN;
  if (admission.keepsHours && !isOpen(world)) return ErrorCode.ERROR_NOOPEN;
  if (!priceFor(account, admission)) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
}

/** Only when the battle begins, so that no wait that comes to nothing costs anything. */
export function charge(player: Player, admission: Admission): void {
  const price = priceFor(player.account, admission);
  if (price) trade(player, { pay: [price], reason: Reason.quiet });
}

function priceFor(account: Account, { prices }: Admission): Goods | undefined {
  return prices.find(({ type, id }) => countOf(account, type, id) > 0);
}

/** The month and the week card, each with a gift a day. */
import { day } from '../../game/config/numbers';
import { PrivilegeCardcfg } from '../../game/config/PrivilegeCardcfg';
import { amountsIn } from '../../game/config/rows';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_MONTH_CARD_GIFT_REQUEST,
  C2S_WEEK_CARD_GIFT_REQUEST,
  S2C_ROLE_CARD_INFO_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import type { Account } from '../accounts/account';
import { type Feature, on } from '../feature';
import { trade } from '../goods/trade';
import type { Player } from '../player';

/**
 * The same names index gifts below, so each kind of card that an account holds needs its entry
 * there.
 */
export type CardKind = keyof Account['cards'];

/**
 * The row of PrivilegeCardcfg that lists each card's daily gift.
 */
const gifts = { month: 1, week: 2 };

export const cards: Feature = {
  requests: [
    on(C2S_MONTH_CARD_GIFT_REQUEST, (player) => giveGift(player, 'month')),
    on(C2S_WEEK_CARD_GIFT_REQUEST, (player) => giveGift(player, 'week')),
  ],
  entry: sendCards,
};

function giveGift(player: Player, kind: CardKind): ErrorCode | undefined {
  const { clock } = player.world;
  const card = player.account.cards[kind];
  const now = clock.seconds();
  // A card that ends in this very second is over: with until at 5000, the last gift can be had at
  // 4999.
  if (card.until <= now) return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
  // What counts is the calendar day, not 24 hours: a gift taken at 23:59 doesn't stand in the way
  // of one at 00:01.
  if (card.gift >= clock.midnight()) return ErrorCode.ERROR_ISSAMEDAY;
  // Set before sendCards, which reports this time to the client.
  card.gift = now;
  const { types2, ids2, counts2 } = PrivilegeCardcfg[gifts[kind]];
  trade(player, { gain: amountsIn(types2, ids2, counts2) });
  sendCards(player);
}

/** A card that still runs runs on. */
export function addCard(player: Player, kind: CardKind, days: number): void {
  const card = player.account.cards[kind];
  // With 3 days left, 30 more make 33. A card that has lapsed starts from now, so the gap isn't
  // charged to the new days.
  card.until = Math.max(card.until, player.world.clock.seconds()) + days * day;
  sendCards(player);
}

function sendCards(player: Player): void {
  const { month, week } = player.account.cards;
  player.send(S2C_ROLE_CARD_INFO_RESPONSE, {
    monthcardtimeout: month.until,
    weekcardtimeout: week.until,
    monthcardgifttime: month.gift,
    weekcardgifttime: week.gift,
  });
}

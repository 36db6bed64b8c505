/** The store's four shops. */
import {
  S2C_SCORE_BOS_INFO_RESPONSE,
  S2C_SHOP_COMMON_BUY_RESPONSE,
  S2C_SHOP_MYSTERY_INFO_RESPONSE,
  S2C_SHOP_TIMER_BUY_RESPONSE,
  S2C_SHOP_TIMER_INFO_RESPONSE,
} from '../../game/proto/MessageShop_pb';
import type { Feature } from '../feature';
import type { Player } from '../player';
import { isWheelOpen } from './draws';

/** Tickets for the lucky wheel. */
const tickets = 260;
/** One of each sort of goods. */
const mystery = [1001, 1006, 1011, 1016, 1020, 1026, 1029, 1035, 1046];

export const shop: Feature = {
  entry(player) {
    const onSale = isWheelOpen(player) ? [{ tid: tickets }] : [];
    player.send(S2C_SHOP_COMMON_BUY_RESPONSE);
    player.send(S2C_SHOP_TIMER_INFO_RESPONSE, { list: onSale });
    sendBought(player);
  },
  day(player) {
    player.send(S2C_SHOP_COMMON_BUY_RESPONSE);
    sendBought(player);
  },
};

function sendBought(player: Player): void {
  player.send(S2C_SHOP_TIMER_BUY_RESPONSE);
  player.send(S2C_SHOP_MYSTERY_INFO_RESPONSE, { list: mystery.map((tid) => ({ tid })) });
  player.send(S2C_SCORE_BOS_INFO_RESPONSE);
}

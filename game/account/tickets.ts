/** What a login hands to the game, and who may use it. */
import { md5 } from 'js-md5';
import { isSwitchedOn } from '../hot/configuration';
import * as commonUtils from '../Manager/core/commonUtils';
import { callAndroid, callIos } from '../Manager/core/phone';
import { recordIn } from '../Manager/core/records';

export interface Ticket {
  account: string;
  /** The key to the account: never log or show it. */
  ticket: string;
}

/** What the phone knows of its player, who may have logged in there before the game began; else empty. */
export function getBingWebviewValue(): string {
  const method = 'getBingWebviewValue';
  return String(callAndroid(method) ?? callIos('RootViewController', method) ?? '');
}

/** From an address such as "x?account=A&ticket=T". Only the order counts, and nothing is decoded. */
export function ticketInAddress(address: string): Ticket | null {
  const [first, second = ''] = address.split('&');
  const account = first.split('?')[1]?.split('=')[1];
  const ticket = second.split('=')[1];
  return account === undefined || ticket === undefined ? null : { account, ticket };
}

export function ticketInRecord(text: string): Ticket | null {
  const { account, ticket } = recordIn(text) ?? {};
  return typeof account === 'string' && typeof ticket === 'string' ? { account, ticket } : null;
}

/** Testers' accounts have servers of their own: here they can be turned away. */
export function isTurnedAway(account: string): boolean {
  return isSwitchedOn('iswhite') && commonUtils.whitelistList(account);
}

/** How the server tells devices apart that come with a ticket. */
export function deviceOf({ account }: Ticket): string {
  return md5(account);
}

/** What a login hands to the game. */
import { platform } from '../../platform/platform';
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

/** The ticket with which the player has logged in on the phone. */
export function ticketOfPhone(): Ticket | null {
  const login = getBingWebviewValue();
  return platform.profile.serverSelect === 2 ? ticketInRecord(login) : ticketInAddress(login);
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

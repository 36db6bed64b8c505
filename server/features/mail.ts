/*
 * Keeps the mails of a player on his account and answers his requests to list them, to mark one as
 * read and to take what is attached. Other features put mail in through sendMail, which stores it,
 * notifies the client and sends the list. The times read and taken double as states: 0 means not
 * yet, and describe derives the client's flags from them.
 */
import { day } from '../../game/config/numbers';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import {
  C2S_EMAIL_GET_REQUEST,
  C2S_EMAIL_LIST_REQUEST,
  C2S_EMAIL_READ_REQUEST,
  S2C_EMAIL_ADD_NOTIFY_RESPONSE,
  S2C_EMAIL_LIST_RESPONSE,
} from '../../game/proto/MessageMail_pb';
import type { Mail } from '../accounts/account';
import { type Feature, on } from '../feature';
import type { Goods } from '../goods/goods';
import { trade } from '../goods/trade';
import type { Player } from '../player';

/** How long a mail can be answered for. */
const validSeconds = 30 * day;

export const mail: Feature = {
  requests: [
    on(C2S_EMAIL_LIST_REQUEST, sendList),

    on(C2S_EMAIL_READ_REQUEST, (player, { id }) => {
      const mail = find(player, id);
      // The first reading sets the time and later ones keep it. An unknown id is passed over
      // without an answer.
      if (mail) mail.read ||= player.world.clock.seconds();
    }),

    on(C2S_EMAIL_GET_REQUEST, (player, { id }) => {
      const now = player.world.clock.seconds();
      const mail = find(player, id);
      // A mail whose expiry equals the current second is already too old.
      if (!mail || mail.taken || mail.expires <= now) {
        player.refuse(ErrorCode.ERROR_MAIL_GET_FAIL);
        // A client may believe that it has been claimed.
        sendList(player);
        return;
      }
      // This mark is what refuses a second claim. A mail without goods gets it too, though nothing
      // is traded.
      mail.taken = now;
      if (mail.items.length > 0) trade(player, { gain: mail.items });
    }),
  ],
};

export function sendMail(player: Player, title: string, content: string, items: Goods[]): void {
  const { mails } = player.account;
  const sent = player.world.clock.seconds();
  // One above the highest id present: 1 and 4 give 5, and an empty box gives 1 thanks to the 0.
  const id = Math.max(0, ...mails.map((mail) => mail.id)) + 1;
  mails.push({ id, title, content, sent, expires: sent + validSeconds, read: 0, taken: 0, items });
  player.send(S2C_EMAIL_ADD_NOTIFY_RESPONSE);
  // A client doesn't ask for it, and its red dot goes by the list.
  sendList(player);
}

function sendList(player: Player): undefined {
  player.send(S2C_EMAIL_LIST_RESPONSE, { mails: player.account.mails.map(describe) });
}

function find(player: Player, id: number): Mail | undefined {
  return player.account.mails.find((mail) => mail.id === id);
}

function describe({ id, title, content, sent, expires, read, taken, items }: Mail) {
  return {
    id,
    title,
    content,
    sendtime: sent,
    isread: read ? 1 : 0,
    readtime: read,
    isget: taken ? 1 : 0,
    gettime: taken,
    expiretime: expires,
    items: items.map(({ type, id, count }) => ({ type, id, sum: count })),
  };
}

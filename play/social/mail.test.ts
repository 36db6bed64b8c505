/*
 * Follows a mail from its arrival to the claiming of its gifts, and the mailbox when it is empty,
 * late or renewed at an awkward moment. With the account test001 the local server holds a welcome
 * mail and answers by itself. Without an account the test sends the mail lists, and so decides
 * when a claim is confirmed. A mail counts as claimed once a list says so through isget, and
 * several tests check what is spoken before and after that.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_CURRENCY_INFO_RESPONSE, S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import {
  C2S_EMAIL_GET_REQUEST,
  S2C_EMAIL_LIST_RESPONSE,
  type USEREMAIL,
} from '../../game/proto/MessageMail_pb';
import { Counter, counted, energy } from '../../server/goods/goods';
import { hasHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

test('a mail is heard, copied and claimed', async () => {
  const player = await onPanel('message/MessagePanel', { account: 'test001' });
  await player.choose('Mail');
  // The mail is valid for just under 30 days, a length on which the test of a refused claim
  // relies.
  await player.hears(/^Welcome, \nTime left, 29 days and 23 hours/);
  await player.doubleTap();
  await player.focus('Good to have you here.');
  await player.slide('right');
  await player.hears('Gold 5000, \nZ3 blueprint 20, \nParts crate 1');
  await player.choose('Copy');
  await player.hears('Copied');
  // Title and text are copied as one piece, with the title in front.
  assert.match(player.ends.copied[0], /^Welcome Good to have you here/);
  await player.choose('Claim');
  await player.hears('Received Gold:5000,Z3 blueprint:20,Parts crate:1,');
  await player.choose('Confirm');
  await player.hears(/^Welcome, .*\nClaimed$/s);
});

test('what a mail has brought is heard out, though the list comes meanwhile', async () => {
  const player = await onPanel('message/MailListPanel');
  // Expiry is counted in seconds and this clock in milliseconds, so the value lies far ahead and
  // the mail can't run out during the test.
  const mail = { id: 1, title: 'Hello', expiretime: player.ends.clock.now() } as USEREMAIL;
  player.server.says(S2C_CURRENCY_INFO_RESPONSE);
  player.server.says(S2C_EMAIL_LIST_RESPONSE, { mails: [mail] });
  await player.choose('Hello', 'Claim');
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { list: [{ type: 1, tid: 3, count: 5 }] });
  await player.hears('Received Gold:5');
  // The list marks the mail as claimed while the gift is still being told. The row's new state
  // must not be spoken into that message.
  player.server.says(S2C_EMAIL_LIST_RESPONSE, { mails: [{ ...mail, isget: 1 }] });
  await player.wait(1);
  assert.ok(!hasHeard(player, /^Claimed$/));
});

test('a new mail has a cue, and a note where messages are', async () => {
  const player = await onPanel('message/MessagePanel', { account: 'test001' });
  await player.focus('Mail');
  assert.equal(player.server.run('mail test001 Hello there'), 'Done.');
  await player.hears('KQ_UI_Equipment');
  await player.doubleTap();
  await player.focus('Hello there');
  await player.slide('up');
  // The new mail was focused but not opened, so the note at the entrance is still there on the way
  // back.
  await player.focus('Mail,something new');
});

test('a claim that the server refuses says so, and the mail stays unclaimed', async () => {
  const player = await onPanel('message/MailListPanel', { account: 'test001' });
  await player.hears(/^Welcome/);
  await player.doubleTap();
  // Three million seconds are almost 35 days, more than the mail has left. The server now refuses
  // it, while the game still shows the mail it was sent before.
  player.server.run('clock +3000000');
  // The second try shows that a refusal frees the button again and is told anew.
  for (const _try of [1, 2]) {
    await player.choose('Claim');
    await player.hears(/mail's gifts could not be/);
  }
});

test('an empty mailbox says so and leads back', async () => {
  const player = await onPanel('message/MessagePanel', {
    account: 'test001',
    before: (server) => {
      // Removes the mails from the account's own array before the panel asks for them.
      server.account('test001')?.mails.splice(0);
    },
  });
  await player.choose('Mail');
  await player.hears('No mail');
  await player.hears(/^World chat/);
});

test('who waits for his mail hears so until it comes', async () => {
  const player = await onPanel('message/MailListPanel');
  await player.hears('Waiting for the server');
  // The notice has to be repeated for as long as no list has come.
  await player.hears('Waiting for the server');
  const mail = { title: 'Hello', expiretime: player.ends.clock.now() } as USEREMAIL;
  player.server.says(S2C_EMAIL_LIST_RESPONSE, { mails: [mail] });
  await player.hears('Hello');
  await player.wait(20);
  // After 20 more seconds the mail is still the last thing said, so the repeated notice has
  // stopped.
  assert.match(player.heard.at(-1)?.speech ?? '', /^Hello/);
});

test('what can be claimed comes first, what has expired is gone, and four gifts are told', async () => {
  const player = await onPanel('message/MailListPanel');
  // A day plus 1 hour, 1 minute and 1 second: the seconds that the test takes can't bring the time
  // left below '1 day'.
  const tomorrow = Math.floor(player.ends.clock.now() / 1000) + 86_400 + 3_661;
  const mail = (id: number, title: string, isget: number, expiretime = tomorrow) => {
    // Mail 4 has no gifts, the others have six each, of which the opened mail tells the first
    // four.
    const items = id === 4 ? [] : [1, 2, 3, 4, 5, 6].map((sum) => ({ type: 1, id: 3, sum }));
    const read = { sendtime: 0, isread: 0, readtime: 0, gettime: 0 };
    return { id, title, content: '2050007', isget, expiretime, items, ...read };
  };
  player.server.says(S2C_EMAIL_LIST_RESPONSE, {
    mails: [mail(1, 'A', 1), mail(2, 'B', 0), mail(3, 'C', 1), mail(4, '2060009', 0), mail(5, 'E', 0, 1)],
  });
  // Unclaimed mails 2 and 4 come before the claimed 1 and 3, each pair in the order sent. Mail 5
  // expired at second 1 and has no row.
  const rows = ['B', 'Mail', 'A', 'C'];
  for (const row of rows) {
    await player.hears(new RegExp(`^${row}, \nTime left, 1 day`));
    await player.slide('right');
  }
  await player.hears('Back');
  await player.choose('B,');
  await player.focus('Gold 1, \nGold 2, \nGold 3, \nGold 4');
  await player.slide('up');
  player.server.says(S2C_EMAIL_LIST_RESPONSE, { mails: [mail(4, 'Only words', 0)] });
  await player.hears('Only words');
  await player.doubleTap();
  // The mail's text is a tag too.
  await player.focus('No mail');
  await player.slide('right');
  await player.hears('Nothing is attached');
  await player.choose('Claim');
  // A second press while the claim is under way. It must neither send another request nor say
  // 'Claimed' before the server's list does.
  await player.doubleTap();
  await player.hears('Waiting for the server');
  assert.ok(player.heard.slice(-4).every(({ speech }) => speech !== 'Claimed'));
  player.server.says(S2C_EMAIL_LIST_RESPONSE, { mails: [mail(4, 'Only words', 1)] });
  await player.hears('Claimed');
  assert.deepEqual(player.server.asked(C2S_EMAIL_GET_REQUEST), [{ id: 4 }]);
});

test('a mail whose gift no dialog tells of is told to be claimed, and nothing waits', async () => {
  for (const gift of [energy(1), counted(Counter.raids, 2)]) {
    const player = await onPanel('message/MailListPanel', {
      account: 'test001',
      before(server) {
        // Replaces the gifts of the first mail, so that each round claims a single gift that opens
        // no dialog.
        Object.assign(server.account('test001')?.mails[0] ?? {}, { items: [gift] });
      },
    });
    await player.choose('Welcome');
    await player.choose('Claim');
    await player.hears('Claimed');
    await player.wait(10);
    // Ten seconds on, nothing has been said after 'Claimed', so no waiting notice was left
    // running.
    assert.equal(player.heard.at(-1)?.speech, 'Claimed');
  }
});

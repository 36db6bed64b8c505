/*
 * Plays the mailbox by ear on one account: a mail is read and claimed, a new one arrives, a claim
 * is refused, and the list is empty. Each test opens its own panel with onPanelOf and then
 * alternates gestures with awaited speech, which keeps the two in step.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { onPanelOf } from './onPanel';

test('a mail is heard, copied and claimed', async () => {
  const player = await onPanelOf('test001', 'message/MessagePanel');
  await player.hears('Mail');
  await player.doubleTap();
  await player.hears(/^Welcome, \nTime left, 30 days/);
  await player.doubleTap();
  await player.focus('Good to have you here.');
  await player.slide('right');
  await player.hears('Gold5000, \nZ3 blueprint20, \nParts crate1');
  await player.focus('Copy');
  await player.doubleTap();
  await player.hears('Copied');
  assert.match(player.ends.copied[0], /^Welcome Good to have you here\./);
  await player.focus('Claim');
  await player.doubleTap();
  await player.hears('Received Gold:5000,Z3 blueprint:20,Parts crate:1,');
  await player.focus('Confirm');
  await player.doubleTap();
  // The s flag lets .* run across line breaks, and $ makes Claimed the very last word of the
  // entry.
  await player.hears(/^Welcome, .*\nClaimed$/s);
});

test('a new mail has a cue, and a note where messages are', async () => {
  const player = await onPanelOf('test001', 'message/MessagePanel');
  await player.hears(/^Mail$/);
  assert.equal(player.server.run('mail test001 Hello there'), 'Done.');
  await player.hears('KQ_UI_Equipment');
  await player.doubleTap();
  await player.focus('Hello there');
  await player.slide('up');
  await player.hears(/^Mail,.*new message/);
});

test('a claim that the server refuses says so, and the mail stays unclaimed', async () => {
  const player = await onPanelOf('test001', 'message/MailListPanel');
  await player.hears(/^Welcome/);
  await player.doubleTap();
  // The clock moves only once the mail is open, so the panel still offers a claim that the server
  // now turns down.
  player.server.run('clock +3000000');
  // Asked twice, because a refusal must leave the mail as it was: the second try gets the same
  // answer.
  for (const _try of [1, 2]) {
    await player.focus('Claim');
    await player.doubleTap();
    await player.hears("The mail's gifts could not be collected.");
  }
});

test('an empty mailbox says so and leads back', async () => {
  const player = await onPanelOf('test001', 'message/MessagePanel', {
    before: (server) => {
      // Empties the list in place, before the panel reads it.
      server.account('test001')?.mails.splice(0);
    },
  });
  await player.hears('Mail');
  await player.doubleTap();
  await player.hears('No mail');
  await player.hears(/^Mail/);
});

/*
 * Follows players out of the game, by choice or by force: a lost connection, a server that
 * refuses, a login from elsewhere, a ban, or the back key. The server's commands cause the
 * trouble, and the player then answers by ear. Because listening moves on with each match, hearing
 * a menu or a notice a second time proves that the game has really come back to it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GlobalTTSManager } from '../../game/Manager/core/root';
import { timesHeard } from '../driver/transcript';
import { launch, play } from '../play';

test('a connection lost before there is a role leads through the login to the role', async () => {
  const player = await play({ account: 'test095' });
  await player.hears('Your new player');
  player.server.run('drop test095');
  // Bad news doesn't wait for what was being said.
  await player.hears('No connection. Double tap or press Enter to try again', 1);
  await player.doubleTap();
  await player.hears('Your new player', 10);
  assert.equal(timesHeard(player, 'music/K1_UI_slogan.mp3'), 2, 'one greeting for each login');
});

test('while the server is away, every try is told to be in vain; then the game goes on', async () => {
  const player = await play({ account: 'test001' });
  player.server.run('refuse on');
  player.server.run('drop test001');
  await player.hears('No connection. Double tap or press Enter to try again');
  // Two rounds show that a failed try offers the next one. An old notice can't pass for a new one,
  // since each `hears` starts behind the last match.
  for (let time = 0; time < 2; time += 1) {
    await player.doubleTap();
    await player.hears('Connecting');
    await player.hears('No connection. Double tap or press Enter to try again');
  }
  player.server.run('refuse off');
  await player.doubleTap();
  await player.hears('Lone Hero');
});

test('the question whether to leave comes over everything, and leads back there', async () => {
  const player = await launch({ account: 'test095', serving: { settings: { update: true } } });
  await player.hears('A new version is here');
  await player.backKey();
  await player.hears('Leave the game?');
  await player.key('Enter');
  // Leaves time for an Enter that had slipped through the question to restart the game.
  await player.wait(1);
  assert.equal(player.ends.restarts, 0, 'the update below was not confirmed');
  await player.slide('up');
  // The question is gone, so this time the same key reaches the update.
  await player.key('Enter');
  await player.hears('Updated');

  const second = await play({ account: 'test095' });
  await second.hears('Your new player');
  await second.backKey();
  await second.hears('Leave the game?');
  await second.choose('Cancel');
  await second.hears('Your new player');
  await second.backKey();
  await second.choose('Confirm');
  assert.ok(second.ends.left);

  const third = await play({ account: 'test001' });
  await third.focus('World boss');
  await third.backKey();
  await third.hears('Leave the game?');
  await third.slide('up');
  // `focus` moved listening on to World boss, so Lone Hero has to be spoken anew once the question
  // is closed.
  await third.hears('Lone Hero');
});

test('an account that plays elsewhere hears it, and may log in again or leave', async () => {
  for (const leaves of [false, true]) {
    const player = await play({ account: 'test001' });
    // The error goes out before the connection drops, so that the reason is known when the loss is
    // noticed.
    player.server.run('error test001 6');
    player.server.run('drop test001');
    await player.hears(/^Already logged in. This account is playing on another device.\nSlide up or press/);
    // Ten seconds later the notice must still be there to answer, in both rounds.
    await player.wait(10);
    if (leaves) {
      await player.choose('Confirm');
      assert.ok(player.ends.left);
    } else {
      await player.slide('up');
      await player.hears('Login page');
    }
  }
});

test('a ban says why and for how long, and again when the player wants to go back', async () => {
  const player = await play({ account: 'test001' });
  // 90000 seconds are 25 hours, which are spoken as 1 day.
  player.server.run('ban test001 90000 2200003');
  await player.hears(/banned. Reason, payment fraud. Time left, 1 day/);
  await player.slide('up');
  await player.hears('This account is banned');
  await player.choose('Leave the game?');
  assert.ok(player.ends.left);
  assert.equal(GlobalTTSManager.errorCode, 3);
});

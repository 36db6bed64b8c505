/*
 * Covers trainings, which run against the clock, and tracks, which are raised at once with
 * materials. The server's lists and times feed shared state, from which both the panels and
 * trainingBonuses read, so a panel has to be opened and told its lists before the bonuses are
 * compared. Time counts on between the server's messages, while a start or a finish is announced
 * only when the server confirms it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_HEARTBEAT_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import {
  C2S_TRAINING_BEGIN_REQUEST,
  S2C_TRAINING_LIST_RESPONSE,
  S2C_TRAINING_PROGRESS_INFO_RESPONSE,
} from '../../game/proto/MessageTraining_pb';
import { trainingBonuses } from '../../game/trainingBase/trainingBonuses';
import { hasHeard, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

const account = 'test001';

test('a training is started, counts down and is finished for diamonds; battles get its bonus', async () => {
  const player = await onPanel('trainingBase/TrainingListPanel', { account });
  await player.choose('Basic training');
  await player.hears('Your levels: strength 1, agility 1');
  await player.choose('Strength');
  // A level takes 100 points here: 50 are there and 50 are missing. The finished training brings
  // them, hence level 2 with 100 points further down.
  await player.hears('Level 1, 50 points. 50 more complete this level.');
  await player.focus(
    'Changing weapons takes 0.8 seconds, \n Next level: , \nChanging weapons takes 0.6 seconds',
  );
  await player.focus('takes 1 hour 30 minutes and costs 5 Energy');
  await player.choose('Start training');
  await player.hears('Training started');

  await player.slide('up');
  await player.hears(/^Strength/);
  await player.choose('Cooling');
  await player.focus('Trained cooling +0.96%');
  await player.choose('Start training');
  // Only one training runs at a time, whatever its kind, so cooling is refused while strength is
  // being trained.
  await player.hears('Another training is running');
  await player.slide('up');
  await player.hears(/^Cooling/);

  await player.choose('Strength');
  // One hour and 30 minutes are 5400 seconds. After 4700 and the wait of 7 some 690 are left,
  // which is 11 full minutes.
  player.server.run('clock +4700');
  await player.wait(7);
  await player.focus('Time left, 11 minutes');
  await player.choose('Finish now, \nCosts 4 Diamonds');
  await player.hears('Finish the training now for 4 Diamonds?');
  await player.choose('Confirm');
  await player.hears('Training finished');
  await player.hears('Level 2, 100 points');
  // Strength at level 2 gives 400 milliseconds for changing weapons, 200 for each level, which
  // fits the step from 0.8 to 0.6 seconds spoken above.
  assert.deepEqual(trainingBonuses(), { change: 400, reload: 200, lane: 200, speed: 8 });
});

test('a training of level 0, or of which the server says nothing, brings nothing', async () => {
  // Three cases in one list: level 0 gives 0, level 2 gives 400 for reloading, and the kinds left
  // out give 0 instead of an undefined value.
  const topic = [
    { type: 1, level: 0 },
    { type: 2, level: 2 },
  ];
  await onPanel('trainingBase/TrainingListPanel', {
    before: (server) => server.says(S2C_TRAINING_LIST_RESPONSE, { topic }),
  });
  assert.deepEqual(trainingBonuses(), { change: 0, reload: 400, lane: 0, speed: 0 });
});

test('a training ends by the clock alone, and is not called started before the server says so', async () => {
  const player = await onPanel('trainingBase/TrainingPanel', {
    data: { type: 2 },
    before(server) {
      // The server's time is in milliseconds and the end in seconds: 1000 against 1010 leaves ten
      // seconds. The wait of 11 runs past the end without a further message.
      server.says(S2C_HEARTBEAT_RESPONSE, { stime: 1000_000 });
      server.says(S2C_CURRENCY_INFO_RESPONSE, { energy: 9 });
      server.says(S2C_TRAINING_LIST_RESPONSE, { topic: [{ type: 3, value: 1500, level: 9 }] });
      server.says(S2C_TRAINING_PROGRESS_INFO_RESPONSE, { istraining: 1, type: 3, endtime: 1010 });
    },
  });
  await player.focus('Walking speed 52\nMilliseconds to change lanes 200');
  await player.focus('Less than a minute');
  await player.wait(11);
  await player.choose('Start training');
  await player.hears('Not enough energy');
  // Energy is checked before the level: with 9 the lack of it is told, and with 10 the full level
  // 9 comes to light.
  player.server.says(S2C_CURRENCY_INFO_RESPONSE, { energy: 10 });
  await player.doubleTap();
  await player.hears('Fully trained. Nothing is left');
  // The empty list takes the level away, so that a training can be asked for again.
  player.server.says(S2C_TRAINING_LIST_RESPONSE);
  for (const _press of [1, 2]) await player.doubleTap();
  await player.hears('Waiting for the server');
  // Two presses, but a single request, because the first is still waiting for its answer.
  assert.deepEqual(player.server.asked(C2S_TRAINING_BEGIN_REQUEST), [{ type: 3 }]);
  assert.ok(!hasHeard(player, 'Training started'));
});

test('a training that still runs when the server speaks again is not called finished', async () => {
  const running = { istraining: 1, type: 1, endtime: 2000 };
  const player = await onPanel('trainingBase/TrainingPanel', {
    data: { type: 0 },
    before(server) {
      server.says(S2C_HEARTBEAT_RESPONSE, { stime: 1000_000 });
      server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 4 });
      server.says(S2C_TRAINING_PROGRESS_INFO_RESPONSE, running);
    },
  });
  await player.choose('Finish now');
  await player.choose('Confirm');
  // After the player has confirmed, the server repeats that the training runs until 2000. A
  // message that arrives is not in itself a success.
  player.server.says(S2C_TRAINING_PROGRESS_INFO_RESPONSE, running);
  await player.hears('Level 0');
  assert.ok(!hasHeard(player, /Training finished/));
});

test('a track says once that it has risen, and only then', async () => {
  const player = await onPanel('trainingBase/TrainingBaseMain1Panel', { account });
  await player.choose('Endurance');
  await player.hears(/^Endurance,Now: Lone Hero Health 41\nTeam raid Health 0\n.*Team raid Health 82/s);
  await player.focus('Bravery medal:2, you have 5,Gold:500');
  await player.slide('right');
  // The numbers are the levels that are reached, and the last line of the test hears the 3.
  for (const _level of [2, 3]) {
    await player.doubleTap();
    await player.hears('Upgraded');
  }
  await player.doubleTap();
  await player.hears('Not enough materials');
  player.server.run(`give ${account} 1 3 10`);
  await player.hears('Received Gold:10');
  await player.choose('Confirm');
  // The gold has changed the player's means but not the level, so the count must stay at the two
  // real upgrades.
  assert.equal(timesHeard(player, 'Upgraded'), 2);
  await player.slide('up');
  await player.hears(/^Endurance, \n$/);
  await player.focus('Your levels: assault 1, endurance 3');
});

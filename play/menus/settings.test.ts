/*
 * Changes settings, name, gender and region, mostly by ear, and checks both what is said and where
 * the change ends up. Voice, music and switches are looked up in the player's storage or in their
 * effect on rate and gain; name, gender and region in the server's record or the requests sent to
 * it. Where a test hands over a Map as storage, it can set values beforehand, read them afterwards
 * or give the same Map to a second game, which then acts as a restart.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { itemDataModel } from '../../game/bag/itemDataModel';
import { C2S_RENAME_REQUEST } from '../../game/proto/MessageAccount_pb';
import { recordOf } from '../driver/backstage';
import { hasHeard, spoken } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

test('voice and music stay as the player has set them, also after a restart', async () => {
  const stored = new Map<string, string>();
  const player = await play({ account: 'test001', stored });
  const usual = await player.hears('Lone Hero');
  const music = player.heard.filter(({ sound }) => sound === 'KQ_BGM1_Loop').at(-1);
  await player.goTo('Player test001', 'Sound and screen', 'Speech speed', 'Ten down');
  const slower = await player.hears('Speed 40');
  // The rate is the speed divided by 100: 50 at first gives 0.5, and ten down gives 0.4.
  assert.deepEqual([usual.rate, slower.rate], [0.5, 0.4]);
  await player.goTo('Player test001', 'Sound and screen', 'Music volume', 'Ten down');
  await player.hears('20 percent');

  const again = await play({ account: 'test001', stored });
  const { rate } = await again.hears('Lone Hero');
  const played = again.heard.filter(({ sound }) => sound === 'KQ_BGM1_Loop').at(-1);
  assert.equal(rate, 0.4);
  // The fallbacks let a missing sound fail instead of pass: without the second loop 1 would have
  // to be less than the first gain, without the first a gain would have to be below 0.
  assert.ok((played?.gain ?? 1) < (music?.gain ?? 0));
});

test('each step is told, at the ends of the scale too; a faster voice says only the new speed', async () => {
  // Both values lie less than one step from their end: 85 goes to 95 and then to 100 instead of
  // 105, and 3 goes to 0 instead of below it.
  const stored = new Map([
    ['TTSSpeed', '85'],
    ['BGVolume', '3'],
  ]);
  const speech = await onPanel('people/PeopleAudioSettingsPanel', { data: 0, stored });
  await speech.focus('Ten up');
  // The mark is taken after the focus has read "Ten up" once, so only a repetition after the taps
  // would be found.
  const before = speech.heard.length;
  await speech.doubleTap();
  await speech.hears('Speed 95');
  await speech.doubleTap();
  await speech.hears('Speed 100');
  assert.ok(!hasHeard(speech, 'Ten up', before));
  const music = await onPanel('people/PeopleAudioSettingsPanel', { data: 2, stored });
  // Unlike the voice, the music setting does name the step again before it tells the new value.
  await music.choose('Ten down');
  await music.hears('Ten down');
  await music.hears(/^0 percent/);
  assert.equal(stored.get('BGVolume'), '0');
});

test('a new name is drawn, and costs a card or diamonds', async () => {
  const player = await onPanel('people/PeopleNamePanel', { account: 'test001' });
  await player.hears('Costs 1 Name card');
  // Confirmed before any name has been drawn, so this must be refused.
  await player.choose('Confirm');
  await player.hears('Try another one');
  // The first round pays with the card and finds the price changed to diamonds. The second tries
  // again at once, is refused and ends the test there.
  for (const outcome of ['New name:', 'You changed your name a short time ago']) {
    await player.choose('Random name');
    await player.doubleTap();
    // One word without a space, so "Random name" can't be taken for the drawn name, which is kept
    // for comparison with the server's record.
    const { speech: drawn } = await player.hears(/^[A-Z][a-z]+\S+$/);
    await player.choose('Confirm');
    await player.hears(outcome);
    if (outcome !== 'New name:') return;
    assert.equal(recordOf(player, 'test001').name, drawn);
    await player.hears('Gender');
    await player.choose('Name');
    await player.hears('Costs 200 Diamonds');
  }
});

test('a new name is only asked for when the player can pay it', async () => {
  for (const [diamonds, asked] of [
    [199, 0],
    [200, 1],
  ]) {
    const before = () => {
      // Without any items there is no name card to pay with, so the diamonds alone decide: 199 are
      // too few, 200 are just enough.
      itemDataModel.commonItemModel = [];
      itemDataModel.userDiamond = diamonds;
    };
    const player = await onPanel('people/PeopleNamePanel', { before });
    await player.choose('Random name');
    await player.choose('Confirm');
    if (!asked) await player.hears('Not enough diamonds');
    assert.equal(player.server.asked(C2S_RENAME_REQUEST).length, asked);
  }
});

test('sex and region are changed by the server, and the top bar knows it', async () => {
  const player = await play({ account: 'test001' });
  await player.goTo('Player test001', 'Gender', 'Female');
  await player.hears('Gender changed to Female');
  await player.hears(/^Gender$/);
  await player.choose('Region');
  await player.choose('Germany');
  await player.hears('Region changed');
  await player.explore('Region Germany');
  // The record keeps numbers: 2 after Female and 44 after Germany.
  assert.deepEqual([recordOf(player, 'test001').sex, recordOf(player, 'test001').region], [2, 44]);
});

test('a change that takes the server long is not silent', async () => {
  for (const panel of ['PeopleGenderPanel', 'PeopleRegionalPanel']) {
    const player = await onPanel(`people/${panel}`);
    await player.doubleTap();
    await player.hears('Waiting for the server');
  }
});

test('weapons change by themselves only for those with a month card; the way one faces is told to all', async () => {
  const player = await onPanel('people/PeopleOtherPanel', { account: 'test001' });
  await player.hears('Automatic weapon change, \non');
  await player.slide('right');
  await player.doubleTap();
  await player.hears('Switched off');
  await player.slide('left');
  await player.doubleTap();
  await player.hears('Monthly card');
  // The refused switch must leave its stored value at true, while the other, which needs no card,
  // is stored as false.
  assert.equal(player.ends.storage.get('AutoChangeGun'), 'true');
  assert.equal(player.ends.storage.get('WallCollisionPrompt'), 'false');

  const owner = await onPanel('people/PeopleOtherPanel', {
    account: 'test001',
    before: (server) => void server.run('card test001 month 3'),
  });
  // The focus stays on the first switch, so the second double tap turns it on again.
  for (const state of ['Switched off', 'Switched on']) {
    await owner.doubleTap();
    await owner.hears(state);
  }
});

test('the game changes between ear and sight, and back, and the voice keeps its speed', async () => {
  const stored = new Map([['TTSSpeed', '80']]);
  const player = await play({ account: 'test001', stored, start: 'page', screenReader: false });
  await player.press('By ear or by sight');
  await player.press('Playing by sight');
  await player.press('Confirm');
  const { rate } = await player.hears('Lone Hero');
  assert.equal(rate, 0.8);
  await player.goTo('By ear or by sight');
  await player.choose('Playing by ear');
  await player.hears('The game will no longer speak');
  await player.choose('Cancel');
  await player.hears('Playing by ear');
  // After Cancel the focus is back on the same item, so a double tap brings the question again.
  await player.doubleTap();
  await player.choose('Confirm');
  // Taken after the change to sight is confirmed; from here on not a word may be spoken.
  const before = player.heard.length;
  await player.press('Base');
  await player.press('Back');
  assert.deepEqual(spoken(player, before), []);
});

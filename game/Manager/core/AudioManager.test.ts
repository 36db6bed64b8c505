/*
 * Runs the sound manager and the message cues on a started core whose sound output only records
 * what begins and what is stopped. `start` builds that core, makes the manager forget earlier
 * posts and initialises it. The tests then post, stop or listen, and compare the record, the
 * callbacks or the engine calls. The manager is one shared instance, so its state can outlive a
 * test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BuildProfile } from '../../../platform/platform';
import { startCore } from '../../../play/core';
import { AudioManager } from './AudioManager';
import { messageAudioManager } from './messageAudioManager';

/** A phone with its sounds loaded, and a list of what plays: "+" begins, "-" is stopped. */
async function start(build: Partial<BuildProfile> = {}, stored = new Map<string, string>()) {
  const played: string[] = [];
  const core = await startCore(build, {
    stored,
    sound: {
      start({ event, object }) {
        played.push(`+${event} ${object}`);
        return { move: () => {}, stop: () => played.push(`-${event} ${object}`) };
      },
      suspend() {},
      resume() {},
    },
  });
  const audio = AudioManager.getInstance();
  audio.clearAllObj();
  audio.init('');
  return { ...core, audio, played };
}

test('an event is posted without its blanks, and stopped only on its own object', async () => {
  const { audio, played } = await start();
  audio.postEvent(' KQ_UI_ Deny ', 4);
  audio.postEvent('KQ_BGM1_Loop', 5);
  // Playing ids are kept under name and object, here "KQ_BGM1_Loop#5". Object 6 has no entry, so
  // this call returns before it reaches the engine and leaves no "-" in the list.
  audio.stopEvent('KQ_BGM1_Loop', 6);
  audio.stopEvent('KQ_BGM1_Loop', 5);
  assert.equal(audio.postEvent('', 4), 0);
  assert.equal(audio.postEvent('KQ_Nobody', 4), 0);
  assert.deepEqual(played, ['+KQ_UI_Deny 4', '+KQ_BGM1_Loop 5', '-KQ_BGM1_Loop 5']);
});

test('of two posts on one object it is the last that is stopped', async (t) => {
  const { audio, platform } = await start();
  const stop = t.mock.method(platform.audio, 'stop');
  // Both posts share one key, so the second id overwrites the first, and `stopEvent` can reach
  // only the second.
  const [, last] = [1, 2].map(() => audio.postEvent('KQ_BGM1_Loop', 5));
  audio.stopEvent('KQ_BGM1_Loop', 5);
  assert.deepEqual(
    stop.mock.calls.map((call) => call.arguments[0]),
    [last],
  );
});

test('a callback hears one end, also when there is nothing to play', async () => {
  const { audio, wait } = await start();
  const ends: string[] = [];
  const listen = (name: string) =>
    audio.postEventFun(name, 7, (...given) => ends.push(`${name}: ${given[4]}`));
  for (const name of ['KQ_UI_Deny', 'KQ_Nobody', '', 'KQ_UI_Global_Revive']) listen(name);
  // Even the empty name, which never reaches the engine, ends by the clock after 500 ms and not
  // inside the call.
  assert.deepEqual(ends, []);
  await wait(3);
  assert.deepEqual(ends, [
    'KQ_UI_Deny: EndOfEvent',
    'KQ_Nobody: EndOfEvent',
    ': EndOfEvent',
    'KQ_UI_Global_Revive: Revive',
    'KQ_UI_Global_Revive: EndOfEvent',
  ]);
});

test('a page has no engine, so a callback runs at once', async () => {
  const { audio, played } = await start({ system: 'windows', page: true });
  const ends: string[] = [];
  assert.equal(
    audio.postEventFun('KQ_UI_Deny', 4, (...given) => ends.push(given[4])),
    0,
  );
  // Despite its name this stops nothing: it plays the cue for a step that can't go further, which
  // without an engine adds nothing to the list.
  audio.stopSoundEffect();
  assert.deepEqual(ends, ['EndOfEvent']);
  assert.deepEqual(played, []);
});

test('music begins anew when it is asked for again', async () => {
  const { audio, played } = await start();
  // `clearAllObj` empties the playing ids but not the remembered tune. Should one be left, this
  // forgets it without a recorded stop.
  audio.stopUIGameBGM();
  audio.playUIGameBGM('700001');
  audio.playUIGameBGM('700001');
  audio.stopUIGameBGM();
  // The tune's name is already empty, so the second stop adds nothing: two plays give two begins
  // and two stops.
  audio.stopUIGameBGM();
  const music = ['+KQ_BGM1_Loop 5', '-KQ_BGM1_Loop 5'];
  assert.deepEqual(played, [...music, ...music]);
});

test('message cues overlap, and a lowered volume returns to what is stored by then', async () => {
  const stored = new Map([['EffectVolume', '80']]);
  const { platform, played } = await start({}, stored);
  const set: string[] = [];
  const { setParameter } = platform.audio;
  platform.audio.setParameter = (name, value, object) => {
    set.push(`${name} ${value} ${object}`);
    return setParameter(name, value, object);
  };
  messageAudioManager.playRefreshShopAudio();
  messageAudioManager.playFailAudio();
  messageAudioManager.changeVolume(1);
  // Stored between lowering and recovery, so a volume remembered from before would show up as 80
  // instead of 60.
  stored.set('EffectVolume', '60');
  messageAudioManager.recoverVolume();
  assert.deepEqual(played, ['+KQ_UI_Raffle_Renovate 200045', '+KQ_UI_Deny 200003']);
  assert.deepEqual(set, [
    'KQ_Volume_BGM_RTPC 1 0',
    'KQ_Volume_UI_RTPC 1 0',
    'KQ_Volume_UI_RTPC 60 0',
    'KQ_Volume_BGM_RTPC 30 0',
  ]);
});

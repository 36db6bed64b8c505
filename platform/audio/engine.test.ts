/*
 * Runs the audio engine on a fake clock and notes what it plays and reports. Each test gets a new
 * engine with the same small list of recipes; the fake output notes event, side and distance at a
 * start, the fake host notes ends and markers with their time. Reports come from timers, so the
 * tests move the clock before they read them, while a start is noted within the call that causes
 * it.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { SoundOutput } from '../ends';
import { createClock, type FakeClock } from '../headless/clock';
import type { AudioEngine, NativeHost } from '../types';
import { createAudioEngine } from './engine';
import { type Side, sideOf } from './placing';
import { createSoundList } from './soundList';

/**
 * `=` sets the length and `/` makes a loop: Revive ends after 2000 ms though its layer lasts 800.
 * Heart:Well has no layer, so it runs unheard.
 */
const recipes = `
Test_
  Shot     s500:300
  Step*    s200:80 =500
  Breath   S90:900 /900
  Revive   s300:800 =2000 Revive@1000
  Cue      t480:35 L
  Heart:Well   /1000
  Heart:Hurt   s60:90 /800
[words]
Step(\\d)  length*{1-0.2n}
[states]
Health  Test_Heart  Well=50 Hurt=0
Ground  Test_Step*  Grass Stone
[families]
*(Step|Breath)*  Volume  100  500
*                Volume  100
[stops]
Test_Stop  *  4
`;

let clock: FakeClock;
let heard: { event: string; side: Side; distance: number }[];
let reports: string[];
let audio: AudioEngine;

beforeEach(() => {
  clock = createClock(0);
  heard = [];
  reports = [];
  const host: Pick<NativeHost, 'reports'> = {
    reports: {
      HostAK_EndOfEvent: (id) => reports.push(`${id} ended at ${clock.now()}`),
      HostAK_Marker: (notice) => reports.push(`${notice} at ${clock.now()}`),
    },
  };
  const sound: SoundOutput = {
    // Reached only with a gain above 0.002 and at least one layer; a voice that is out of reach
    // leaves no trace in `heard`.
    start({ event, at, sound }) {
      heard.push({ event, side: sideOf(at, sound), distance: Math.hypot(...at) });
      return { move() {}, stop() {} };
    },
    suspend() {},
    resume() {},
  };
  audio = createAudioEngine({ clock, sound }, host, createSoundList(recipes));
  audio.init('');
});

/** Registered and placed on the ground; the listener stands at 0, 0 and looks up the map. */
function put(object: number, x: number, z: number): void {
  // Comes first, since the engine ignores a place for an object that isn't registered.
  audio.register(object, 'actor');
  audio.place(object, [x, 0, z]);
}

test('every sound with a callback ends once, in a later task, whatever happens to it', async () => {
  audio.post('Test_Shot', 1, 1);
  audio.post('Test_Revive', 1, 2);
  // No voice is made, yet the callback gets its end, 500 ms later.
  assert.equal(audio.post('Test_Unknown', 1, 3), 0);
  const stopped = audio.post('Test_Breath', 1, 4);
  audio.stop(stopped, 0);
  // The first stop has already forgotten the voice, so this one finds nothing and 4 is reported
  // once.
  audio.stop(stopped, 0);
  // 500 ms * (1 - 0.2 * 2) = 300 ms.
  audio.post('Test_Step2', 1, 5);
  audio.post('Test_Breath', 4, 6);
  assert.deepEqual(reports, []);
  await clock.move(2000);
  // Voices are cut before the stop event's own end is queued, so 6 is reported ahead of 7.
  audio.post('Test_Stop', 4, 7);
  await clock.move(2000);
  assert.deepEqual(reports, [
    '4 ended at 0',
    '1 ended at 300',
    '5 ended at 300',
    '3 ended at 500',
    'Test_Revive|2|Revive at 1000',
    '2 ended at 2000',
    '6 ended at 2000',
    '7 ended at 2000',
  ]);
});

test('a pause holds ends and markers', async () => {
  audio.post('Test_Revive', 1, 1);
  await clock.move(900);
  // The marker has 100 ms left and the end 1100; let go at 5900, they come at 6000 and 7000. The
  // shot posted meanwhile keeps its whole 300.
  audio.pauseAll();
  audio.post('Test_Shot', 1, 2);
  await clock.move(5000);
  assert.deepEqual(reports, []);
  audio.resumeAll();
  await clock.move(1100);
  assert.deepEqual(reports, ['Test_Revive|1|Revive at 6000', '2 ended at 6200', '1 ended at 7000']);
});

test('sounds come from where their objects stand, as the listener faces', async () => {
  put(1, -100, 0);
  audio.post('Test_Shot', 1);
  // Facing along x, the object at x = -100 is straight behind; the height in the direction is
  // dropped.
  audio.placeListener([0, 5, 0], [1, 0.5, 0], [0, 1, 0]);
  audio.post('Test_Shot', 1);
  put(2, 0, 100);
  audio.post('Test_Shot', 2);
  // Facing down z turns x round: object 1 is now seen at x = 100, to the right.
  audio.placeListener([0, 5, 0], [0, 0.5, -1], [0, 1, 0]);
  audio.post('Test_Shot', 2);
  audio.post('Test_Shot', 1);
  assert.deepEqual(
    heard.map(({ side }) => side),
    ['left', 'behind', 'left', 'behind', 'right'],
  );
});

test('an object that was never placed, or has gone, sounds at the listener', () => {
  audio.placeListener([5000, 0, 5000], [0, 0, 1], [0, 1, 0]);
  // Ignored without a registration; the cue is on the left only because `L` sets its ears.
  audio.place(4, [1, 0, 1]);
  audio.post('Test_Cue', 4);
  put(7, 0, 0);
  audio.unregister(7);
  // Posting makes a new object 7, which knows nothing of the old place.
  audio.post('Test_Step', 7);
  assert.deepEqual(
    heard.map(({ event, side, distance }) => [event, side, distance]),
    [
      ['Test_Cue', 'left', 0],
      ['Test_Step', 'here', 0],
    ],
  );
});

test('a loop that is posted again goes on; with its object it ends, a last cry does not', async () => {
  put(1, 0, 50);
  audio.post('Test_Breath', 1, 1);
  // Joins the running voice, which takes a new playing id and keeps both callbacks.
  audio.post('Test_Breath', 1, 2);
  audio.register(1, 'again');
  await clock.move(5000);
  assert.deepEqual(reports, []);
  assert.equal(heard.length, 1);
  audio.post('Test_Shot', 1, 3);
  // Cuts the loop at once; the shot runs out its 300 ms.
  audio.unregister(1);
  await clock.move(300);
  assert.deepEqual(reports, ['1 ended at 5000', '2 ended at 5000', '3 ended at 5300']);
});

test('what is out of reach is silent until the listener comes near', () => {
  put(1, 0, 900);
  audio.post('Test_Breath', 1);
  audio.post('Test_Shot', 1);
  assert.deepEqual(
    heard.map(({ event }) => event),
    ['Test_Shot'],
  );
  // Only marks a change; the first update starts the loop, the second finds nothing changed.
  audio.placeListener([0, 0, 600], [0, 0, 1], [0, 1, 0]);
  audio.update();
  audio.update();
  assert.deepEqual(heard[1], { event: 'Test_Breath', side: 'ahead', distance: 300 });
  assert.equal(heard.length, 2);
});

test('stop events silence their own object, and from the interface everything', async () => {
  audio.post('Test_Breath', 1, 1);
  audio.post('Test_Breath', 2, 2);
  audio.post('Test_Stop', 1);
  await clock.move(10);
  assert.deepEqual(reports, ['1 ended at 0']);
  // From object 4 the same event reaches the voices of all objects.
  audio.post('Test_Stop', 4);
  await clock.move(10);
  assert.deepEqual(reports, ['1 ended at 0', '2 ended at 10']);
});

test('a loop follows the states that it listens to; unknown states are refused', () => {
  audio.post('Test_Heart', 1);
  assert.equal(heard.length, 0);
  assert.equal(audio.setParameter('Health', 30, 1), 1);
  // Still Hurt, so the key is the same and the loop isn't started again.
  assert.equal(audio.setParameter('Health', 20, 1), 1);
  assert.equal(heard.length, 1);
  assert.equal(audio.setSwitch('Ground', 'Stone', 1), 1);
  assert.equal(audio.setSwitch('Ground', 'Water', 1), 0);
  assert.equal(audio.setParameter('Wind', 1, 1), 0);
});

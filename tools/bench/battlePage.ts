/** In a page: the real game with its drawing and its sound, in the fullest battle, and a stopwatch on all that it does. */
import { findPath } from '../../game/battle/field/autoMove/pathSearch';
import { startGame } from '../../game/game';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { drawingOf } from '../../game/pictures/drawing';
import { assemble } from '../../platform/assemble';
import { createClock } from '../../platform/browser/clock';
import { createEnds } from '../../platform/browser/ends';
import { run } from '../../platform/browser/run';
import { createSoundMaker } from '../../platform/browser/sound/soundMaker';
import { createSoundOutput } from '../../platform/browser/sound/soundOutput';
import type { Clock, Timer } from '../../platform/types';
import { contentWith } from '../../play/driver/content';
import { enterPanel } from '../../play/driver/enterPanel';
import { createFakeServer } from '../../play/driver/fakeServer';
import { modes } from '../../play/modes';
import { phone } from '../../start/builds';
import { batchMs, batchOf, type FullBattle, fields, mapOf, snapshotOf } from './fullBattle';
import { median } from './median';
import { type Mark, mark, withStopwatch } from './stopwatch';

/**
 * Does nothing until `shot` puts its own listener here. A listener left over from a finished shot
 * only resolves a settled promise again.
 */
let onShot = () => {};

/** What a task leaves for right after itself is counted with it. */
function timed<Given extends unknown[]>(work: (...given: Given) => void, end: Mark = 'stop') {
  // Marks the start before the work and the end in a microtask after it. Promise callbacks that
  // the work has queued by then run before the end mark and are counted; those that they queue in
  // turn are not.
  return (...given: Given) => {
    mark('start');
    work(...given);
    queueMicrotask(() => mark(end));
  };
}

const view = document.body.appendChild(document.createElement('div'));
view.className = 'view';
const realClock = createClock();
/**
 * The game gets this clock, so its timers are measured. The bench's own waits and the telling of
 * batches use `realClock` directly and stay out of the laps.
 */
const clock: Clock = {
  now: realClock.now,
  after: (ms, work) => realClock.after(ms, timed(work)),
  every: (ms, work) => realClock.every(ms, timed(work)),
};
const output = createSoundOutput(new AudioContext(), createSoundMaker('soundMaker.js'));
const start: typeof output.start = (sounding) => {
  // Matches events that begin with "KQ_Gun_" unless "TPP" follows at once. It is told before the
  // sound starts, so the measured delay leaves out the output's own work.
  if (/^KQ_Gun_(?!TPP)/.test(sounding.event)) onShot();
  return output.start(sounding);
};
const player = { build: 'bench', screenReader: true, login: 'test001', services: '', onVoice() {} };
/**
 * `start` comes after the spread and so replaces the output's own.
 */
const ends = await createEnds({ view, clock, sound: { ...output, start }, drawingOf, ...player });
// A browser that is watched keeps every line of the log.
console.debug = () => {};
const server = createFakeServer(realClock);
// Wraps only the handler for arriving messages; the other handlers pass through unmeasured.
ends.connect = (address, on) => server.connect(address, { ...on, received: timed(on.received) });
const machine = assemble(phone, ends, contentWith());
// A frame ends with "lap" where timers and messages end with "stop", and `lapsOf` adds up all
// until a lap. A timer of 1 ms, a message of 2 ms and a frame of 4 ms make one lap of 7 ms.
run({ ...machine, frame: timed(machine.frame, 'lap') }, view);
startGame();

const wait = (seconds: number) => new Promise<void>((done) => realClock.after(seconds * 1000, done));
const key = (kind: 'down' | 'up', code: string, keyCode: number) => machine.key(kind, { code, keyCode });
await enterPanel('', {}, wait);

/** Fights until `meanwhile` is done, and leaves. */
async function inBattle<Result>(battle: FullBattle, meanwhile: () => Promise<Result>): Promise<Result> {
  const [, Mapid, messages] = modes[battle.mode];
  server.says(messages.start, { Mapid, Playersize: 6 });
  // The snapshot answers the client's request to rejoin, so it must wait for that. The request is
  // looked for every 20 ms, and after about ten seconds of waiting the battle counts as failed.
  for (let waited = 0; server.asked(messages.rejoin).length === 0; waited += 0.02) {
    if (waited > 10) throw new Error('The battle has not begun');
    await wait(0.02);
  }
  server.says(messages.snapshot, snapshotOf(battle));
  let batch = 0;
  // The snapshot places the monsters as of batch 0, so the first batch told is 1 and their circles
  // go on from there.
  const telling: Timer = realClock.every(batchMs, () => {
    const sent = server.asked(messages.send);
    server.says(messages.batch, batchOf(battle, ++batch, sent));
  });
  // Lets about three batches arrive before anything is measured.
  await wait(0.3);
  const result = await meanwhile();
  // The batches stop before the scene changes, so none is told to a game that has left the battle.
  telling.cancel();
  SceneManager.getInstance().goLoadScene('GameStartScene');
  await wait(0.1);
  return result;
}

/** He walks in a circle and holds his fire. */
async function fight(seconds: number): Promise<void> {
  const keys = [
    ['KeyW', 87],
    ['KeyD', 68],
    ['Space', 32],
  ] as const;
  for (const [code, keyCode] of keys) key('down', code, keyCode);
  await wait(seconds);
  for (const [code, keyCode] of keys) key('up', code, keyCode);
}

/**
 * `battle.ts` calls these by name. `frames` and `pathSearch` leave their result as marks in the
 * trace, `shot` returns milliseconds, and `battles` only brings the page into a state.
 */
export const measure = {
  /** A lap for the script of each frame, with all that has happened since the one before. */
  frames: (battle: FullBattle) =>
    inBattle(battle, async () => {
      // The stopwatch is still off in these three seconds, so the beginning of the battle adds no
      // laps. The eight seconds after them give about 480 at 60 frames a second.
      await fight(3);
      await withStopwatch(() => fight(8));
    }),

  shot: (battle: FullBattle) =>
    inBattle(battle, async () => {
      const delays: number[] = [];
      while (delays.length < 5) {
        await wait(0.7);
        // Time by the wall clock, unlike the laps: waiting for the shot is part of what is
        // measured.
        const pressed = performance.now();
        await new Promise<void>((heard) => {
          // The listener must be in place before the key goes down, or a shot that sounds at once
          // would be missed and the promise would never settle.
          onShot = heard;
          key('down', 'Space', 32);
          key('up', 'Space', 32);
        });
        delays.push(performance.now() - pressed);
      }
      return median(delays);
    }),

  /** No way leads out of the map, so all of it is searched. */
  pathSearch: (battle: FullBattle) =>
    inBattle(battle, async () => {
      const { width, height } = mapOf(battle);
      const [[x, y]] = fields[battle.mode].homes;
      // The three searches run without a pause, so no frame or timer can put its marks between
      // theirs, and the trace holds just three laps.
      await withStopwatch(() => {
        for (let lap = 0; lap < 3; lap += 1) {
          mark('start');
          findPath({ x, y }, { x: -100, y: -100 }, { x: width, y: height });
          mark('lap');
        }
      });
    }),

  async battles(battle: FullBattle, count: number): Promise<void> {
    for (let fought = 0; fought < count; fought += 1) await inBattle(battle, () => fight(0.7));
    // Gives what the last battle set going time to end before the memory is read.
    await wait(3);
  },
};

// Must stay last: the bench takes this global as the sign that the page is ready.
Object.assign(globalThis, { measure });

/** In a page: the real game with its drawing and its sound, in the fullest battle, and a stopwatch on all that it does. */
import { findPath } from '../../game/battle/field/autoMove/pathSearch';
import { GamePVPBattleMap } from '../../game/battle/field/map/GamePVPBattleMap';
import { startGame } from '../../game/game';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { drawingOf } from '../../game/pictures/drawing';
import * as Raid from '../../game/proto/MessagePveGroup_pb';
import { assemble } from '../../platform/assemble';
import { createClock } from '../../platform/browser/clock';
import { createEnds } from '../../platform/browser/ends';
import { run } from '../../platform/browser/run';
import { createSoundMaker } from '../../platform/browser/soundMaker';
import { createSoundOutput } from '../../platform/browser/soundOutput';
import type { Clock, Timer } from '../../platform/types';
import { contentWith } from '../../play/driver/content';
import { enterPanel } from '../../play/driver/enterPanel';
import { createFakeServer } from '../../play/driver/fakeServer';
import { phone } from '../../start/builds';
import { batchMs, batchOf, Mapid, snapshotOf } from './fullBattle';
import { median } from './median';

/** Milliseconds of script since the last frame ended. */
let spent = 0;
let frames: number[] = [];
let onShot = () => {};

/** What a task leaves for right after itself is counted with it. */
function timed<Given extends unknown[]>(work: (...given: Given) => void, ended = () => {}) {
  return (...given: Given) => {
    const start = performance.now();
    work(...given);
    queueMicrotask(() => {
      spent += performance.now() - start;
      ended();
    });
  };
}

const view = document.body.appendChild(document.createElement('div'));
view.className = 'view';
const realClock = createClock();
const clock: Clock = {
  now: realClock.now,
  after: (ms, work) => realClock.after(ms, timed(work)),
  every: (ms, work) => realClock.every(ms, timed(work)),
};
const output = createSoundOutput(new AudioContext(), createSoundMaker('soundMaker.js'));
const start: typeof output.start = (sounding) => {
  if (/^KQ_Gun_(?!TPP)/.test(sounding.event)) onShot();
  return output.start(sounding);
};
const player = { build: 'bench', screenReader: true, login: 'test001', services: '', unheard() {} };
const ends = await createEnds({ view, clock, sound: { ...output, start }, drawingOf, ...player });
// A browser that is watched keeps every line of the log.
console.debug = () => {};
const server = createFakeServer(realClock);
ends.connect = (address, on) => server.connect(address, { ...on, received: timed(on.received) });
const machine = assemble(phone, ends, contentWith());
const frame = timed(machine.frame, () => {
  frames.push(spent);
  spent = 0;
});
run({ ...machine, frame }, view);
startGame();

const wait = (seconds: number) => new Promise<void>((done) => realClock.after(seconds * 1000, done));
const key = (kind: 'down' | 'up', code: string, keyCode: number) => machine.key(kind, { code, keyCode });
await enterPanel('', {}, wait);

/** Fights until `meanwhile` is done, and leaves. */
async function inBattle<Result>(monsters: number, meanwhile: () => Promise<Result>): Promise<Result> {
  server.says(Raid.S2C_PVE_GROUP_START_RESPONSE, { Mapid });
  for (let waited = 0; server.asked(Raid.C2S_PVE_GROUP_REJOIN_REQUEST).length === 0; waited += 0.02) {
    if (waited > 10) throw new Error('The battle has not begun');
    await wait(0.02);
  }
  server.says(Raid.S2C_PVE_GROUP_SNAPSHOT_RESPONSE, snapshotOf(monsters));
  let batch = 0;
  const telling: Timer = realClock.every(batchMs, () => {
    const sent = server.asked(Raid.C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST);
    server.says(Raid.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE, batchOf(monsters, ++batch, sent));
  });
  await wait(0.3);
  const result = await meanwhile();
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

export const measure = {
  /** The milliseconds of script of each frame, with all that has happened since the one before. */
  frames: (monsters: number) =>
    inBattle(monsters, async () => {
      await fight(3);
      frames = [];
      await fight(8);
      return [...frames];
    }),

  shot: () =>
    inBattle(60, async () => {
      const delays: number[] = [];
      while (delays.length < 5) {
        await wait(0.7);
        const pressed = performance.now();
        await new Promise<void>((heard) => {
          onShot = heard;
          key('down', 'Space', 32);
          key('up', 'Space', 32);
        });
        delays.push(performance.now() - pressed);
      }
      return median(delays);
    }),

  /** No way leads into a wall, so all of the largest map is searched. */
  pathSearch: () =>
    inBattle(60, async () => {
      const map = machine.platform.scenes.root?.find('Canvas')?.component(GamePVPBattleMap);
      map?.load(40001);
      await wait(0.1);
      const searches = [0, 1, 2].map(() => {
        const began = performance.now();
        findPath({ x: 110, y: 110 }, { x: 800, y: 2175 }, map?._curMapSize ?? { x: 0, y: 0 });
        return performance.now() - began;
      });
      return median(searches);
    }),

  async battles(count: number): Promise<void> {
    for (let fought = 0; fought < count; fought += 1) await inBattle(60, () => fight(0.7));
    await wait(3);
    frames = [];
  },
};

Object.assign(globalThis, { measure });

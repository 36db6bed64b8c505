/*
 * Drives `limitCrowd` with a fake output, a clock set by hand and room for two voices. The map
 * holds what plays and how far in it started, so each check sees the whole choice. Choosing waits
 * for a microtask, which `heard` lets pass before it reads.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Place } from '../types';
import { limitCrowd } from './crowd';
import type { Sound } from './sound';

test('only the loudest are played, and another comes in where it stands when there is room', async () => {
  const playing = new Map<string, number>();
  let now = 0;
  const output = limitCrowd(
    {
      start({ event, since = 0 }) {
        playing.set(event, since);
        return { move() {}, stop: () => void playing.delete(event) };
      },
      suspend() {},
      resume() {},
    },
    () => now,
    2,
  );
  const aside: Place = [50, 0, 0];
  const start = (event: string, gain: number, loop = true, at = aside) =>
    output.start({ event, key: event, object: 1, at, gain, sound: { loop, seconds: 1, level: 1 } as Sound });
  const heard = async () => {
    await Promise.resolve();
    return Object.fromEntries(playing);
  };

  const [frogs, , bell] = [start('frogs', 0.1), start('mill', 0.5), start('bell', 0.3)];
  start('heart', 0.01, true, [0, 0, 0]);
  assert.deepEqual(await heard(), { heart: 0, mill: 0, bell: 0 });
  now = 5;
  // 0.32 doesn't beat the playing bell's 0.3 * 1.25 = 0.375; 0.4 does.
  frogs.move({ at: aside, gain: 0.32 });
  assert.deepEqual(await heard(), { heart: 0, mill: 0, bell: 0 });
  frogs.move({ at: aside, gain: 0.4 });
  assert.deepEqual(await heard(), { heart: 0, mill: 0, frogs: 5 });
  // A shot counts double: 0.6 against the frogs' 0.4 * 1.25 = 0.5.
  start('shot', 0.3, false);
  assert.deepEqual(await heard(), { heart: 0, mill: 0, shot: 0 });
  now = 7;
  // The shot ended at 6, but only a change brings a new choice, so the silent bell is stopped.
  bell.stop(0);
  assert.equal((await heard()).frogs, 7, 'the shot is over');
});

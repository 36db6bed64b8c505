/*
 * Checks that `GestureZone` judges touches by when they happened and not by when they arrive. For
 * each case the game stands still for 0.4 s, one late frame follows, and only then do the finger's
 * doings come in, marked with their age.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../../platform/headless/testGame';
import type { TouchKind } from '../../platform/platform';
import { GestureZone } from './gestureZone';

test('a late frame turns no slide into a hold, no double tap into two taps, and no long press into nothing', async () => {
  const raised: string[] = [];
  class Zone extends GestureZone {
    override onLoad = () => this.takeTouches();
    override onSingleClick = () => void raised.push('tap');
    override onDoubleClick = () => void raised.push('double tap');
    override onSlideRight = () => void raised.push('slide');
    override onPressHoldStart = () => void raised.push('hold');
  }
  const main = { name: 'main', width: 1450, height: 700, components: { Zone: {} } };
  const game = await startTestGame({ scenes: { main }, components: { Zone } });
  /** What the finger does, and how many seconds into the game's pause of 0.4 s. */
  const cases: [hooks: string, ...doings: [seconds: number, kind: TouchKind, x: number][]][] = [
    ['slide', [0.05, 'move', 60], [0.1, 'end', 120]],
    ['double tap', [0.02, 'end', 0], [0.1, 'start', 0], [0.15, 'end', 0]],
    ['tap', [0.35, 'end', 0]],
    ['hold'],
  ];
  for (const [hooks, ...doings] of cases) {
    game.touch('start', 1, { x: 0, y: 0 });
    await game.pass(0.05);
    await game.ends.clock.move(400);
    // The zone sees the whole pause as one long frame, before it knows what the finger did
    // meanwhile.
    game.frame();
    await game.pass(0.08);
    // The pause and the 0.08 s after it make 480 ms, so a move 0.05 s into the pause is 430 ms
    // old.
    for (const [seconds, kind, x] of doings) game.touch(kind, 1, { x, y: 0 }, 'finger', 480 - seconds * 1000);
    await game.pass(0.5);
    game.touch('end', 1, { x: 0, y: 0 });
    // `splice` also empties the notes for the next case.
    assert.deepEqual(raised.splice(0), [hooks]);
  }
});

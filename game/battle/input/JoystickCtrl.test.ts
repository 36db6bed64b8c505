/*
 * Checks first how a point becomes an angle, then drives a stick in a headless game with one or
 * more fingers. The listener's calls are gathered in one list, where a number is a new direction
 * and null is rest, so the order of the entries shows who steered and when. Finger 1 is the thumb;
 * the others stand for a palm or the second thumb.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../../../platform/headless/testGame';
import type { Node, Point, TouchKind } from '../../../platform/platform';
import { JoystickCtrl, TouchType } from './JoystickCtrl';
import { DirectionType, stickAngle } from './stickAngle';

test('a place gives whole degrees, snapped where there are fewer directions', () => {
  const pointing = (degrees: number) => ({ x: Math.cos(degrees / 57.2958), y: Math.sin(degrees / 57.2958) });
  // Half degrees show which way the rounding goes: 30.5 gives 30, but 315.5, which is 44.5 below
  // the axis, gives 316, and a point just below the axis gives 360. With eight directions, 30.5
  // still counts as 0, though equal slices would end at 22.5.
  const cases: [Point, all: number, eight: number, four: number][] = [
    [{ x: 100, y: 1 }, 0, 0, 0],
    [{ x: 100, y: -1 }, 360, 0, 0],
    [{ x: 0, y: 50 }, 90, 90, 90],
    [{ x: -50, y: 0 }, 180, 180, 180],
    [{ x: 0, y: -50 }, 270, 270, 270],
    [pointing(30.5), 30, 0, 0],
    [pointing(31.5), 31, 45, 0],
    [pointing(112.5), 112, 90, 90],
    [pointing(113.5), 113, 135, 90],
    [pointing(315.5), 316, 315, 0],
  ];
  const { ALL, EIGHT, FOUR } = DirectionType;
  for (const [point, ...angles] of cases) {
    assert.deepEqual(
      [ALL, EIGHT, FOUR].map((directions) => stickAngle(point, directions)),
      angles,
    );
  }
});

async function stickOf(touchType: JoystickCtrl['touchType']) {
  const fields = { JoystickCtrl: { radius: 40, touchType } };
  const data = {
    name: 'stick',
    width: 100,
    height: 100,
    components: fields,
    children: [{ name: 'joystickBar' }],
  };
  const game = await startTestGame({
    scenes: { main: { name: 'main', width: 1450, height: 700, children: [data] } },
    components: { JoystickCtrl },
  });
  const node = game.root.find('stick') as Node;
  const told: (number | null)[] = [];
  node.component(JoystickCtrl)?.addJoyStickTouchChangeListener((angle) => told.push(angle));
  const finger = (kind: TouchKind, x: number, y: number, id = 1) => game.touch(kind, id, { x, y });
  return { node, knob: node.children[0], told, finger };
}

test('the middle is rest, and the knob stays within its ring', async () => {
  const { knob, told, finger } = await stickOf(TouchType.DEFAULT);
  finger('start', 15, 0);
  finger('move', 30, 0);
  finger('move', 10, 0);
  finger('move', 0, -50);
  // The finger is 50 away and the ring 40, so the knob stops at the ring in the finger's
  // direction.
  assert.deepEqual([knob.x, knob.y], [0, -40]);
  finger('cancel', 0, -50);
  finger('start', 0, 30);
  // Going from 30 back to 10 is rest, which gives the first null; the cancelled touch gives the
  // second.
  assert.deepEqual(told, [0, null, 270, null, 90]);
});

test('a joystick that follows jumps under the finger, and back when it leaves', async () => {
  const { node, told, finger } = await stickOf(TouchType.FOLLOW);
  finger('start', 330, 30);
  finger('move', 300, 30);
  // The centre is now at 330, 30, so a finger at 300 pulls 30 to the left, which is 180.
  assert.deepEqual([told, node.x, node.y], [[180], 330, 30]);
  finger('end', 300, 30);
  assert.deepEqual([told, node.x, node.y], [[180, null], 0, 0]);
});

test('a palm that slips beside the thumb neither steers nor stops it, nor walks on when it rests or has left', async () => {
  const { told, finger } = await stickOf(TouchType.FOLLOW);
  const [early, late] = [2, 3];
  finger('start', -200, -100, early);
  finger('start', 0, 0);
  finger('move', 0, 50);
  finger('start', 200, -100, late);
  for (const slip of [10, 40]) {
    finger('move', 200 + slip, -100, late);
    finger('move', -200 - slip, -100, early);
  }
  finger('end', 240, -100, late);
  finger('move', 0, 5);
  finger('move', -239, -100, early);
  finger('move', 50, 0);
  finger('end', 50, 0);
  finger('move', -240, -100, early);
  // The thumb goes up for 90, back to the middle for null, right for 0, and leaves for null. The
  // palm's slips of up to 40 add nothing.
  assert.deepEqual(told, [90, null, 0, null]);
});

test('a palm that has slipped before the thumb came down leaves the stick to it', async () => {
  const { told, finger } = await stickOf(TouchType.FOLLOW);
  finger('start', -200, -100, 2);
  finger('move', -230, -100, 2);
  finger('start', 0, 0);
  for (const y of [10, 50]) finger('move', 0, y);
  assert.deepEqual(told, [180, 90]);
});

test('a thumb that walks or rests can walk on when the other one has brushed its side', async () => {
  // Pushed by 10 the thumb rests; pushed by 50 it walks.
  for (const [push, later] of [
    [10, 70],
    [50, 50],
  ]) {
    const { told, finger } = await stickOf(TouchType.FOLLOW);
    finger('start', 0, 0);
    finger('move', 0, push);
    finger('start', 200, 0, 2);
    // A slide of 150, unlike a small slip, takes the stick from the thumb until that finger
    // leaves.
    finger('move', 350, 0, 2);
    finger('move', 1, push);
    finger('end', 350, 0, 2);
    finger('move', 0, later);
    // A walking thumb has told 90 before, hence the last three.
    assert.deepEqual(told.slice(-3), [0, null, 90], `pushed by ${push}`);
  }
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../../../platform/headless/testGame';
import type { Node, Point, TouchKind } from '../../../platform/platform';
import { JoystickCtrl, TouchType } from './JoystickCtrl';
import { DirectionType, stickAngle } from './stickAngle';

test('a place gives whole degrees, snapped where there are fewer directions', () => {
  const pointing = (degrees: number) => ({ x: Math.cos(degrees / 57.2958), y: Math.sin(degrees / 57.2958) });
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
  assert.deepEqual([knob.x, knob.y], [0, -40]);
  finger('cancel', 0, -50);
  finger('start', 0, 30);
  assert.deepEqual(told, [0, null, 270, null, 90]);
});

test('a joystick that follows jumps under the finger, and back when it leaves', async () => {
  const { node, told, finger } = await stickOf(TouchType.FOLLOW);
  finger('start', 330, 30);
  finger('move', 300, 30);
  assert.deepEqual([told, node.x, node.y], [[180], 330, 30]);
  finger('end', 300, 30);
  assert.deepEqual([told, node.x, node.y], [[180, null], 0, 0]);
});

test('a palm that slips beside the thumb neither steers nor stops it, nor walks on when it rests or has left', async () => {
  const { told, finger } = await stickOf(TouchType.FOLLOW);
  const [early, late] = [2, 3];
  finger('start', -200, -100, early);
  finger('start', 0, 0);
  finger('move', -230, -100, early);
  told.length = 0;
  finger('move', 0, 50);
  finger('start', 200, -100, late);
  finger('move', 240, -100, late);
  finger('end', 240, -100, late);
  finger('move', -231, -100, early);
  finger('move', 0, 5);
  finger('move', -230, -100, early);
  finger('move', 50, 0);
  finger('end', 50, 0);
  finger('move', -231, -100, early);
  finger('end', -231, -100, early);
  assert.deepEqual(told.splice(0), [90, null, 0, null, null]);

  finger('start', 0, 0);
  finger('move', 0, 30);
  assert.deepEqual(told.splice(0), [90], 'the next touch steers');

  const mouse = 4;
  finger('start', 200, 0, mouse);
  finger('move', 300, 0, mouse);
  finger('move', 0, 30);
  finger('end', 300, 0, mouse);
  finger('move', 0, 30);
  assert.deepEqual(told, [0, null, 90], 'a key that is held walks on after a drag of the mouse');
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GestureZone } from '../../game/framework/gestureZone';
import { touch } from '../../game/framework/touch';
import { Component, type NodeData, type Touch } from '../../platform/platform';
import { onPanel } from '../onPanel';

const done: string[] = [];

class Thumbs extends touch {}

/** The joystick lies in the left zone, which sees that finger too. */
let heeded = 'RightWarActionPanel';

class Zone extends GestureZone {
  override onLoad() {
    this.takeTouches();
  }
  private note(what: string) {
    if (this.node.name === heeded) done.push(what);
  }
  override onSlideUp() {
    this.note('reload');
  }
  override onPressHoldStart() {
    this.note('fire');
  }
  override onPressHoldEnd() {
    this.note('cease');
  }
  override onDoublePressHoldStart() {
    this.note('aim');
  }
  override onGesture(name: string) {
    this.note(name);
  }
}

class Stick extends Component {
  override onLoad() {
    this.node.touch.on('move', this, ({ at }: Touch) => {
      const { x, y } = this.node.toLocal(at);
      done.push(`walk ${Math.round((Math.atan2(y, x) * 180) / Math.PI)}`);
    });
    this.node.touch.on('end', this, () => done.push('stand'));
  }
}

const zone = (name: string, x: number, children: NodeData[] = []): NodeData => ({
  name,
  x,
  width: 700,
  height: 700,
  components: { Zone: {} },
  children,
});
const stick = { name: 'Joystick', y: -200, width: 200, height: 200, components: { Stick: {} } };
const battle = () => ({
  name: 'Thumbs',
  children: [zone('LeftWarActionPanel', -360, [stick]), zone('RightWarActionPanel', 360)],
});

test("the driver's two hands play at the same time", async () => {
  const player = await onPanel('test/Thumbs', {
    screenReader: false,
    content: { components: { Thumbs, Zone, Stick }, prefabs: { 'ui/test/Thumbs': battle } },
  });
  const { ends, leftZone, rightZone } = player;
  const start = ends.clock.now();
  await Promise.all([player.walk(120, 1), rightZone.slide('up').then(() => rightZone.hold(0.5))]);
  assert.deepEqual(done.splice(0), ['walk 120', 'reload', 'fire', 'cease', 'stand']);
  assert.equal(ends.clock.now() - start, 1000);

  heeded = 'LeftWarActionPanel';
  await leftZone.stroke('left', 'right');
  await leftZone.doubleHold(0.5);
  assert.deepEqual(done, ['onGestureLeftRight', 'aim']);
});

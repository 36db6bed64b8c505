/*
 * Plays a bare battle scene of two touch zones and a stick, and checks that the driver can walk
 * with one finger while another makes gestures. Whatever is recognised goes into one shared list,
 * and the name of the heeded zone decides who may write there. The first half heeds the right zone
 * and the stick, the second the left zone alone, and the list is emptied in between.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GestureZone } from '../../game/framework/gestureZone';
import { Component, type NodeData, type Touch } from '../../platform/platform';
import { onPanel } from '../onPanel';

const done: string[] = [];

/** The left zone feels the finger that walks, too. */
let heeded = 'right';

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
    const note = (what: string) => heeded === 'right' && done.push(what);
    this.node.touch.on('move', this, ({ at, startedAt }: Touch) => {
      // The angle is taken from where the finger went down, counted from the right towards the
      // top: a move by -60, 104 gives 120 degrees.
      const degrees = (Math.atan2(at.y - startedAt.y, at.x - startedAt.x) * 180) / Math.PI;
      note(`walk ${Math.round(degrees)}`);
    });
    this.node.touch.on('end', this, () => note('stand'));
  }
}

const zone = (rest: 'left' | 'right', x: number, more = {}): NodeData => ({
  name: rest,
  rest,
  x,
  width: 700,
  height: 700,
  components: { Zone: {}, ...more },
});
/**
 * Zones of 700 around -360 and 360 reach from -710 to -10 and from 10 to 710, so they never
 * overlap and both fit into the width of 1450.
 */
const battle = () => ({
  name: 'battle',
  width: 1450,
  height: 700,
  children: [zone('left', -360, { Stick: {} }), zone('right', 360)],
});

test("the driver's two hands play at the same time", async () => {
  const content = { components: { Zone, Stick }, scenes: { GameGDBattleScene: battle } };
  const player = await onPanel('', { scene: 'GameGDBattleScene', content });
  const { ends, leftZone, rightZone } = player;
  const start = ends.clock.now();
  // The slide and the hold end within the second of walking. So "cease" comes before "stand", and
  // the clock moves by 1000 milliseconds, not by the sum of both hands.
  await Promise.all([player.walk(120, 1), rightZone.slide('up').then(() => rightZone.hold(0.5))]);
  assert.deepEqual(done.splice(0), ['walk 120', 'reload', 'fire', 'cease', 'stand']);
  assert.equal(ends.clock.now() - start, 1000);

  heeded = 'left';
  await leftZone.stroke('left', 'right');
  await leftZone.doubleHold(0.5);
  assert.deepEqual(done, ['onGestureLeftRight', 'aim']);
});

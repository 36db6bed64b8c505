/*
 * Drives one node through timed steps and named clips on a game whose clock the tests move
 * themselves, and compares its place, angle and looks at chosen moments. Time passes either
 * through pass, which runs frames, or by moving the clock and asking for a single frame. The
 * actor's default clip waits, so nothing moves before a test asks for it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NodeData } from '../assets/content';
import { startTestGame, type TestGame } from '../headless/testGame';
import type { Action, Node } from '../types';
import { Animation } from '../widgets';

async function actor(): Promise<{ game: TestGame; node: Node; pass(seconds: number): Promise<void> }> {
  const clips = { walk: { seconds: 0.5, waits: true }, hit: { seconds: 0.2 } };
  const game = await startTestGame({
    scenes: { main: { name: 'main', children: [{ name: 'actor', clips }] } },
  });
  return { game, node: game.root.find('actor') as Node, pass: game.pass };
}

test('steps end exactly where they lead, however they get there', async () => {
  // At half time an easeOut of 1.5 gives 0.5 ** (1 / 1.5), about 0.63, hence 63 of 100. From 350
  // to 10 the shorter way is +20, so the angle passes 360 and then lands on 10 as written; from
  // -170 to 170 it is -20. turnBy is not wrapped: 90 + 180 stays 270.
  const cases: [string, Partial<Node>, Action, { half: Partial<Node>; end: Partial<Node> }][] = [
    ['even', { x: 10 }, { seconds: 1, to: { x: 20, y: 4 } }, { half: { x: 15, y: 2 }, end: { x: 20, y: 4 } }],
    ['by', { x: 10 }, { seconds: 1, by: { x: 1, y: 0 } }, { half: { x: 10.5 }, end: { x: 11 } }],
    ['eased', {}, { seconds: 1, by: { x: 100, y: 0 }, easeOut: 1.5 }, { half: { x: 63 }, end: { x: 100 } }],
    ['over north', { angle: 350 }, { seconds: 1, turnTo: 10 }, { half: { angle: 360 }, end: { angle: 10 } }],
    ['back', { angle: -170 }, { seconds: 1, turnTo: 170 }, { half: { angle: -180 }, end: { angle: 170 } }],
    ['about', { angle: 90 }, { seconds: 1, turnBy: 180 }, { half: { angle: 180 }, end: { angle: 270 } }],
  ];
  for (const [what, from, action, { half, end }] of cases) {
    const { node, pass } = await actor();
    Object.assign(node, from);
    node.run(action);
    await pass(0.5);
    for (const [key, value] of Object.entries(half)) {
      assert.ok(Math.abs(Number(node[key as keyof Node]) - Number(value)) < 0.1, `${what}: half of ${key}`);
    }
    await pass(0.5);
    for (const [key, value] of Object.entries(end)) assert.equal(node[key as keyof Node], value, what);
  }
});

test('legs follow each other without losing time, and a handle stops its own run alone', async () => {
  const { node, pass } = await actor();
  let legs = 0;
  // A leg lasts one and a half frames, so many end between two frames. Half a second holds 20 of
  // them because the next leg counts from the end of the last, not from the frame.
  const leg: Action = { seconds: 0.025, by: { x: 1, y: 0 }, done: () => (legs += 1) };
  const walk = node.run(...Array<Action>(80).fill(leg));
  const turn = node.run({ seconds: 1, turnBy: 90 });
  await pass(0.5);
  assert.equal(legs, 20);
  turn.cancel();
  await pass(0.5);
  assert.equal(node.angle, 45);
  assert.equal(legs, 40);
  node.stopActions();
  walk.cancel();
  await pass(0.5);
  assert.equal(legs, 40);
});

test('a step that begins before its time stays where it begins', async () => {
  const { game, node } = await actor();
  node.run({ seconds: 0.1, to: { x: 5, y: 0 } }, { seconds: 0.1, to: { x: 9, y: 0 }, easeOut: 1.5 });
  // At 99 of 100 milliseconds the first step counts as reached, and the second begins 1
  // millisecond ahead. Its share is held at 0; a negative one raised to 1 / 1.5 would give NaN.
  await game.ends.clock.move(99);
  game.frame();
  assert.equal(node.x, 5);
});

test('a clip plays from its start, tells its end once, and gives way to the next', async () => {
  const { node, pass } = await actor();
  const animation = node.component(Animation) as Animation;
  const ended: string[] = [];
  animation.ends.on('finished', node, (name: string) => ended.push(name));
  assert.equal(animation.isPlaying(), false, 'the default clip waits here');
  animation.play();
  await pass(0.4);
  // Walk lasts 0.5 seconds, so it still plays 0.4 seconds after this call because it has begun
  // again.
  animation.play('walk');
  await pass(0.4);
  assert.ok(animation.isPlaying('walk'));
  animation.play('hit');
  await pass(0.3);
  assert.deepEqual(ended, ['hit']);
  assert.equal(animation.isPlaying(), false);
});

test('on a calm screen things fade, but nothing blinks, grows or slides', async () => {
  const children: NodeData[] = [
    { name: 'toast', clips: { show: { seconds: 1, y: [0, 24], opacity: [0, 255] } } },
    { name: 'hand', clips: { point: { seconds: 1, loop: true, scale: [0.8, 1], opacity: [255, 90] } } },
  ];
  const { root, pass } = await startTestGame({ scenes: { main: { name: 'main', children } }, calm: true });
  await pass(0.5);
  const [toast, hand] = root.children;
  // The slide stands at its end value from the first look, while the opacity of a clip without
  // loop still fades: half of 255, rounded to 128. The looping hand keeps its first opacity.
  assert.equal(toast.y, 24);
  assert.equal(Math.round(toast.opacity), 128);
  assert.deepEqual([hand.scaleX, hand.opacity], [1, 255]);
});

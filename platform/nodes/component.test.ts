/*
 * Checks when the hooks, timers and handlers of components run, by letting them write words into
 * one shared list and comparing it after a known number of frames. The helper since hands out that
 * list and empties it, so a comparison covers what was noted after the call before. Apart from the
 * test with a walker, the tests use one prefab: a panel with a hidden child, both carrying the
 * same noting component.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame, type TestGame } from '../headless/testGame';
import type { Node } from '../types';
import { Component } from './component';

const frame = 1 / 60;
let ran: string[] = [];

/** Notes its hooks under its node's name. */
class Noted extends Component {
  override onLoad(): void {
    ran.push(`${this.node.name} load`);
  }
  override onEnable(): void {
    ran.push(`${this.node.name} enable`);
  }
  override start(): void {
    ran.push(`${this.node.name} start`);
  }
  override update(): void {
    ran.push(`${this.node.name} update`);
  }
  override onDestroy(): void {
    ran.push(`${this.node.name} destroy`);
  }
}

/** What has run since the last call. */
function since(): string[] {
  const noted = ran;
  ran = [];
  return noted;
}

async function panelGame(): Promise<{ game: TestGame; panel: Node }> {
  const components = { Noted: {} };
  const panel = { name: 'panel', components, children: [{ name: 'hidden', active: false, components }] };
  const game = await startTestGame({ components: { Noted }, prefabs: { panel } });
  const prefab = await game.platform.assets.prefab('panel');
  // Emptied before the panel is created, so that a hook run by create itself would show up in the
  // first comparison.
  since();
  return { game, panel: prefab?.create() as Node };
}

test('hooks run once or at every showing, and never for a move in the tree', async () => {
  const { game, panel } = await panelGame();
  const { root } = game;
  assert.deepEqual(since(), []);
  root.add(panel);
  assert.deepEqual(since(), ['panel load', 'panel enable'], 'inside the call');
  await game.pass(2 * frame);
  assert.deepEqual(since(), ['panel start', 'panel update', 'panel update']);
  const other = panel.clone();
  root.add(other);
  since();
  other.add(panel);
  panel.toFront();
  assert.deepEqual(since(), []);
  // The panel leaves the tree along with its parent; on its return it is enabled again, but not
  // loaded again.
  other.detach();
  root.add(panel);
  assert.deepEqual(since(), ['panel enable']);
  panel.active = false;
  panel.active = true;
  const hidden = panel.find('hidden') as Node;
  hidden.active = true;
  assert.deepEqual(since(), ['panel enable', 'hidden load', 'hidden enable']);
  panel.destroy();
  await game.pass(2 * frame);
  // Updates stop with the call to destroy, while onDestroy follows at the end of the frame, so two
  // frames bring no update here.
  assert.deepEqual(since(), ['panel destroy', 'hidden destroy']);
});

test('hidden is not stopped: timers, events and movement go on, only updates rest', async () => {
  const { game, panel } = await panelGame();
  game.root.add(panel);
  const component = panel.component('Noted') as Component;
  component.every(0.1, () => ran.push('asks for the battle again'));
  game.platform.events.on('battle', component, () => ran.push('hears of it'));
  panel.run({ seconds: 0.2, by: { x: 10, y: 0 } });
  panel.active = false;
  since();
  await game.pass(0.2);
  game.platform.events.emit('battle');
  assert.deepEqual(since(), ['asks for the battle again', 'asks for the battle again', 'hears of it']);
  assert.equal(panel.x, 10);
});

test('all that a component waits for ends with it, at once', async () => {
  const { game, panel } = await panelGame();
  game.root.add(panel);
  await game.pass(frame);
  const component = panel.component('Noted') as Component;
  const note = () => ran.push('late');
  component.after(frame, note);
  const answered = component.whileAlive(note);
  game.platform.events.on('news', component, note);
  answered();
  panel.destroy();
  // The component is over from destroy on, so these timers are cancelled as they are made and
  // never wait in the stage.
  component.after(frame, note);
  component.every(frame, note);
  answered();
  since();
  await game.pass(3 * frame);
  game.platform.events.emit('news');
  // The hidden child was never loaded, so it gets no onDestroy.
  assert.deepEqual(since(), ['panel destroy']);
});

test('a tenth of a second takes six frames, and a rate is kept', async () => {
  const { game, panel } = await panelGame();
  game.root.add(panel);
  const component = panel.component('Noted') as Component;
  let frames = 0;
  const at: number[] = [];
  const counts = { often: 0, always: 0, replaced: 0 };
  // In the sixth frame this timer is due earlier than the two of 0.1 seconds and runs before them,
  // so they read a count that includes the running frame.
  component.every(0, () => (frames += 1));
  component.after(0.1, () => at.push(frames));
  component.after(0.1, () => at.push(frames));
  component.every(0.083, () => (counts.often += 1));
  component.every(0.001, () => (counts.always += 1));
  const replaced = () => (counts.replaced += 1);
  component.every(0.5, replaced);
  await game.pass(0.4);
  // The same function starts a full period again: the calls come at 0.9, 1.4 and 1.9 seconds,
  // three instead of four.
  component.every(0.5, replaced);
  await game.pass(1.6);
  assert.deepEqual(at, [6, 6], 'each call is a timer of its own');
  // Two seconds hold 24 whole periods of 0.083. A period shorter than a frame runs once in each of
  // the 120 frames.
  assert.deepEqual(counts, { often: 24, always: 120, replaced: 3 });
  component.after(0.1, () => at.push(frames));
  await game.ends.clock.move(98.5);
  game.frame();
  assert.equal(at.length, 3, 'a frame that comes a little early counts');
  // After a stop nothing is made up for: the player would hear a burst.
  await game.ends.clock.move(5000);
  await game.pass(2 * frame);
  // To the 24 calls come one in the early frame, for the mark at 2.075 seconds, and one in each of
  // the two frames after the gap.
  assert.equal(counts.often, 27);
});

test('a frame updates, then moves, then looks at its timers', async () => {
  class Walker extends Component {
    lastX = 0;
    steps = 0;
    override onLoad(): void {
      this.step();
      this.every(0.1, this.step);
    }
    /** Steps are heard when the node has moved since its place was handed on. */
    override update(seconds: number): void {
      assert.ok(seconds <= 0.05);
      this.lastX = this.node.x;
    }
    step(): void {
      // update has noted the place before this frame's move, and the move is done before the timer
      // runs, so x differs from lastX and is a multiple of 10. With timers ahead of movements, the
      // step before would still be unfinished here.
      if (this.node.x !== this.lastX) this.steps += 1;
      assert.equal(this.node.x % 10, 0, 'the step before has ended');
      this.node.run({ seconds: 0.1, by: { x: 10, y: 0 } });
    }
  }
  const game = await startTestGame({
    components: { Walker },
    prefabs: { monster: { name: 'monster', components: { Walker: {} } } },
  });
  const monster = (await game.platform.assets.prefab('monster'))?.create() as Node;
  game.root.add(monster);
  await game.pass(1);
  await game.ends.clock.move(1000);
  await game.pass(frame);
  // Ten steps in the first second, and a single one for the long gap, however many periods it
  // holds.
  assert.equal(monster.component<Walker>('Walker')?.steps, 11);
});

test('one broken component stops no other, and its error is told once', async () => {
  class Broken extends Component {
    override onLoad(): void {
      this.every(0, () => this.fail('timer'));
      this.node.touch.on('start', this, () => this.fail('touch'));
    }
    override update(): void {
      this.fail('update');
    }
    fail(where: string): void {
      throw new Error(where);
    }
  }
  const { game, panel } = await panelGame();
  const errors: string[] = [];
  game.platform.onScriptError((hook, message, stack) =>
    errors.push(`${hook} ${message} ${stack.length > 0}`),
  );
  panel.addComponent(Broken);
  game.root.add(panel);
  // The clone carries a Broken of its own, so update and timer fail twice each; the touch is sent
  // to one panel alone.
  const other = panel.clone();
  game.root.add(other);
  since();
  await game.pass(frame);
  assert.deepEqual(since(), ['panel start', 'panel start', 'panel update', 'panel update']);
  panel.touch.emit('start');
  assert.deepEqual(errors, [
    ...['frame update true', 'frame update true', 'frame timer true', 'frame timer true'],
    'event touch true',
  ]);
});

test('what a late answer adds to a panel that has gone goes too', async () => {
  const { game, panel } = await panelGame();
  game.root.add(panel);
  await game.pass(frame);
  panel.destroy();
  await game.pass(frame);
  since();
  // Whatever joins a panel that is over shares its end: no hook runs for it, and its timers are
  // cancelled as they are made.
  const late = panel.addComponent(Noted);
  const icon = panel.clone();
  panel.add(icon);
  for (const component of [late, icon.component('Noted') as Component]) {
    component.every(frame, () => ran.push('lives on'));
  }
  await game.pass(3 * frame);
  assert.deepEqual(since(), []);
});

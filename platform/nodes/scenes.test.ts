/*
 * Plays scene changes in a headless game and compares the exact order in which hooks run. Each
 * `Part` writes its hooks into the shared list `ran`, which the first test empties before each
 * phase it looks at. The steps of that test build on one another, from the first scene to a
 * request for one that doesn't exist. The second test looks at the root from inside a hook of the
 * scene that is ending.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NodeData } from '../assets/content';
import { startTestGame } from '../headless/testGame';
import { Component } from './component';

let ran: string[] = [];

class Part extends Component {
  override onLoad(): void {
    ran.push(`load ${this.node.name}`);
  }
  override onEnable(): void {
    ran.push(`enable ${this.node.name}`);
  }
  override start(): void {
    ran.push(`start ${this.node.name}`);
  }
  override onDestroy(): void {
    ran.push(`destroy ${this.node.name}`);
  }
  hear(): void {
    ran.push(`hears ${this.node.name}`);
  }
}

const part = (name: string, children: NodeData[] = []): NodeData => ({
  name,
  components: { Part: {} },
  children,
});

test('the old scene ends before the new one begins, and what is kept notices nothing', async () => {
  const game = await startTestGame({
    components: { Part },
    scenes: {
      main: {
        name: 'main',
        children: [part('Canvas', [part('panel')]), part('TTSManager', [{ name: 'interactive' }])],
      },
      battle: { name: 'battle', width: 1920, height: 1080, children: [part('Canvas', [part('map')])] },
    },
  });
  const { scenes, view, events } = game.platform;
  const kept = game.root.find('TTSManager');
  const root = kept?.component<Part>('Part') as Part;
  // The node is under the current root already, so this only notes it; it moves when the next
  // scene enters.
  scenes.keep(root.node);
  events.on('key', root, root.hear);
  await game.pass(1 / 60);
  assert.deepEqual(view.designSize, { width: 1450, height: 700 });

  // Forgets the hooks of the first scene's own beginning.
  ran = [];
  const old = game.root;
  const loaded: string[] = [];
  // Its callback must stay silent: the next line raises the request number, so this request finds
  // itself outdated and returns.
  scenes.load('main', () => loaded.push('main'));
  scenes.load('battle', () => ran.push('loaded'));
  assert.equal(game.root, old, 'the old scene lives until the new one is ready');
  await game.ends.clock.move(0);
  // Kept nodes move before the old root is destroyed, and the new root counts as shown by then, so
  // `TTSManager` appears nowhere in this list. All loads come before the first enable.
  assert.deepEqual(ran, [
    ...['destroy Canvas', 'destroy panel'],
    ...['load Canvas', 'load map', 'enable Canvas', 'enable map', 'loaded'],
  ]);
  assert.equal(loaded.length, 0, 'the later request has taken its place');
  assert.equal(game.root.name, 'battle');
  assert.ok(game.root.find('TTSManager/interactive'));
  assert.deepEqual(view.designSize, { width: 1920, height: 1080 });
  ran = [];
  events.emit('key');
  await game.pass(1 / 60);
  // The subscription has survived the move, and the kept part isn't started a second time.
  assert.deepEqual(ran, ['hears TTSManager', 'start Canvas', 'start map']);

  scenes.load('nowhere', () => loaded.push('nowhere'));
  await game.pass(1);
  assert.equal(game.root.name, 'battle');
  assert.equal(loaded.length, 0);
});

test('between two scenes there is no root', async () => {
  const seen: unknown[] = [];
  class Leaving extends Component {
    override onDestroy(): void {
      // `game` is assigned further down, which is early enough: this hook first runs when the
      // scene is left.
      seen.push(game.platform.scenes.root);
    }
  }
  const game = await startTestGame({
    components: { Leaving },
    scenes: { main: { name: 'main', components: { Leaving: {} } }, next: { name: 'next' } },
  });
  await game.enter('next');
  // A single entry also shows that the hook ran just once.
  assert.deepEqual(seen, [null]);
});

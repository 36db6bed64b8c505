/*
 * Tries out the sample components in a game that is already running. Each test describes a node,
 * has layOut() put it inactive under the canvas, changes it if need be, and then calls show(),
 * which lets its components load. The results are read from the components and nodes themselves,
 * from the log or from mocked clip methods.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Node, NodeData } from '../../../platform/platform';
import type { GamePlayer } from '../../../play/driver/gamePlayer';
import { onPanel } from '../../../play/onPanel';
import { menu } from '../../framework/layout/families';
import { demoPanel } from './demoPanel';
import { GMBTNTest } from './GMBTNTest';
import { MusicVisualizer } from './MusicVisualizer';
import { MusicVisualizerH5 } from './MusicVisualizerH5';
import { SceneVisualizeMusic } from './SceneVisualizeMusic';
import { TestScrollviewPanel } from './TestScrollviewPanel';

/**
 * Given to the game under these names, by which the layouts below refer to them.
 */
const components = {
  demoPanel,
  GMBTNTest,
  MusicVisualizer,
  MusicVisualizerH5,
  SceneVisualizeMusic,
  TestScrollviewPanel,
};

/** No layout of the game carries a sample: this makes one that does, not yet shown. */
async function layOut(sample: Omit<NodeData, 'name'>) {
  // The sample starts inactive so that a test can still fill in its fields before onLoad runs. The
  // row's height of 50 is what makes twenty rows 1000 high.
  const prefabs = {
    sample: () => ({ ...sample, name: 'sample', active: false }),
    row: () => ({ name: 'row', height: 50 }),
  };
  // The panel itself doesn't matter here; it brings a running game with a canvas to hang the
  // sample on.
  const player = await onPanel('gold/goldLogPanel', { content: { components, prefabs } });
  const node = (await player.machine.platform.assets.prefab('prefabs/sample'))?.create() ?? assert.fail();
  player.machine.platform.scenes.root?.find('Canvas')?.add(node);
  return { player, node };
}

/**
 * Activates the node and waits, so that onLoad, start and some updates have run before the test
 * looks.
 */
function show(player: GamePlayer<unknown>, node: Node): Promise<void> {
  node.active = true;
  return player.wait(0.1);
}

test('the long list has twenty rows, and is as high as they are', async () => {
  const { player, node } = await layOut({
    components: { TestScrollviewPanel: { row: { prefab: 'prefabs/row' } } },
    children: [{ name: 'content' }],
  });
  await show(player, node);
  assert.deepEqual([node.find('content')?.children.length, node.find('content')?.height], [20, 1000]);
});

test('the music goes from clip to clip and round again, its picture keeps time, and both end with the node', async (t) => {
  const { player, node } = await layOut({
    sprite: {},
    components: { MusicVisualizer: {}, SceneVisualizeMusic: {} },
  });
  const { audioClips, assets } = player.machine.platform;
  // The fixed id 7 lets the end of the test tell that the clip stopped is the one that was
  // started.
  const play = t.mock.method(audioClips, 'play', () => 7);
  const stop = t.mock.method(audioClips, 'stop');
  const spectrum = (await assets.frame('image/gacha/GachaPlist#qita')) ?? assert.fail();
  const music = node.component(SceneVisualizeMusic) ?? assert.fail();
  // Two clips but one picture: with unequal counts NextAudio() does nothing, so loading the
  // component must play nothing.
  Object.assign(music, { clips: ['one', 'two'], textures: [spectrum] });
  await show(player, node);
  assert.equal(play.mock.callCount(), 0);
  music.textures.push(spectrum);
  // The index starts at -1, so three steps give 0, 1 and then 0 again.
  for (const _clip of [1, 2, 3]) music.NextAudio();
  assert.deepEqual(
    play.mock.calls.map((call) => call.arguments[0]),
    ['one', 'two', 'one'],
  );
  await player.wait(1);
  // After one second the cell is 60. With 16 to a row that is row 3, and 60 - 48 = 12 is the
  // column.
  assert.deepEqual(node.component(MusicVisualizer)?.cell, { row: 3, startCol: 12 / 16, endCol: 13 / 16 });
  // Each start of a clip also stops the one before, so these calls are dropped to leave the stop
  // that comes with the node's end.
  stop.mock.resetCalls();
  node.destroy();
  await player.wait(0.1);
  assert.deepEqual(stop.mock.calls[0].arguments, [7]);
});

test('the live spectrum says that it has no analyser, and the test button notes when it was pressed', async () => {
  const { player, node } = await layOut({
    components: { MusicVisualizerH5: {}, GMBTNTest: {} },
    children: [{ name: 'TestButton', width: 100, height: 100 }],
  });
  await show(player, node);
  assert.ok(player.ends.logged.includes('Platform not support audio analyse'));
  await player.tap();
  assert.ok(node.component(GMBTNTest)?.startRecordTime);
});

test('a layout without a panel is walked the other way round, and a tap logs the item', async () => {
  const layout = menu([
    { name: 'first', tag: 1300039 },
    { name: 'second', tag: 1300040 },
  ]);
  const { player, node } = await layOut({ ...layout, components: { demoPanel: {} } });
  await show(player, node);
  await player.hears('Confirm');
  // This panel steps forward on a slide to the left, so "second" follows "first".
  await player.slide('left');
  await player.hears('Cancel');
  await player.tap();
  await player.wait(0.5);
  // The log has the node's name, not the word that was heard for its tag.
  assert.equal(player.ends.logged.at(-1), 'second');
});

/*
 * Checks nodes in a test game: finding them by path, converting places, destroying, copying and
 * drawing. Small trees are built mostly through a helper that gives a node a name and an x and
 * adds it to a parent; x then often tells nodes of the same name apart. The end of a destroyed
 * node and the drawing of changes come with a frame, so those tests let one pass before they look.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../headless/testGame';
import type { Node } from '../types';
import { Animation, Label, Layout, Sprite } from '../widgets';
import { SceneNode } from './node';
import { stage } from './stage';

test('a path finds the first of several siblings, however often they come, go and change', async () => {
  const { root } = await startTestGame();
  const actors = [0, 1, 2, 3].map((place) => child(root, 'monster', place));
  const found = () => root.find('monster')?.x;
  assert.equal(found(), 0);
  // The front is the end of the children, so node 0 now comes last and node 1 is found first.
  actors[0].toFront();
  assert.equal(found(), 1);
  actors[1].detach();
  assert.equal(found(), 2);
  actors[2].name = 'other';
  assert.equal(root.find('other')?.x, 2);
  assert.equal(found(), 3);
  assert.equal(root.find('monster/eye'), null);
  // Node 3 is the first monster left, ahead of node 0, so the path leads through it.
  child(actors[3], 'eye', 7);
  assert.equal(root.find('monster/eye')?.x, 7);
  assert.equal(root.find('monster/eye/none'), null);
});

test('places are the same from every node, whatever turns and scales lie between', async () => {
  const { root } = await startTestGame();
  const map = child(root, 'map', 100);
  const actor = child(map, 'actor', 10);
  Object.assign(map, { y: 50, angle: 90, scaleX: 2, scaleY: 2 });
  // In the map the point lies at 10 + 5 = 15, scaled to 30. The turn of 90 lays that along y,
  // which gives x 100 and y 50 + 30 = 80.
  const world = actor.toWorld({ x: 5, y: 0 });
  assert.deepEqual(rounded(world), { x: 100, y: 80 });
  assert.deepEqual(rounded(actor.toLocal(world)), { x: 5, y: 0 });
});

test('a node that destroys itself can end what it is doing, and stays readable for ever', async () => {
  const game = await startTestGame();
  const panel = child(game.root, 'panel', 1);
  const dot = child(panel, 'dot', 2);
  panel.detach();
  panel.destroy();
  // Validity ends with the frame, not inside destroy, so code still running in the panel can
  // finish its work.
  assert.ok(panel.isValid && dot.isValid);
  assert.equal(panel.find('dot'), dot);
  child(game.root, 'panel', 3);
  assert.equal(game.root.find('panel')?.x, 3, 'the name is free at once');
  await game.pass(1 / 60);
  assert.equal(panel.isValid || dot.isValid, false);
  // Late calls may still reach a node that is over: they must not throw, and run hands back a
  // handle that takes no step.
  dot.active = false;
  dot.addComponent(Label).text = 'late';
  dot.run({ seconds: 1, by: { x: 1, y: 1 } });
  assert.equal(panel.find('dot')?.component(Label)?.text, 'late');
  panel.destroy();
  await game.pass(1 / 60);
});

test('nothing holds on to a node that went with its panel', async () => {
  const game = await startTestGame();
  const panel = child(game.root, 'panel', 1);
  const dot = child(panel, 'dot', 2);
  panel.destroy();
  // The dot is already ending through its panel; destroying it as well must leave neither in the
  // set.
  dot.destroy();
  await game.pass(1 / 60);
  assert.equal(stage.ending.size, 0);
});

test('a copy has the looks of now, and a life of its own', async () => {
  const price = {
    name: 'price',
    x: 4,
    label: { text: '5', size: 20 },
    layout: 'column' as const,
    clips: { shine: { seconds: 1 } },
    children: [{ name: 'icon', sprite: {} }],
  };
  const game = await startTestGame({ prefabs: { price }, atlases: { coins: ['gold'] } });
  const original = (await game.platform.assets.prefab('prefabs/price'))?.create() as Node;
  const gold = await game.platform.assets.frame('coins#gold');
  const icon = original.find('icon')?.component(Sprite) as Sprite;
  icon.frame = gold;
  const label = original.component(Label) as Label;
  label.text = '100';
  const copy = original.clone();
  label.text = '7';
  copy.name = 'Copy';
  assert.equal(copy.component(Label)?.text, '100');
  assert.equal(copy.component(Label)?.fontSize, 20);
  // No name was set, so it is put together from the copy's own node and the class.
  assert.equal(copy.component(Label)?.name, 'Copy<Label>');
  assert.equal(copy.find('icon')?.component(Sprite)?.frame, gold);
  assert.equal(copy.x, 4);
  assert.equal(copy.component(Layout)?.kind, 'column');
  game.root.add(copy);
  // The clip has no waits, so it plays once the copy is in the tree.
  assert.ok(copy.component(Animation)?.isPlaying('shine'));
  copy.detach();
  assert.equal(copy.parent, null);
});

test('only what has changed is drawn, once a frame', async () => {
  const game = await startTestGame();
  const label = child(game.root, 'label', 0).addComponent(Label);
  await game.pass(1 / 60);
  const drawn: string[][] = [];
  // Hooked up after a first frame, so the first drawing of the new label is not in the list.
  game.ends.draw = (changed) => drawn.push([...changed].map((node) => node.name));
  label.text = 'a';
  label.text = 'b';
  label.node.x = 5;
  await game.pass(3 / 60);
  // Writing values that are already there marks no change, so these three frames draw nothing.
  label.text = 'b';
  label.node.x = 5;
  await game.pass(3 / 60);
  assert.deepEqual(drawn, [['label']]);
});

function child(parent: Node, name: string, x: number): Node {
  const node = new SceneNode(name);
  node.x = x;
  parent.add(node);
  return node;
}

function rounded({ x, y }: { x: number; y: number }) {
  return { x: Math.round(x), y: Math.round(y) };
}

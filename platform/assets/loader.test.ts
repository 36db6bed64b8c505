/*
 * Each test starts a headless game from a small content of its own and asks that game's loader for
 * prefabs, pictures or maps. Nodes made from prefabs are added to `game.root`, which sets off
 * their hooks and clips, and `game.pass` lets game time go by in seconds. What the loader reports
 * as missing is read back from `game.ends.logged`.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../headless/testGame';
import { Component } from '../nodes/component';
import type { Atlas, Node, Prefab } from '../types';
import { Animation, Label, Sprite } from '../widgets';

test('loads answer after the call, and what is missing is null and logged once', async () => {
  const game = await startTestGame({
    prefabs: {
      'ui/friend/FriendMainPanel': { name: 'panel' },
      'map/wall/1/a': { name: 'a' },
      'map/wall/10/b': { name: 'b' },
    },
    atlases: { 'image/message/mailPlist': ['read'] },
  });
  const { assets } = game.platform;
  let answered = false;
  assets.prefab('prefabs/ui/friend/FriendMainPanel').then(() => {
    answered = true;
  });
  // The loader's methods are async, so the callback runs only after this code has given way. The
  // check must therefore stand before the next `await`.
  assert.equal(answered, false);
  const prefab = await assets.prefab('ui/friend/FriendMainPanel');
  assert.equal(prefab?.name, 'FriendMainPanel');
  assert.equal(prefab?.create().name, 'FriendMainPanel', 'whatever its data calls it');
  assert.notEqual(prefab?.create(), prefab?.create());
  // The loader puts a slash behind the folder before it compares: "map/wall/1/" begins the path of
  // `a`, but not "map/wall/10/b".
  const walls = await assets.prefabsIn('prefabs/map/wall/1');
  assert.deepEqual(
    walls?.map(({ name }) => name),
    ['a'],
  );
  const atlas = await assets.atlas('image/message/mailPlist');
  assert.equal(atlas?.name, 'mailPlist.plist');
  assert.ok(atlas?.frame('read'));
  assert.equal(atlas?.frame('unread'), null);
  // `equal` is strict here, so both ways must lead to the very same frame object: the atlas is
  // opened once and kept.
  assert.equal(atlas?.frame('read'), await assets.frame('image/message/mailPlist/read'));

  // "constructor" can be read from every plain object by inheritance, so it shows that only the
  // content's own keys count.
  const absent = () =>
    Promise.all([assets.prefab('constructor'), assets.prefabsIn('ui/none'), assets.atlas('none')]);
  assert.deepEqual(await absent(), [null, null, null]);
  await absent();
  // Three paths were each asked for twice, which gives three lines and not six.
  assert.equal(game.ends.logged.length, 3);
});

test('data becomes nodes, with their assets in place before the first hook', async () => {
  class Icon extends Component {
    pictures: Atlas | null = null;
    part: Prefab | null = null;
    size = 1;
    override onLoad(): void {
      // The child can be found already in the first hook, because the whole tree is built before
      // it is added to the root.
      const sprite = this.node.find('picture')?.component(Sprite) as Sprite;
      sprite.frame = this.pictures?.frame('gold') ?? null;
      if (this.part) this.node.add(this.part.create());
    }
  }
  // `pictures` and `part` have one key that names a kind of asset, so they are replaced by the
  // loaded thing; `size` is passed on as it is. `Unknown` is no registered class: it costs a line
  // in the log, but not the node.
  const icon = {
    name: 'icon',
    x: 3,
    scale: 2,
    components: { Icon: { size: 4, pictures: { atlas: 'coins' }, part: { prefab: 'dot' } }, Unknown: {} },
    children: [
      { name: 'picture', sprite: { trimmed: true } },
      { name: 'Label', width: 120, label: { tag: 7 } },
    ],
  };
  const game = await startTestGame({
    components: { Icon },
    prefabs: { icon, dot: { name: 'dot' } },
    atlases: { coins: ['gold'] },
  });
  const node = (await game.platform.assets.prefab('icon'))?.create() as Node;
  game.root.add(node);
  assert.deepEqual([node.x, node.scaleX, node.scaleY, node.opacity], [3, 2, 2, 255]);
  // The class sets 1 when the component is made; the data's 4 is written over it afterwards.
  assert.equal(node.component<Icon>('Icon')?.size, 4);
  assert.equal(node.find('picture')?.component(Sprite)?.frame?.name, 'coins#gold');
  assert.equal(node.find('picture')?.width, 100);
  assert.equal(node.find('Label')?.component(Label)?.text, 'text 7');
  assert.ok(node.find('dot'));
  assert.match(game.ends.logged.join(), /Unknown/);
});

test('a toast rises from where it was put, and its clip ends it', async () => {
  class Toast extends Component {
    animShowEnd(): void {
      this.node.destroy();
    }
  }
  const toast = {
    name: 'toast',
    components: { Toast: {} },
    clips: {
      show: { seconds: 1, y: [0, 24] as [number, number], calls: [{ at: 1, method: 'animShowEnd' }] },
    },
  };
  const game = await startTestGame({ components: { Toast }, prefabs: { toast } });
  const node = (await game.platform.assets.prefab('toast'))?.create() as Node;
  game.root.add(node);
  // The node is moved after it was added but before any time passes, and the clip still counts
  // from here: halfway through, 100 + 24 / 2 = 112.
  node.y = 100;
  await game.pass(0.5);
  assert.equal(Math.round(node.y), 112);
  assert.ok(node.component(Animation)?.isPlaying('show'));
  // At one second the clip calls `animShowEnd` by name on the component beside it, and that
  // destroys the node.
  await game.pass(0.5);
  assert.equal(node.isValid, false);
});

test('a tiled map numbers its tilesets, and turns its places so that y grows upwards', async () => {
  const ground = [
    { tileset: 'grass', x: 0, y: 0, width: 3, height: 2 },
    { tileset: 'mud', x: 1, y: 1, width: 1, height: 1 },
  ];
  const objects = { build: [{ name: 'well', x: 25, y: 30 }] };
  const { platform } = await startTestGame({
    tiledMaps: { 'map/1': () => ({ columns: 3, rows: 2, tile: 50, layers: { ground }, objects }) },
  });
  const map = await platform.assets.tiledMap('map/1');
  // Ids count from 1 and 0 means no tile, so an empty place looks up index -1 and gives undefined.
  const tileAt = (column: number, row: number) =>
    map?.tilesets[(map.layer('ground')?.idAt(column, row) ?? 0) - 1];
  assert.deepEqual([tileAt(1, 0), tileAt(1, 1), tileAt(2, 1)], ['grass', 'mud', 'grass']);
  assert.deepEqual([tileAt(3, 0), tileAt(0, 2), tileAt(-1, 0)], [undefined, undefined, undefined]);
  // The map is 2 * 50 = 100 pixels high, so a place 30 below the upper edge is 70 above the lower
  // one.
  assert.deepEqual(map?.objects('build'), [{ name: 'well', x: 25, y: 70 }]);
  assert.equal(await platform.assets.tiledMap('map/2'), null);
});

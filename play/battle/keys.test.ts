/*
 * Checks that the keyboard plays a battle as two thumbs would, on two levels. The first two tests
 * load a small scene whose zones and stick only write what they feel into one shared log, so the
 * exact order of gestures can be compared. The last two run a battle through `onBattle` and judge
 * the same keys by the messages that are sent. `holdKey` runs its callback while its key is down,
 * and that is how one key is tested on top of another.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GestureZone } from '../../game/framework/gestureZone';
import type { Node, NodeData, Touch } from '../../platform/platform';
import { Component } from '../../platform/platform';
import { at, fields, monster, onBattle, player } from '../onBattle';
import { onPanel } from '../onPanel';

/** A battle that only notes what its two sides and its stick feel. */
async function inBattle(hasStick: boolean) {
  // Both sides and the stick write here, so the order between left and right is kept. Reading it
  // through `felt()` empties it, so every assertion sees only what came since the last read.
  const felt: string[] = [];
  class Side extends GestureZone {
    /**
     * Must stay above `onGesture`: fields are set in the order in which they are written, and
     * `onGesture = this.note` reads this one at once, while the arrow functions read it only when
     * called.
     */
    private note = (what: string) => felt.push(`${this.node.name} ${what}`);
    override onLoad() {
      this._enableDoubleClicked = this.node.name === 'left';
      this.takeTouches();
    }
    override onSingleClick = () => this.note('tap');
    override onDoubleClick = () => this.note('double tap');
    override onSlideUp = () => this.note('up');
    /**
     * A press held on the left leaves no trace in the log, so walking doesn't mix with the
     * shooting hand.
     */
    override onPressHoldStart = () => this.node.name === 'right' && this.note('hold');
    override onPressHoldEnd = () => this.node.name === 'right' && this.note('let go');
    override onGesture = this.note;
  }
  class Stick extends Component {
    override onLoad() {
      const note = ({ at, startedAt }: Touch) =>
        felt.push(`stick ${at.x - startedAt.x} ${at.y - startedAt.y}`);
      // The stick listens on its parent, the left side, so a thumb that lands anywhere on that
      // side can move it.
      const { touch } = this.node.parent as Node;
      touch.on('move', this, note);
      touch.on('end', this, () => felt.push('stick free'));
    }
  }
  const stick: NodeData = {
    name: 'stick',
    rest: 'stick',
    width: 200,
    height: 200,
    components: { Stick: {} },
  };
  const side = (name: 'left' | 'right', x: number): NodeData => ({
    ...{ name, rest: name, x, width: 700, height: 700, components: { Side: {} } },
    children: name === 'left' && hasStick ? [stick] : [],
  });
  const scene = () => ({
    name: 'battle',
    children: [{ name: 'Canvas', children: [side('left', -350), side('right', 350)] }],
  });
  const content = { components: { Side, Stick }, scenes: { GameGDBattleScene: scene } };
  const player = await onPanel('', { scene: 'GameGDBattleScene', content });
  return { player, felt: () => felt.splice(0) };
}

test('in a battle the keys are two thumbs: one walks while the other shoots, reloads and throws', async () => {
  const { player, felt } = await inBattle(true);
  await player.holdKey('KeyW', async () => {
    await player.key('KeyD');
    await player.key('Space');
    await player.wait(0.5);
  });
  // Drops a line only if it equals the one just before it in the full log. That is why 'stick 0
  // 35' may return after 'right tap', while repeated moves in one place count once.
  const changes = felt().filter((one, place, all) => one !== all[place - 1]);
  assert.deepEqual(changes, [
    'stick 0 35',
    'stick 35 35',
    'stick 0 35',
    'right tap',
    'stick 0 35',
    'stick free',
  ]);

  // A slide in the middle of a hold lets go first and takes up the hold again afterwards, without
  // a new press of Space.
  await player.holdKey('Space', async () => {
    await player.wait(0.5);
    await player.key('ArrowUp');
    await player.wait(0.5);
  });
  assert.deepEqual(felt(), ['right hold', 'right let go', 'right up', 'right hold', 'right let go']);

  await player.holdKey('KeyE', async () => {
    await player.key('ArrowDown');
    await player.wait(2);
    await player.key('ArrowUp');
  });
  await player.key('KeyQ');
  await player.key('KeyQ');
  // E held with down and then up makes one gesture, even with two seconds between the arrows. The
  // stick's lines are left out, as only the gestures matter here.
  const gestures = felt().filter((one) => !one.startsWith('stick'));
  assert.deepEqual(gestures, ['right onGestureDownUp', 'left double tap']);
});

test('without a stick the walking keys slide, and under a panel the keys are the panel’s', async () => {
  const { player, felt } = await inBattle(false);
  await player.key('KeyW');
  assert.deepEqual(felt(), ['left up']);
  // From here a panel lies over the battle, so W and the right arrow must leave the log empty.
  await player.backKey();
  await player.hears('Leave the game?');
  await player.key('KeyW');
  await player.key('ArrowRight');
  await player.hears('Confirm');
  assert.deepEqual(felt(), []);
});

test('keys walk and shoot at once, and belong to the menu while it is open', async () => {
  const battle = await onBattle('raid', {
    Players: [player(1, at(300, 200))],
    Monsters: [monster(5, 300, 320)],
  });
  await battle.holdKey('KeyW', () => battle.holdKey('Space', () => battle.wait(1)));
  // Sent positions are in thousandths: he starts at 200_000, so he must have walked more than 15.
  // Without any move the 0 fails the check.
  assert.ok(((await battle.sent('Moves')).at(-1)?.Y ?? 0) > 215_000);
  assert.deepEqual(
    fields(await battle.sent('PmAtts'), 'MonsterIdLocked')
      .slice(0, 3)
      .flat(),
    [5, 5, 5],
  );

  await battle.holdKey('KeyE', async () => {
    await battle.key('ArrowLeft');
    await battle.key('ArrowRight');
  });
  await battle.hears('Health');
  await battle.key('ArrowRight');
  await battle.hears('Position');
  // The first up goes to the menu and neither changes nor reloads a gun; the second reaches the
  // battle again and reloads.
  await battle.key('ArrowUp');
  assert.deepEqual([await battle.sent('Changes'), await battle.sent('Reloads')], [[], []]);
  await battle.key('ArrowUp');
  assert.equal((await battle.sent('Reloads')).length, 1);
});

test('Q twice picks up, also in the middle of a walk, which goes on; Q once does nothing', async () => {
  const battle = await onBattle('raid', { Players: [player(1, at(300, 200))] });
  const Resources = [{ Type: 1, Id: 3, Sum: 50 }];
  await battle.tell({ Resources: [{ ResId: 7, ResX: 300_000, ResY: 260_000, Resources }] });
  await battle.holdKey('KeyW', async () => {
    await battle.key('KeyQ');
    await battle.wait(1);
    // A second after the first Q this one counts as a new first tap, so nothing is picked up until
    // the third follows it at once.
    await battle.key('KeyQ');
    assert.deepEqual(await battle.sent('Picks'), []);
    await battle.key('KeyQ');
    assert.deepEqual(fields(await battle.sent('Picks'), 'ResId'), [[7]]);
    await battle.sent('Moves');
    await battle.wait(0.5);
    const way = (await battle.sent('Moves')).map(({ Y }) => Y);
    // An empty list or a single move fails too, as the last Y must be greater than the first.
    assert.ok(way[way.length - 1] > way[0], `He stands: ${way}`);
  });
});

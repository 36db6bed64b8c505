import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GestureZone } from '../../game/framework/gestureZone';
import type { NodeData, Touch } from '../../platform/platform';
import { Component } from '../../platform/platform';
import type { Player } from '../driver/player';
import { hasHeard, spoken } from '../driver/transcript';
import { onPanel } from '../onPanel';

type Key = Parameters<Player['key']>[0];

/** What is heard for each arrow, pressed with Shift held. */
async function shifted(player: Player, ...arrows: Key[]): Promise<string[]> {
  const before = spoken(player).length;
  await player.holdKey('ShiftLeft', async () => {
    for (const arrow of arrows) await Promise.all([player.key(arrow), player.wait(1)]);
  });
  return spoken(player).slice(before);
}

test('Shift alone does nothing, however often it is tapped', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test001' });
  await player.wait(5);
  const before = player.heard.length;
  for (let taps = 0; taps < 5; taps += 1) await player.key('ShiftLeft');
  await player.holdKey('ShiftLeft', () => player.wait(1));
  await player.wait(1);
  assert.deepEqual(player.heard.slice(before), []);
});

test('with Shift every arrow is heard, and the top bar is two presses away at most', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test001' });
  await player.wait(5);
  const round = await shifted(player, 'ArrowLeft', ...Array<Key>(4).fill('ArrowDown'));
  assert.equal(round.length, 5, round.join());
  assert.equal(round[4], round[0], 'the column comes round');
  const column = await shifted(player, 'ArrowLeft', ...Array<Key>(4).fill('ArrowDown'));
  assert.equal(column.length, 5);
  for (let steps = 0; !spoken(player).at(-1)?.startsWith('Base'); steps += 1) {
    assert.ok(steps < 4, column.join());
    await shifted(player, 'ArrowDown');
  }
  await player.key('Enter');
  await player.focus('Bag');
  assert.match(
    (await shifted(player, 'ArrowLeft', 'ArrowLeft')).join(),
    /Energy|Gold|Diamond|Friends|Messages|Guide|Base/,
  );
});

test('whoever only goes on to the left hears all of the top bar, wherever he begins', async () => {
  for (const panel of ['main/GameMainPanel', 'achievement/achievementPanel']) {
    const player = await onPanel(panel, { account: 'test001' });
    await player.wait(5);
    const heard = await shifted(player, ...Array<Key>(14).fill('ArrowLeft'));
    assert.equal(new Set(heard.slice(-12)).size, 12, heard.join('|'));
    assert.ok(heard.slice(-12).includes('Guide book'), heard.join('|'));
  }
});

test('the quickest Shift and arrow moves the focus, and is no slide and no tap', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test001' });
  await player.wait(5);
  const before = spoken(player).length;
  await player.holdKey('ShiftLeft', () => player.key('ArrowLeft'));
  await player.holdKey('ShiftLeft', () => player.key('ArrowLeft'));
  await player.wait(1);
  assert.equal(spoken(player).length, before + 1);
  assert.ok(!hasHeard(player, /Click/));
});

test('on an upright phone a slide counts far above the picture', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test001' });
  player.machine.touch('start', 1, { x: 0, y: 1400 });
  player.machine.touch('end', 1, { x: 200, y: 1400 });
  await player.hears('Team raid');
});

/** A battle that only notes what its two sides and its stick feel. */
async function inBattle(hasStick: boolean) {
  const felt: string[] = [];
  class Side extends GestureZone {
    private note = (what: string) => felt.push(`${this.node.name} ${what}`);
    override onLoad() {
      this._enableDoubleClicked = this.node.name === 'left';
      this.takeTouches();
    }
    override onSingleClick = () => this.note('tap');
    override onDoubleClick = () => this.note('double tap');
    override onSlideUp = () => this.note('up');
    override onPressHoldStart = () => this.node.name === 'right' && this.note('hold');
    override onPressHoldEnd = () => this.node.name === 'right' && this.note('let go');
    override onGesture = this.note;
  }
  class Stick extends Component {
    override onLoad() {
      const note = ({ at, startedAt }: Touch) =>
        felt.push(`stick ${at.x - startedAt.x} ${at.y - startedAt.y}`);
      this.node.touch.on('move', this, note);
      this.node.touch.on('end', this, () => felt.push('stick free'));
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
  const changes = felt().filter((one, place, all) => one !== all[place - 1]);
  assert.deepEqual(changes, [
    'stick 0 35',
    'stick 35 35',
    'stick 0 35',
    'right tap',
    'stick 0 35',
    'stick free',
  ]);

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
  assert.deepEqual(felt(), ['right onGestureDownUp', 'left double tap']);
});

test('without a stick the walking keys slide, and under a panel the keys are the panel’s', async () => {
  const { player, felt } = await inBattle(false);
  await player.key('KeyW');
  assert.deepEqual(felt(), ['left up']);
  player.machine.host.reports.Android_HostCallback('onBackPressed', '');
  await player.hears('Leave the game?');
  await player.key('KeyW');
  await player.key('ArrowRight');
  await player.hears('Confirm');
  assert.deepEqual(felt(), []);
});

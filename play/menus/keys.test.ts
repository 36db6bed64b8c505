/*
 * Plays the menus with the keyboard, above all with arrows while Shift is held, both by ear and
 * with the screen reader off. By ear the tests look at what was spoken or sounded, often since a
 * mark taken beforehand; by sight they look at the edges of drawn items, the open panel or the
 * picture. One helper collects the speech that a row of arrows causes, the other steers the frame
 * to an item step by step. Tests that count speech wait some seconds first, so that the greeting
 * of the panel isn't counted.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { GamePlayer } from '../driver/gamePlayer';
import { edgesOf, picture, placeOf } from '../driver/onScreen';
import type { KeyName, Player } from '../driver/player';
import { hasHeard, spoken, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

/** What is heard for each arrow, pressed with Shift held. */
async function shifted(player: Player, ...arrows: KeyName[]): Promise<string[]> {
  const before = spoken(player).length;
  await player.holdKey('ShiftLeft', async () => {
    // Each arrow runs together with a wait of one second, so its item has time to be spoken before
    // the next one cuts in. Shift stays down for the whole row.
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
  // The whole record is compared, not only the speech, so a mere sound would fail as well.
  assert.deepEqual(player.heard.slice(before), []);
});

test('with Shift every arrow is heard, and the top bar is two presses away at most', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test001' });
  await player.wait(5);
  const round = await shifted(player, 'ArrowLeft', ...Array<KeyName>(4).fill('ArrowDown'));
  assert.equal(round.length, 5, round.join());
  // round[0] is the item after ArrowLeft and round[4] the one after the fourth ArrowDown, so four
  // steps down lead back to the start.
  assert.equal(round[4], round[0], 'the column comes round');
  const column = await shifted(player, 'ArrowLeft', ...Array<KeyName>(4).fill('ArrowDown'));
  assert.equal(column.length, 5);
  // Goes down until an item beginning with Base has been read. Four presses are allowed; the
  // assertion stops the loop before a fifth.
  for (let steps = 0; !spoken(player).at(-1)?.startsWith('Base'); steps += 1) {
    assert.ok(steps < 4, column.join());
    await shifted(player, 'ArrowDown');
  }
  await player.key('Enter');
  await player.focus('Bag');
  // Both presses are joined because either of them may be the one that reaches the top bar.
  assert.match(
    (await shifted(player, 'ArrowLeft', 'ArrowLeft')).join(),
    /Energy|Gold|Diamond|Friends|Messages|Guide|Base/,
  );
});

test('whoever only goes on to the left hears all of the top bar, wherever he begins', async () => {
  for (const panel of ['main/GameMainPanel', 'achievement/achievementPanel']) {
    const player = await onPanel(panel, { account: 'test001' });
    await player.wait(5);
    // Of fourteen presses the first two may be spent on the way to the bar. The last twelve must
    // all be different, so none of them repeats or skips back.
    const heard = await shifted(player, ...Array<KeyName>(14).fill('ArrowLeft'));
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
  // Two presses follow each other without a pause, and only one item is spoken for both.
  assert.equal(spoken(player).length, before + 1);
  assert.ok(!hasHeard(player, /Click/));
});

test('Shift and an arrow pressed together are a step each time, however quickly they follow', async () => {
  const ends: (string | undefined)[] = [];
  // The run with a full second between presses sets the measure: with pauses of 0.3, 0.2 and 0.05
  // seconds the same five presses must end on the same item. The 4 in the comparison is the number
  // of these pauses.
  for (const pause of [1, 0.3, 0.2, 0.05]) {
    const player = await onPanel('main/GameMainPanel', { account: 'test001' });
    await player.wait(5);
    for (let presses = 0; presses < 5; presses += 1) {
      await player.holdKey('ShiftLeft', () => player.key('ArrowLeft'));
      await player.wait(pause);
    }
    await player.wait(1);
    ends.push(spoken(player).at(-1));
  }
  assert.deepEqual(ends, Array(4).fill(ends[0]));
});

test('Enter right after Shift and arrows chooses the item to which they lead, whatever he does next', async () => {
  // The number is how often the click of a choice must sound in all, and the pattern is for the
  // last thing spoken. Only a second Enter brings it to 2, so a lost or doubled choice shows in
  // the count.
  const hurries: [what: string, next: (player: GamePlayer) => unknown, chosen: number, heard: RegExp][] = [
    ['nothing more', () => {}, 1, /^Everyone against everyone/],
    ['a step on the next panel', (player) => player.key('ArrowRight'), 1, /season/],
    ['Enter again', (player) => player.key('Enter'), 2, /^Everyone against everyone/],
    ['he leaves the window', (player) => player.machine.loseKeys(), 1, /^Everyone against everyone/],
  ];
  for (const [what, next, chosen, heard] of hurries) {
    const player = await onPanel('main/GameMainPanel', { account: 'test001' });
    await player.wait(5);
    // No wait stands between the steps and Enter: the choice has to go to the item after two steps
    // down, even if it hasn't been read out yet.
    for (const _step of [1, 2]) await player.holdKey('ShiftLeft', () => player.key('ArrowDown'));
    await player.key('Enter');
    await next(player);
    await player.wait(1);
    assert.match(spoken(player).at(-1) ?? '', heard, what);
    assert.equal(timesHeard(player, 'KQ_UI_Click_Right'), chosen, what);
  }
});

/** Leads the frame to what is seen under that name, as an eye tells him. */
async function frame(player: GamePlayer, name: string): Promise<void> {
  const { platform } = player.machine;
  const goal = edgesOf(platform, name) ?? assert.fail(`${name} isn't seen`);
  const [left, lower, right] = goal;
  // The check comes before the press, so the goal has to be reached within eleven steps; a twelfth
  // is pressed but no longer looked at.
  for (let steps = 0; steps < 12; steps += 1) {
    const at = edgesOf(platform, 'MainRangeIcon');
    // The frame has arrived when all its edges equal those of the goal. Without a visible frame
    // nothing matches, and the steps are reckoned from zero.
    if (at?.join() === goal.join()) return;
    const [from = 0, bottom = 0, to = 0] = at ?? [];
    const upright = bottom > lower ? 'ArrowDown' : 'ArrowUp';
    // Sideways comes first, but only while the two don't overlap in width: a frame from 0 to 100
    // goes right to a goal from 300 to 400. Once they overlap, the lower edges decide between up
    // and down; heights grow upwards.
    const arrow = from >= right ? 'ArrowLeft' : to <= left ? 'ArrowRight' : upright;
    await player.holdKey('ShiftLeft', () => player.key(arrow));
    await player.wait(0.2);
  }
  assert.fail(`${name} isn't reached`);
}

test('by sight Shift and the arrows lead the frame to all that is seen, and Enter chooses it', async () => {
  for (const [item, panel] of [
    ['battleMenu', 'GameBattleMenuPanel'],
    ['shopAndActivity', 'MallActivityPanel'],
    ['message', 'MessagePanel'],
    ['user', 'PeopleMainPanel'],
    ['main5', 'WorldBossMainPanel'],
  ]) {
    const player = await onPanel('main/GameMainPanel', { account: 'test001', screenReader: false });
    await player.wait(1);
    // Each round starts from the same item, wherever the frame was at first. For the row "message"
    // the second call returns at once.
    await frame(player, 'message');
    await frame(player, item);
    await player.key('Enter');
    await player.wait(1);
    assert.equal(placeOf(player.machine.platform), panel);
  }
});

test('by sight Shift and the arrows also lead out of a list with a heading, and through a question', async () => {
  const player = await onPanel('shop/ShopPointPanel', { account: 'test001', screenReader: false });
  await player.wait(1);
  await frame(player, 'message');
  await frame(player, 'demo14');
  await player.key('Enter');
  await player.wait(1);
  await frame(player, 'confirm');
  await frame(player, 'itemdetails');
});

test('by sight a click finds its row and its page while the frame is beside the list', async () => {
  const player = await onPanel('bag/GameBagItemListPanel', { account: 'test001', screenReader: false });
  await player.wait(1);
  await frame(player, 'message');
  await player.press('Weapon crate');
  await player.wait(1);
  assert.match(picture(player.machine.platform), /Blueprints that raise the level/);
  await player.press('Back');
  await player.wait(1);
  // The frame is led out of the list again, since the next click has to work from there too.
  await frame(player, 'message');
  await player.pressAt('Canvas/MainChangePage/nextPage');
  await player.press('Magazine kit for mid range');
});

test('on an upright phone a slide counts far above the picture', async () => {
  const player = await onPanel('main/GameMainPanel', { account: 'test001' });
  player.machine.touch('start', 1, { x: 0, y: 1400 });
  // The finger lifts 200 to the right at the same height, which makes it a slide to the right.
  player.machine.touch('end', 1, { x: 200, y: 1400 });
  await player.hears('Team raid');
});

/*
 * Checks what a sighted player gets from the display: bars, pictures, captions, warnings and the
 * streak of a shot. Nodes are looked up by their path under the canvas, and their activity, text
 * or opacity is compared after a gesture or a batch. Most tests turn the screen reader off, and
 * the last one checks the frame around an item with the default settings.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Label, Sprite } from '../../platform/platform';
import { nodeAt } from '../driver/backstage';
import { createHand } from '../driver/hand';
import { edgesOf } from '../driver/onScreen';
import { arm, at, type Battle, monster, nodesIn, onBattle, player } from '../onBattle';

const ann = player(1, at(300, 200));
/**
 * Gives null where there is no such node, so callers use `?.`, and a closed panel can be compared
 * with null.
 */
const shown = (battle: Battle, path: string) => nodeAt(battle, `Canvas/${path}`);

test('the display shows health, guns and rounds', async () => {
  const battle = await onBattle('raid', { Players: [ann] });
  // The values lie around the borders: 800 still lights the first bar and 790 the second, while
  // 200 still lights two bars together and 100 only the last.
  for (const [Hp, bars] of [
    [1000, '1'],
    [800, '1'],
    [790, '2'],
    [500, '2'],
    [350, '3 4'],
    [200, '3 4'],
    [100, '4'],
  ] as const) {
    await battle.tell({ MpUnders: [{ PlayerId: 1, Hp }] });
    // Collects the numbers of the bars that are active, so a bar that wrongly stays lit shows up
    // as well: '1 2' instead of '2'.
    const lit = [1, 2, 3, 4].filter((bar) => shown(battle, `BattleUI/hpNode/hpProgress${bar}`)?.active);
    assert.equal(lit.join(' '), bars, `at ${Hp}`);
  }

  await battle.tell({ Changes: [{ PlayerId: 1, WeaponId: 13001, ClipSum: 17 }] });
  const pictures = [
    'weaponPos/weaponIcon1',
    'weaponPos/weaponIcon2',
    'weaponPos/weaponIcon3',
    'magazine',
  ].map((path) =>
    shown(battle, `BattleUI/IconNode/${path}`)?.component(Sprite)?.frame?.name.split('#').at(-1),
  );
  assert.deepEqual(pictures, ['arms_x3', 'arms_z3', 'arms_y3', 'danjia_jin']);
  assert.equal(shown(battle, 'BattleUI/animation/bulletBg/bulletNum')?.component(Label)?.text, '17');
  await battle.rightZone.tap();
  // One tap takes the label from 17 to 16 without another batch being told.
  assert.equal(shown(battle, 'BattleUI/animation/bulletBg/bulletNum')?.component(Label)?.text, '16');
});

test('who sees reads for a while what the others are told', async () => {
  const battle = await onBattle('raid', { Players: [ann] }, { screenReader: false });
  // A missing label reads as empty too; the match before the wait proves that the label is there.
  const captions = () => shown(battle, 'BattleUI/captions/words')?.component(Label)?.text ?? '';
  await battle.tell({ Changes: [{ PlayerId: 1, WeaponId: 13001, ClipSum: 17 }] });
  assert.match(captions(), /X3.*17 rounds/);
  await battle.wait(5);
  assert.equal(captions(), '');
  await battle.leftZone.stroke('down', 'up');
  assert.match(captions(), /Microphone off, team heard$/);
});

test('the streak of a shot ends at the enemy, or before him where the gun does', async () => {
  // An enemy 100 away gets a streak of 100. At 180 the streak stops at 140, short of him.
  for (const [distance, length] of [
    [100, 100],
    [180, 140],
  ]) {
    const Monsters = [monster(5, 300, 200 + distance)];
    const battle = await onBattle('raid', { Players: [ann], Monsters }, { screenReader: false });
    await battle.wait(0.3);
    await battle.rightZone.tap();
    const [own] = nodesIn(battle, 'player');
    assert.equal(own.find('icon/fireAnim/streak')?.height, length);
  }
});

test('who sees is shown why held fire has stopped', async () => {
  const battle = await onBattle('raid', { Players: [ann] }, { screenReader: false });
  // A missing node would count as warned, because undefined isn't 0. The check for false after the
  // short hold therefore also proves that the node exists.
  const isWarned = () => shown(battle, 'BattleUI/animation/tooHot')?.opacity !== 0;
  await battle.rightZone.hold(0.8);
  assert.equal(isWarned(), false);
  await battle.rightZone.hold(8);
  // The long hold brings on the stop, and the short one after it, harmless on its own before, must
  // now show the warning.
  await battle.rightZone.hold(0.8);
  assert.equal(isWarned(), true);
});

test('who sees is shown that his medical kit isn’t ready yet, or his hands aren’t', async () => {
  const Players = [{ ...ann, Weapons: [arm(12001), arm(16001)] }];
  const battle = await onBattle('raid', { Players }, { screenReader: false });
  const isWarned = () => shown(battle, 'BattleUI/animation/notReady')?.opacity !== 0;
  // The slide starts a reload, so the kit is asked for while the hands are busy. After three
  // seconds it works without a warning, and asking again at once comes too soon for the kit
  // itself.
  await battle.rightZone.slide('up');
  await battle.rightZone.stroke('up', 'down');
  assert.equal(isWarned(), true);
  await battle.wait(3);
  await battle.rightZone.stroke('up', 'down');
  assert.equal(isWarned(), false);
  await battle.rightZone.stroke('up', 'down');
  assert.equal(isWarned(), true);
});

test('a tap on an empty gun flashes everywhere but in a raid', async () => {
  for (const [mode, flashes] of [
    ['raid', false],
    ['survival', true],
  ] as const) {
    // The clip is empty from the start, so the first tap already finds no round.
    const battle = await onBattle(mode, { Players: [{ ...ann, Weapons: [arm(12001, { ClipLeft: 0 })] }] });
    await battle.rightZone.tap();
    assert.equal(shown(battle, 'BattleUI/animation/fire')?.opacity !== 0, flashes, mode);
  }
});

test('who sees fights with the same gestures, and presses what the panels offer', async () => {
  const Players = [{ ...ann, Weapons: [arm(12001), arm(15003)] }];
  const battle = await onBattle('boss', { Players }, { screenReader: false });
  // A hand of its own, placed away from the buttons, so that its slide isn't taken for a press on
  // one of them.
  const besideButtons = createHand(1, () => ({ x: -540, y: 180 }), battle.machine.touch, battle.wait);
  // Each way out gets a freshly opened menu, and the panel must be gone from the tree afterwards,
  // not merely hidden.
  for (const leave of [
    () => battle.press('Back'),
    () => besideButtons.slide('up'),
    () => battle.key('Escape'),
  ]) {
    await battle.rightZone.stroke('left', 'right');
    await battle.wait(0.1);
    assert.ok(shown(battle, 'GameMapBattleMenuPanel'));
    await leave();
    assert.equal(shown(battle, 'GameMapBattleMenuPanel'), null);
  }
  await battle.rightZone.stroke('left', 'right');
  await battle.wait(0.1);
  await battle.press('Leave the battle');
  assert.equal((await battle.sent('Quits')).length, 1);
});

test('the frame goes around the whole item of a panel over the battle', async () => {
  const battle = await onBattle('raid', { Players: [ann] });
  await battle.rightZone.stroke('left', 'right');
  await battle.wait(0.1);
  const { platform } = battle.machine;
  // Without the fallback, two missing nodes could compare as equal and the test would pass with
  // nothing on the screen.
  assert.deepEqual(edgesOf(platform, 'MainRangeIcon'), edgesOf(platform, 'userHP') ?? []);
});

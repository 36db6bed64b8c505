/*
 * Opens the screens around a battle, on an account with progress or on data made for the case, and
 * checks what is said and what is asked of the server. For the victory screen, won puts energy and
 * stars in place before the panel opens, since these decide whether the next stage may begin.
 * Refusals are checked twice where it matters: by the words, and by the request that must not have
 * left.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Victory } from '../../game/battleLoneHero/LoneHeroBattleVictoryPanel';
import { mapDataModel } from '../../game/battleLoneHero/mapDataModel';
import { GdStagecfg } from '../../game/config/GdStagecfg';
import { taskDataModel } from '../../game/dailyTask/taskDataModel';
import { C2S_SET_GUIDE_REQUEST } from '../../game/proto/MessageAccount_pb';
import {
  C2S_GD_BATTLE_START_REQUEST,
  S2C_GD_FIGHT_END_RESPONSE,
  S2C_GD_STAGE_LIST_RESPONSE,
} from '../../game/proto/MessageGudan_pb';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { panelOf, timesSent } from '../driver/backstage';
import { onPanel } from '../onPanel';
import { onLanes } from './onLanes';

const account = 'test001';

test('the lists open where the player has got to, keep what is locked shut, and lead back', async (t) => {
  const player = await onPanel('battleLoneHero/LoneHeroMainPanel', { account });
  await player.hears(/^Star score 39\. Fire power \d+\./);
  // The account stands at stage 5 of chapter 2. Six stars to a stage make 48 for its eight stages.
  await player.choose('chapter 2, stage 5');
  await player.hears('Chapter 2, Gull Island, \n15 of 48 stars');
  await player.choose('Chapter 5');
  await player.hears(/^Locked\. Clear the chapter/);
  await player.choose('Chapter 2');
  await player.hears('Stage 6, Soft shoes, \n0 of 6 stars');
  await player.choose('Stage 7');
  await player.hears(/^Locked\. Clear the stage/);
  // Without a replacement the mock still runs the real method and merely records its calls; it is
  // undone when the test ends.
  const achieved = t.mock.method(taskDataModel, 'checkChapterAchievement');
  // The stars are set in the model itself, without the server. Three for each difficulty make the
  // 6 of 6 that is heard below.
  for (const stage of Object.values(mapDataModel.stageInfo)) stage.normalstar = stage.eliteStar = 3;
  await player.slide('up');
  assert.deepEqual([...new Set(achieved.mock.calls.map(({ arguments: [chapter] }) => chapter))], [10001]);
  await player.choose('Chapter 1,');
  await player.hears('Stage 1, Night watch, \n6 of 6 stars');
  await player.doubleTap();
  await player.hears(/^A black fog.* at the gate\.$/);
  for (const place of ['Stage 1', 'Chapter 1,', 'Star score', 'Lone Hero']) {
    await player.slide('up');
    await player.hears(place);
  }
});

test('a new stage promises its first rewards, and refuses what needs stars', async () => {
  const player = await onPanel('battleLoneHero/LoneHeroChapterlListPanel', { account });
  await player.choose('Chapter 2', 'Stage 6');
  await player.focus('Enemies: infantry, commando');
  await player.focus('First clear: ');
  await player.choose('Elite battle');
  await player.hears('Win three stars in the normal battle first');
  await player.choose('Sweep normal, \nneeds three stars');
  await player.hears('Win three stars first');
});

test('a sweep pays at once and takes a ticket, as long as tickets and energy last', async () => {
  const player = await onPanel('battleLoneHero/LoneHeroChapterlListPanel', { account });
  await player.choose('The Fog,', 'Stage 1');
  await player.focus('Normal battle,\n3 of 3 stars, \nRewards: ');
  // Five elite sweeps take the tickets from 10 to 5. The reward has to be confirmed each time
  // before the next sweep can be chosen.
  for (const left of [10, 9, 8, 7, 6]) {
    await player.choose(`Sweep elite, \n${left} tickets left`);
    await player.hears('Received Z3 blueprint');
    await player.choose('Confirm');
  }
  await player.choose('Sweep normal, \n5 tickets left');
  await player.hears('Not enough energy');
  // The battle is refused with the same words as the sweep, so the pause keeps the two speeches
  // apart.
  await player.wait(3);
  await player.choose('Normal battle');
  await player.hears('Not enough energy');

  player.server.run(`give ${account} 1 4 25`);
  await player.hears('Received Energy', 15);
  await player.choose('Confirm');
  for (let sweep = 0; sweep < 5; sweep += 1) await player.choose('Sweep normal', 'Confirm');
  await player.choose('Sweep normal, \n0 tickets left');
  await player.hears(/^Not enough/);
  // Five elite and five normal sweeps make ten. The refused ones, for lack of energy or tickets,
  // have sent nothing.
  assert.equal(timesSent(player, /C2S_GD_SWEEP_REQUEST/), 10);
});

/** The victory screen after a stage; the player has three stars in stage 2 and none in stage 3. */
function won(stageId: number, more: Partial<Victory> = {}, energy = 50) {
  // The digits of starStr stand for the second and third star; the first is for the victory
  // itself. A health of 0.996 is told as 99%, cut off rather than rounded up.
  const fight = { result: 1, stageId, normal: 1, starStr: '11', killnum: 9, bottomnum: 2, HPString: 0.996 };
  return onPanel('battleLoneHero/LoneHeroBattleVictoryPanel', {
    data: { ...fight, info: GdStagecfg[stageId], ...more },
    before(server) {
      server.says(S2C_CURRENCY_INFO_RESPONSE, { energy });
      server.says(S2C_GD_STAGE_LIST_RESPONSE, { List: [{ Stageid: 1000102, Normalstar: 3 }] });
    },
  });
}

test('a victory tells its stars by fanfare and in words', async () => {
  const cases = [
    ['11', 3, 'won won won'],
    ['01', 2, 'won missed won'],
    ['00', 1, 'won missed missed'],
    ['', 2, 'won missed missed'],
  ] as const;
  for (const [starStr, fanfare, states] of cases) {
    const player = await won(1000501, { starStr, normal: 2 });
    await player.hears(`KQ_UI_GD_Succes${fanfare}`);
    await player.slide('right');
    const { speech = '' } = await player.hears(/at most 3 groups.*at least 80%/s);
    // Takes the word after each "star ", so that 01 must read as won, missed, won. Without a match
    // the result is undefined and the check fails.
    assert.equal(speech.match(/(?<=star )\w+/g)?.join(' '), states);
    await player.focus('Health left: 99%');
  }
});

test('the health that is left stays between nothing and all, whatever the server says', async () => {
  // 996 of 1000 must be cut to 99, yet 570 must give 57, although 0.57 * 100 is 56.99999999999999
  // in floating point. A maximum of 0 gives 0 instead of infinity, and 1500 and -5 are held to 100
  // and 0.
  for (const [Playerhp, Playermaxhp, told] of [
    [250, 1000, 25],
    [570, 1000, 57],
    [996, 1000, 99],
    [250, 0, 0],
    [1500, 1000, 100],
    [-5, 1000, 0],
  ]) {
    // The maximum comes with the start of the battle and the health with its end, so both messages
    // are needed for the share.
    const player = await onLanes({ Playermaxhp });
    player.server.says(S2C_GD_FIGHT_END_RESPONSE, { Result: 1, Stageid: 1000101, Normal: 1, Playerhp });
    await player.hears(/^Victory$/);
    await player.focus(`Health left: ${told}%`);
  }
});

test('rewards are told by what has come, and only a first normal clear moves the guide on', async () => {
  // What is told is addCount, the gain, not count: 500 gold, not 9000.
  const gold = { type: 1, id: 3, count: 9000, addCount: 500 };
  // A new level can make the gain negative. The screen then tells 5 experience for a normal battle
  // and 10 for an elite one.
  const afterNewLevel = { type: 1, id: 8, count: 1, addCount: -107 };
  const cases: [number, Partial<Victory>, told: string, steps: number[]][] = [
    [
      1000101,
      { first: [gold], reward: [afterNewLevel] },
      'First clear: Gold:500, Rewards: Experience:5',
      [2001, 1021],
    ],
    [1000204, { first: [gold] }, 'First clear: Gold:500', [3001, 2031]],
    [1000101, { first: [gold], reward: [afterNewLevel], normal: 2 }, 'Experience:10', []],
    [1001012, { reward: [gold, afterNewLevel] }, 'Rewards: Gold:500, Experience:5', []],
  ];
  for (const [stage, victory, told, steps] of cases) {
    const player = await won(stage, victory);
    await player.focus(told);
    assert.deepEqual(
      player.server.asked(C2S_SET_GUIDE_REQUEST).map(({ tid }) => tid),
      steps,
    );
  }
});

test('the next stage begins at the same difficulty, or he hears why not', async () => {
  // Energy of 5 is enough for a normal battle; an elite one needs 10, so 9 is refused. After
  // 1000106 comes the first stage of the next chapter, and an elite stage opens only with three
  // normal stars, which 1000103 lacks.
  const cases: [stage: number, normal: number, energy: number, outcome: string | number][] = [
    [1000106, 1, 5, 1000201],
    [1000101, 2, 10, 1000102],
    [1000101, 2, 9, 'Not enough energy'],
    [1000102, 2, 10, 'Win three stars'],
    [1001012, 1, 50, 'That was the last stage'],
  ];
  for (const [stage, normal, energy, outcome] of cases) {
    const player = await won(stage, { normal }, energy);
    await player.choose('Next stage');
    if (typeof outcome === 'string') await player.hears(new RegExp(`^${outcome}`));
    // Half a second gives a request that should not be sent the time to show itself.
    await player.wait(0.5);
    const asked = typeof outcome === 'number' ? [{ Stageid: outcome, Normal: normal }] : [];
    assert.deepEqual(player.server.asked(C2S_GD_BATTLE_START_REQUEST), asked);
  }
});

test('a defeat leads to the four places at which he can get stronger', async () => {
  for (const [link, panel] of [
    ['Get energy', 'energyMainPanel'],
    ['Go to the store', 'ShopCommonPanel'],
    ['Improve your weapons', 'EquipMainPanel'],
    ['Go training', 'TrainingBaseMainPanel'],
  ]) {
    const data = { info: GdStagecfg[1000101], normal: 1, killnum: 3, time: 40_000 };
    const player = await onPanel('battleLoneHero/LoneHeroBattleDefeatPanel', { account, data });
    await player.choose(link);
    await player.wait(1);
    assert.equal(panelOf(player), panel);
  }
});

test('whoever lacks energy is told the way to more', async () => {
  const player = await won(1000101, { normal: 2 }, 9);
  await player.choose('Next stage');
  const { speech = '' } = await player.hears('Not enough energy');
  // The item is taken from the spoken advice and then followed, so the advice must name a real
  // entry. If nothing matches, assert.fail throws before the result is taken apart.
  const [, item] = /until you hear ([^,]+),/.exec(speech) ?? assert.fail(speech);
  await player.goTo(item, 'Energy pack');
});

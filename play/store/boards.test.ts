/*
 * Opens the rank boards from their menus and lobbies and checks the player's own row, the order of
 * places, the rewards and the way back. Tests that start with an account get their answers from
 * the fake server. Those that start with before speak for the server themselves: they answer by
 * hand, some after reading what was asked, so an answer can be empty, late or meant for another
 * board. The answers written here do not name their board, so what happens when he leaves one
 * before its answer is in gets tests of its own.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { UIManager } from '../../game/Manager/core/UIManager';
import { S2C_USER_INFO_RESPONSE } from '../../game/proto/MessageAccount_pb';
import {
  C2S_GET_RANK_REQUEST,
  S2C_ARMS_SCORE_RANK_DATA_RESPONSE,
  S2C_KING_DUM_RANK_DATA_RESPONSE,
} from '../../game/proto/MessageRank_pb';
import { rankDataModel } from '../../game/rank/rankDataModel';
import { speakingTime } from '../../platform/platform';
import type { FakeServer } from '../driver/fakeServer';
import { onPanel } from '../onPanel';

const account = 'test001';
/** Without a city a player is ranked in his country. */
const before = (server: FakeServer) =>
  server.says(S2C_USER_INFO_RESPONSE, { id: 7, name: 'Ann', countrycode: 44 });

test('on each board the player comes first, and the server ranks him by what his client knows of him', async () => {
  const menus = [
    [
      'equip/EquipRankListPanel',
      /^You, place \d+\. Fire power 4470: long range 1290, .* armour 600\. China$/,
    ],
    ['battleHegemony/HegemonyRankListPanel', /^You, place \d+\. Iron 2\. China$/],
    ['battleLoneHero/LoneHeroRankListSelectPanel', /^You, place \d+\. 39 stars, Corporal 2\. China$/],
    [
      'trainingBase/TrainingRankListPanel',
      /^You, place \d+\. Training 3: strength 1, agility 1, focus 1\. China$/,
    ],
  ] as const;
  for (const [menu, own] of menus) {
    const player = await onPanel(menu, { account });
    for (const [board, best] of [
      ['Regional board', /^Place 1, Lin\..*China$/],
      ['Board of all servers', /^Place 1, Viktor\..*Russia$/],
    ] as const) {
      await player.choose(board);
      const { speech = '' } = await player.hears(own);
      await player.slide('right');
      await player.hears(best);
      // The first number in his own line is his place. From the row of place 1 it takes one step
      // fewer than that: place 4 is three steps on, and the row there must read the same as the
      // line at the top.
      const place = Number(speech.match(/\d+/));
      for (let row = 1; row < place; row += 1) await player.key('ArrowRight');
      await player.hears(speech);
      await player.slide('up');
    }
  }
});

test('the boards of raids and survival lead back to the lobby that has opened them', async () => {
  for (const [lobby, source] of [
    ['battleTeamRaid/TeamRaidMainPanel', 'team'],
    ['battleSingleSurvive/SingleSurviveMainPanel', 'survive'],
  ]) {
    const player = await onPanel(lobby, { account });
    await player.choose('Rank boards');
    assert.equal(rankDataModel.source, source);
    await player.choose('Regional board');
    await player.hears('You, not ranked. Score 0. China');
    // The first slide leaves the board, the second its menu. The lobby is then looked up by the
    // part of its path after the slash.
    await player.slide('up');
    await player.slide('up');
    assert.ok(UIManager.getInstance().getPanel(lobby.split('/')[1]));
  }
});

test('the training base leads to its boards', async () => {
  const player = await onPanel('trainingBase/TrainingListPanel', { account, screenReader: false });
  await player.press('Rank boards', 'Board of all servers', 'test001');
  await player.wait(0.1);
});

test('a row tells what its place brings, week by week, and the way back keeps the period', async () => {
  const player = await onPanel('battleHegemony/HegemonyRankListPanel', { account });
  await player.choose('Board of all servers, last period');
  await player.hears(/^Place 1, Viktor/);
  await player.choose('Place 14,');
  await player.hears('Week 1, reward for places 11 to 20: Muzzle kit for long range 80, Gold 15000');
  await player.focus(
    'Week 4, reward for places 11 to 20: Diamonds 1088, Gold 15000, Champion crate 12, Parts crate 6',
  );
  await player.slide('up');
  await player.hears(/^Place 1, Viktor/);
  await player.slide('up');
  await player.choose('Regional board');
  await player.hears(/^You, place 4/);
  // The region's tiers end with the third place.
  await player.doubleTap();
  // Lands on the first row only because the tap on place 4 has opened nothing; a panel of rewards
  // would have taken the focus.
  await player.slide('right');
  await player.hears('Place 1, Lin');
});

test('each board of a menu asks for its own region and period', async () => {
  const player = await onPanel('equip/EquipRankListPanel', { before });
  for (const [board, areacode, backup] of [
    ['Regional board', 44, 0],
    ['Board of all servers', 0, 0],
    ['Regional board, last period', 44, 1],
    ['Board of all servers, last period', 0, 1],
  ] as const) {
    await player.choose(board);
    // One request is expected in each round, although four are made in all: asked gives what has
    // come in since it was last read. Region 0 stands for all servers, and backup 1 for the last
    // period.
    assert.deepEqual(player.server.asked(C2S_GET_RANK_REQUEST), [{ type: 3, areacode, backup }], board);
    player.server.says(S2C_ARMS_SCORE_RANK_DATA_RESPONSE, { list: [{ userid: 1, name: 'Bob', index: 1 }] });
    await player.focus('Place 1, Bob');
    await player.slide('up');
  }
});

test('the arms boards of the region and of all servers each have their own rewards', async () => {
  const player = await onPanel('equip/EquipRankListPanel', { account });
  for (const [board, place, reward] of [
    ['Regional board', 1, 'Reward for first place: Gold 10000, Parts crate 3'],
    ['Board of all servers', 14, 'Reward for places 11 to 20: Gold 12000, Parts crate 1'],
  ] as const) {
    await player.choose(board, `Place ${place},`);
    await player.hears(reward);
    for (const _panel of [1, 2]) await player.slide('up');
  }
});

test('an empty board says so, and leads back once he has heard that or where he has gone meanwhile', async () => {
  for (const walksOn of [false, true]) {
    const player = await onPanel('equip/EquipRankListPanel', { before });
    await player.choose('Regional board');
    player.server.says(S2C_ARMS_SCORE_RANK_DATA_RESPONSE);
    let last = await player.hears('Nothing here yet');
    if (walksOn) {
      await player.slide('left');
      last = await player.hears('You, not ranked');
    }
    const menu = await player.hears(/^Regional board$/, 15);
    // The way back must not cut off what he hears. If he has walked on to his own line, the time
    // counts from that line and not from the news that the board is empty.
    assert.ok(menu.at - last.at > speakingTime(last.speech ?? ''));
  }
});

test('the answer to a board that was left gives way to its twin’s, and odd rows are told as far as they go', async () => {
  const player = await onPanel('battleHegemony/HegemonyRankListPanel', { before });
  await player.choose('Regional board');
  await player.slide('up');
  await player.choose('Board of all servers');
  assert.deepEqual(
    player.server.asked(C2S_GET_RANK_REQUEST).map(({ areacode }) => areacode),
    [44, 0],
  );
  // The codes 999 stand for a region and a rank outside the game's tables. The row must still be
  // told, with its place, name and what can be made of the rank.
  const row = (userid: number, name: string, index: number) => ({
    userid,
    name,
    index,
    areacode: 999,
    dum: 999,
  });
  // Answers the regional board, which he has left, while he is on the one of all servers. It may
  // be shown for the moment, but the second answer has to replace it whole, so Near must be gone
  // at the end.
  player.server.says(S2C_KING_DUM_RANK_DATA_RESPONSE, { list: [row(1, 'Near', 1)] });
  await player.hears('You, not ranked');
  player.server.says(S2C_KING_DUM_RANK_DATA_RESPONSE, { list: [row(2, 'Far', 1), row(7, 'Ann', 9)] });
  await player.hears('You, place 2.');
  await player.focus('Place 1, Far. Hegemon 79. ');
  await player.focus('You, place 9.');
  await assert.rejects(player.focus('Near'));
});

test('the empty answer to a board that was left does not lead away from its twin, by ear or by sight', async () => {
  for (const screenReader of [true, false]) {
    const player = await onPanel('equip/EquipRankListPanel', { before, screenReader });
    const choose = screenReader ? player.choose : player.press;
    await choose('Regional board');
    await player.key('Escape');
    await choose('Board of all servers');
    // The empty list answers the board he has left, the other one the board he is on. An empty
    // board leads back after a while, so the row is looked for only after 15 more seconds, when a
    // return set off by the first list would have happened.
    for (const list of [[], [{ userid: 2, name: 'Far', index: 1 }]]) {
      player.server.says(S2C_ARMS_SCORE_RANK_DATA_RESPONSE, { list });
      // As long as it took him to get from one to the other.
      await player.wait(1);
    }
    await player.wait(15);
    await (screenReader ? player.focus('Place 1, Far') : player.press('Far'));
  }
});

test('a board that got no answer comes when it is opened again, and so does its twin', async () => {
  const player = await onPanel('equip/EquipRankListPanel', { account });
  player.server.run('silent 10075');
  await player.choose('Regional board');
  await player.wait(0.1);
  // The same command again ends the silence, as the boards below do get their answers. The request
  // made before it stays unanswered and must block neither the twin nor the board itself.
  player.server.run('silent 10075');
  for (const [board, best] of [
    ['Board of all servers', 'Place 1, Viktor'],
    ['Regional board', 'Place 1, Lin'],
  ]) {
    await player.slide('up');
    await player.choose(board);
    await player.hears('You, place');
    await player.focus(best);
  }
});

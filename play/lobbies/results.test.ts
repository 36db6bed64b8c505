/** What the results of the field battles say. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gameFBDataModel } from '../../game/battle/gameFBDataModel';
import { range } from '../../game/config/rows';
import { S2C_SOLDIER_KING_FINISH_RESPONSE } from '../../game/proto/MessageBattle_pb';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { panelOf } from '../driver/backstage';
import { timesHeard } from '../driver/transcript';
import { campaigner, enterStage } from '../loneHero/campaigner';
import { modeNames } from '../modes';
import { at, onBattle, player as toldPlayer } from '../onBattle';
import { onPanel } from '../onPanel';
import { play } from '../play';
import { noon } from './noon';

/**
 * The plain numbers of a result, spread into the data of several panels. The spoken texts below
 * repeat them, so a change here has to be made there, too.
 */
const figures = { bosskillnum: 2, monsterkillnum: 27, time: 95, score: 1480 };
const gold = { type: 1, id: 3 };

test('rewards are told by what has come, ten at most', async () => {
  // The total stays at 500 while addCount differs from row to row. A line that says Gold:1 to
  // Gold:10 thus proves that the gain is told and not the total. Only an addCount of 0, as in the
  // last case, falls back on count and gives Gold:12.
  const many = range(1, 11).map((addCount) => ({ ...gold, count: 500, addCount }));
  const cases: [panel: string, reward: object[] | undefined, line: RegExp][] = [
    ['battleTeamRaid/TeamRaidVictoryPanel', many, /^Rewards: Gold:1,.*,Gold:10,$/],
    ['battleTeamRaid/TeamRaidVictoryPanel', undefined, /^Rewards: none$/],
    ['battleWorldBoss/WorldBossVictoryPanel', [], /^Rewards: none$/],
    ['battleSingleSurvive/SingleSurviveVictoryPanel', [], /^Rewards: none$/],
    ['battleTower/BattleTowerVictoryPanel', [], /^Rewards: none$/],
    ['battleTower/BattleTowerVictoryPanel', [{ ...gold, count: 12, addCount: 0 }], /^Rewards: Gold:12,$/],
  ];
  // A missing list and an empty one must both be read as "none". The two slides lead from the
  // first item of the result to the rewards.
  for (const [panel, reward, line] of cases) {
    const player = await onPanel(panel, { data: { ...figures, result: 1, reward } });
    await player.slide('right');
    await player.slide('right');
    await player.hears(line);
  }
});

test('the log of a survival battle names fights and loot; the cue of the exit sounds once', async () => {
  // The first fight has more loot than is told: the expected line stops at Gold:6. The second has
  // none, and its score of 1 checks the singular "point".
  const resourcesList = range(1, 8).map((sum) => ({ ...gold, sum }));
  const logList = [
    { type: 1, name: 'Mira', score: 40, resourcesList },
    { type: 2, name: 'Tomas', score: 1, resourcesList: [] },
  ];
  gameFBDataModel.userQucikExit = true;
  const player = await onPanel('battleSingleSurvive/SingleSurviveVictoryPanel', {
    data: { ...figures, logList, reward: [] },
  });
  await player.focus('Score, \n1480, \nMonsters killed, \n27, \nBosses killed, \n2, \nTime, \n95 seconds');
  await player.choose('Points in detail');
  await player.hears(/^You defeated Mira and won 40 points\. Loot won: Gold:1,.*,Gold:6,$/);
  await player.slide('right');
  await player.hears(/^Tomas defeated you and took 1 point\. $/);
  // Leaves the log for the result, which is then announced a second time. The cue must
  // nevertheless have sounded just once over both visits.
  await player.slide('up');
  await player.hears('The battle is over');
  assert.equal(timesHeard(player, 'KQ_UI_Global_WinOut'), 1);
});

test('the end of a battle for hegemony is told in figures, with the tier against that at the start', async () => {
  // The tier is judged by the total, which starts at 250, in Iron 2. Winning 60 makes 310 and Iron
  // 3, losing 55 makes 195 and Iron 1, and 0 leaves tier and total as they were, so no direction
  // is named.
  const cases: [won: number, said: RegExp][] = [
    [
      60,
      /^Tier goes up, \nIron 3, \nMerit won, \n60, \nKills, \n4, \nDamage dealt, \n900, \nSeconds survived, \n95$/,
    ],
    [0, /^ , \nIron 2, \nMerit won, \n0,/],
    [-55, /^Tier goes down, \nIron 1, \nMerit lost, \n-55,/],
  ];
  for (const [won, said] of cases) {
    const player = await onBattle(
      'hegemony',
      { Players: [toldPlayer(1, at(1000, 1600))] },
      { before: (server) => server.says(S2C_CURRENCY_INFO_RESPONSE, { zx: 250 }) },
    );
    // The new total comes ahead of the end of the battle. Here zx is the whole sum, for example
    // 310, while in the next message it is only the change, 60.
    player.server.says(S2C_CURRENCY_INFO_RESPONSE, { zx: 250 + won });
    player.server.says(S2C_SOLDIER_KING_FINISH_RESPONSE, { zx: won, killsum: 4, attsum: 900, time: 95 });
    await player.hears('The battle is over');
    await player.slide('right');
    await player.hears(said);
    await player.choose('Points in detail');
    await player.hears('You have fought no other player');
  }
});

test('whoever still shoots and reloads when his battle ends hears its result, and then can leave it', async () => {
  const inMode = async (mode: string) => {
    const player = await play({ account: campaigner, serving: noon });
    player.server.run(`battle ${mode} ${campaigner}`);
    return player;
  };
  // The list holds functions and not plays, so each play starts only when its turn comes and the
  // one before it is done.
  const battles = [...modeNames.map((mode) => () => inMode(mode)), () => enterStage(1000101)];
  for (const enter of battles) {
    const player = await enter();
    await player.wait(2);
    player.server.run(`end ${campaigner} lose`);
    // These keys steer the fight and would also leave a result. Pressed 0.4 seconds apart across
    // the end of the battle, they must not close the panel that has just opened.
    for (const key of ['ArrowUp', 'Enter', 'ArrowUp', 'Escape', 'ArrowUp'] as const) {
      await player.key(key);
      await player.wait(0.4);
    }
    const result = panelOf(player);
    assert.match(result ?? '', /(Victory|Defeat)Panel$/);
    await player.hears(/^(The battle is over|Defeat)$/, 0.5);
    await player.wait(1);
    // The same key that had no effect while the result was new now has to lead back to the lobby.
    await player.key('ArrowUp');
    await player.wait(0.1);
    assert.match(panelOf(player) ?? '', /MainPanel$/, result);
  }
});

test('a thumb that still walks, or shoots, when the battle ends leads nobody away from its result', async () => {
  for (const build of [{}, { build: { system: 'ios' } }] as const) {
    const player = await onPanel('battleTeamRaid/TeamRaidVictoryPanel', {
      data: figures,
      account: 'test001',
      ...build,
    });
    // Each round holds a finger for 0.4 seconds and then moves it by 100, like a thumb that is
    // still steering. If one of these strokes were taken for a gesture, the panel would be gone
    // and "Bosses" could not be heard.
    for (const x of [-900, -700, -500]) {
      player.machine.touch('start', 1, { x, y: 300 });
      await player.wait(0.4);
      player.machine.touch('move', 1, { x, y: 400 });
      await player.wait(0.2);
      player.machine.touch('end', 1, { x, y: 400 });
      await player.wait(0.1);
    }
    await player.slide('right');
    await player.hears('Bosses');
  }
});

test('a result can be left after a moment, also by sight and with a voice that never ends', async () => {
  // The first wait ends shortly before the result may be left, the second one shortly after it:
  // about 1 second without a screen reader, about 3 with the voice.
  for (const [options, tooSoon, later] of [
    [{ screenReader: false }, 0.7, 0.3],
    [{ build: { system: 'ios' } }, 2.7, 0.3],
  ] as const) {
    const player = await onPanel('battleTeamRaid/TeamRaidVictoryPanel', { data: figures, ...options });
    // No report that a speech has finished gets through, so the result must become free by time
    // alone.
    player.machine.host.misreport(/finished/, []);
    await player.wait(tooSoon);
    await player.key('ArrowUp');
    assert.equal(panelOf(player), 'TeamRaidVictoryPanel');
    await player.wait(later);
    await player.key('ArrowUp');
    await player.wait(0.1);
    assert.equal(panelOf(player), 'TeamRaidMainPanel');
  }
});

test('whoever has chosen something in a result can go on at once', async () => {
  const player = await onPanel('battleTeamRaid/TeamRaidVictoryPanel', { data: figures });
  await player.wait(3);
  // A deliberate choice lifts the delay. Therefore no wait stands between the sound of the click
  // and the key that leaves.
  await player.key('Enter');
  await player.hears('KQ_UI_Click_Right');
  await player.key('ArrowUp');
  await player.wait(0.1);
  assert.equal(panelOf(player), 'TeamRaidMainPanel');
});

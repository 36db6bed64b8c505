/*
 * Plays whole games against the test server and checks that a player who loses the connection, or
 * starts the game anew, ends where the server says he is: on the same field, at his result, or
 * among the doors as they stand. inBattle brings a player into a running battle, fieldOf takes a
 * picture of it that can be compared, and reconnect cuts the line and waits. The picture is taken
 * before the cut and compared after it, so the bots are told to be passive and the walk is given
 * time to end.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { panelOf, sceneOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { actors, type ModeName, nodesIn } from '../onBattle';
import { play } from '../play';

const account = 'test051';

/**
 * The loops below run over these keys. A mode added to ModeName needs its panel here before this
 * compiles, and then gets both tests.
 */
const results: Record<ModeName, string> = {
  raid: 'TeamRaidVictoryPanel',
  survival: 'SingleSurviveVictoryPanel',
  boss: 'WorldBossVictoryPanel',
  tower: 'BattleTowerVictoryPanel',
  hegemony: 'HegemonyVictoryPanel',
};

async function inBattle(mode: string, phasePace = 1): Promise<GamePlayer> {
  const player = await play({ account, serving: { settings: { phasePace } } });
  player.server.run(`battle ${mode} ${account}`);
  player.server.run(`bots ${account} passive`);
  // A raid's first monsters come after a breather.
  await player.wait(mode === 'raid' ? 5 : 1);
  return player;
}

/** The game finds its way back by itself. */
async function reconnect(player: GamePlayer): Promise<void> {
  player.server.run(`drop ${account}`);
  await player.wait(2);
}

/** What must be the same after a return. */
function fieldOf(player: GamePlayer) {
  const own = nodesIn(player, 'player').find(({ name }) => name === 'playerFBPrefab');
  // Names are sorted so that a rebuilt field may hold its nodes in another order. Places are
  // rounded to whole units, and without an own node the place is [-1, -1].
  return {
    scene: sceneOf(player),
    actors: actors(player).sort(),
    walls: nodesIn(player, 'wall', 'build')
      .map(({ name }) => name)
      .sort(),
    place: [own?.x, own?.y].map((value) => Math.round(value ?? -1)),
  };
}

async function answersHisHands(player: GamePlayer): Promise<void> {
  // Hearing the rounds of a gun after the slide shows that the controls work again, which an equal
  // picture alone would not.
  await player.rightZone.slide('right');
  await player.hears(/ rounds$/);
}

for (const [mode, result] of Object.entries(results)) {
  test(`${mode}: a cut connection and a new start of the game both lead back to the same field`, async () => {
    const player = await inBattle(mode);
    await player.walk(90, 0.5);
    await player.wait(0.3);
    const field = fieldOf(player);
    // Two empty fields would be equal as well, so the picture must hold others and walls before it
    // is worth comparing.
    assert.ok(field.actors.length > 1 && field.walls.length > 0);

    await reconnect(player);
    await player.key('Enter');
    await answersHisHands(player);
    assert.deepEqual(fieldOf(player), field);

    const again = await play({ account, beside: player });
    await again.wait(2);
    await answersHisHands(again);
    assert.deepEqual(fieldOf(again), field);
  });

  test(`${mode}: who is away at the end comes back to his result`, async () => {
    const player = await inBattle(mode);
    // Refusing comes before the drop, or the game would be back by itself before the battle ends.
    for (const command of ['refuse on', `drop ${account}`]) player.server.run(command);
    await player.hears('No connection');
    for (const command of [`end ${account} win`, 'refuse off']) player.server.run(command);
    await player.doubleTap();
    await player.wait(4);
    assert.equal(panelOf(player), result);
  });
}

test('who is torn out of a fight hears that he is back before any other news, on a slow line, too', async () => {
  for (const late of [0.05, 0.4]) {
    const player = await inBattle('boss');
    player.server.run(`drop ${account}`);
    // Nine stalls let the answers through in bursts, over 0.45 s in the first run and 3.6 s in the
    // second.
    for (let answers = 0; answers < 9; answers += 1) {
      player.line.stall('answers');
      await player.wait(late);
      player.line.goOn();
    }
    await player.hears(/^Back to the battle\. Bosses: 1/);
  }
});

test('a connection that is cut at any moment of the start loses no battle', async () => {
  for (const frames of [0, 1, 2, 3, 6]) {
    const player = await play({ account });
    player.server.run(`battle tower ${account}`);
    // Frames are sixtieths of a second: 6 wait 0.1 s, while 0 cuts the line with no wait at all.
    if (frames > 0) await player.wait(frames / 60);
    await reconnect(player);
    await answersHisHands(player);
  }
});

test('an end that comes at any moment of the start is not lost', async () => {
  for (const frames of [0, 1, 2, 3, 6]) {
    const player = await play({ account });
    player.server.run(`battle tower ${account}`);
    if (frames > 0) await player.wait(frames / 60);
    player.server.run(`end ${account} win`);
    await player.wait(2);
    assert.equal(panelOf(player), results.tower, `after ${frames} frames`);
  }
});

for (const [mode, seconds] of [
  ['survival', 2],
  ['hegemony', 3.5],
] as const) {
  test(`${mode}: who comes back finds the doors as they are now`, async () => {
    const player = await inBattle(mode, 0.01);
    const first = fieldOf(player).walls;
    // inBattle has already waited one second, so survival is looked at after 2 s and hegemony
    // after 3.5 s.
    await player.wait(seconds - 1);
    const { walls } = fieldOf(player);
    assert.notDeepEqual(walls, first);
    const again = await play({ account, beside: player });
    await again.wait(0.5);
    assert.deepEqual(fieldOf(again).walls, walls);
  });
}

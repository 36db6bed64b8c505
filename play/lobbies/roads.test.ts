/** From the main menu into each battle on the field, to its result, and back. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { itemDataModel } from '../../game/bag/itemDataModel';
import { levelcfg } from '../../game/config/levelcfg';
import { Counter, Kind } from '../../server/goods/goods';
import { sceneOf, timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { spoken, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';
import { noon } from './noon';

/**
 * One row describes a whole journey. The mode is at once the item chosen in the main menu and the
 * title of the test, so it has to match the spoken text.
 */
interface Road {
  mode: string;
  /** What is chosen in the lobby, one after the other. */
  steps: string[];
  /**
   * Compared exactly with the running scene, both after the first start and after the cut.
   */
  scene: string;
  /** The first words of a won battle's result. */
  result: string;
  /** What the lobby says afterwards. */
  after: string;
}

/**
 * The order counts: the test of the tower takes its road by index, as roads[4]. The limited modes
 * begin with 3 entries and so end with 2, while the tower counts floors and goes from 3 to 4.
 */
const roads: Road[] = [
  {
    mode: 'Team raid',
    steps: ['Find a battle'],
    scene: 'GameFBPveScene',
    result: 'The battle is over',
    after: '2 entries left',
  },
  {
    mode: 'Survival',
    steps: ['Find a battle'],
    scene: 'GameSSPveScene',
    result: 'The battle is over',
    after: '2 entries left',
  },
  {
    mode: 'Hegemony',
    steps: ['Find a battle'],
    scene: 'GameBWPveScene',
    result: 'Victory',
    after: '2 entries left',
  },
  {
    mode: 'World boss',
    steps: ['Challenge', 'Challenge'],
    scene: 'GameBSPveScene',
    result: 'The battle is over',
    after: '2 entries left',
  },
  {
    mode: 'Battle tower',
    steps: ['Fight on this floor'],
    scene: 'GameWJPveScene',
    result: 'Floor cleared',
    after: 'Floor 4',
  },
];

/**
 * Goes from a new play to a battle that is one second old. The scene is checked here, so a test
 * that fails later has at least started in the right place.
 */
async function intoBattle({ mode, steps, scene }: Road): Promise<GamePlayer> {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose(mode, ...steps);
  await player.hears('The battle begins', 10);
  await player.wait(1);
  assert.equal(sceneOf(player), scene);
  return player;
}

for (const road of roads) {
  test(`${road.mode}: a cut connection leads back into the battle, and its end to the result`, async () => {
    const player = await intoBattle(road);
    player.server.run('drop test001');
    await player.wait(3);
    // The snapshot is asked for once on the first entry and once after the cut. A count of 1 would
    // mean that he came back without the state of the battle.
    assert.deepEqual([sceneOf(player), timesSent(player, /SNAPSHOT/)], [road.scene, 2]);
    // The start is told again with the new session, and mustn't be taken for a new one.
    assert.equal(timesHeard(player, /The battle begins/), 1);
    player.server.run('end test001 win');
    await player.hears(road.result);
    // A new result can't be left in its first moments, so the slide up would have no effect
    // without this wait.
    await player.wait(3);
    await player.slide('up');
    await player.focus(road.after);
  });
}

test('the tower goes on from its result, and a lost floor is tried again', async () => {
  // The tower begins on floor 3. Winning it opens floor 4, and because that one is then lost, the
  // lobby must still say "Floor 4" at the end.
  const player = await intoBattle(roads[4]);
  player.server.run('end test001 win');
  await player.hears('Floor cleared');
  await player.focus('Tower crate:1');
  await player.choose('Next stage');
  await player.hears('The battle begins');
  await player.wait(1);
  player.server.run('end test001 lose');
  await player.hears('Defeat');
  await player.focus('Try again');
  await player.slide('up');
  await player.hears('Floor 4');
});

test('a raid that brings a new level tells the experience that it has brought', async () => {
  const player = await play({ account: 'test001' });
  // One point short of the level's end. Of the 20 points that the raid brings, 1 fills the level
  // and 19 remain, which gives level 13 with 19 at the end.
  player.server.run(`give test001 ${Kind.counter} ${Counter.experience} ${levelcfg[12].exp - 1}`);
  player.server.run('battle raid test001');
  await player.wait(1);
  player.server.run('end test001 win');
  await player.hears('The battle is over');
  await player.focus('Experience:20,');
  assert.deepEqual([itemDataModel.level, itemDataModel.experience], [13, 19]);
});

test('a start finds the player in whichever menu he is', async () => {
  const player = await play({ account: 'test001', serving: noon });
  // He goes two menus deep into one mode, and then a battle of another mode begins. The start must
  // not depend on the lobby that belongs to it.
  await player.choose('Team raid');
  await player.choose('Rules');
  await player.hears('A team of three');
  player.server.run('battle survival test001');
  await player.hears('The battle begins');
  await player.wait(1);
  assert.equal(sceneOf(player), 'GameSSPveScene');
});

test('a lobby that is left open over midnight offers the new entries', async () => {
  for (const lobby of ['battleTeamRaid/TeamRaidMainPanel', 'battleSingleSurvive/SingleSurviveMainPanel']) {
    // Empties the entries of both lobbies in the client's model only, so one function serves
    // either panel. The void keeps the callback from returning the model.
    const before = () => void Object.assign(itemDataModel, { fbEnterNum: 0, fishEnterNum: 0 });
    const player = await onPanel(lobby, { account: 'test001', before });
    await player.focus('0 entries left today');
    // Moves the server's clock on by one day, which is 86400 seconds. The lobby stays open
    // meanwhile and has to learn of the new entries by itself.
    player.server.run('clock +86400');
    await player.wait(3);
    await player.slide('left');
    await player.focus('3 entries left today');
  }
});

test('a connection that is cut during the search costs no entry', async () => {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose('Team raid');
  await player.choose('Find a battle');
  await player.hears('Searching');
  player.server.run('drop test001');
  await player.hears('Lone Hero');
  // A search takes about 5 seconds to find a battle. After 10, one that was still running for him
  // would have started and taken an entry.
  await player.wait(10);
  await player.choose('Team raid');
  await player.focus('3 entries left');
});

test('a milestone is claimed once, and then stands last', async () => {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose('Battle tower');
  await player.hears('Floor 3, first cleared by Mira');
  await player.choose('Milestone');
  await player.hears(/^Floor 1, first cleared by Mira,Gold:1000,Serum A:5,,reward ready/);
  await player.doubleTap();
  await player.hears('Received Gold:1000,Serum A:5');
  await player.choose('Confirm');
  // The claimed milestone of floor 1 has given up its first place, so the focus now falls on floor
  // 10.
  await player.hears(/^Floor 10,/);
  // This floor is not reached yet. Choosing it must send nothing, so the single request counted
  // below is the one for floor 1.
  await player.choose('Floor 20, nobody');
  await player.wait(1);
  assert.equal(timesSent(player, /C2S_TOWER_REWARD_GET_REQUEST/), 1);
});

test('the hegemony tells its season, the tier, past seasons and what each tier gets', async () => {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose('Hegemony');
  // Both countdowns run from the midday start that noon sets, so another start would give other
  // words here.
  await player.focus('Week 4 of the season. The week ends in: 3 days and 11 hours');
  await player.focus('3 entries left today. \nCloses in: 11 hours');
  await player.choose('Your tier is Iron 2, with 250 of 300');
  // The flag s lets the dots run across the line breaks between the figures, so that only the ones
  // of interest need to be written out.
  await player.hears(
    /^Season 1, \nHighest tier, \nIron 2, \nBest place, \n87, .*Kills per death, \n1\.1, .*lost, \n20$/s,
  );
  await player.focus('Season 3');
  await player.slide('up');
  await player.choose('Season reward for Iron,Gold 5000');
  await player.focus('Season reward for Hegemon,Gold 40000');
});

test('who has no past seasons hears so, and is back in the lobby', async () => {
  const player = await onPanel('battleHegemony/HegemonyHistoricalDataPanel', { account: 'test051' });
  await player.hears('no past seasons');
  // Nothing is pressed between the two sentences: the empty panel has to close by itself and give
  // way to the lobby.
  await player.hears('Everyone against everyone');
});

test("no mate's name talks over the difficulty of a raid", async () => {
  for (const seed of [1, 4, 9]) {
    const player = await play({ account: 'test001', serving: { ...noon, seed } });
    await player.wait(2);
    // Marks the place in the transcript from which speech counts, so the words of the main menu
    // are left out.
    const before = player.heard.length;
    player.server.run('battle raid test001');
    await player.wait(3.9);
    // The whole list is compared, so a name spoken before or after the announcement fails just as
    // one that interrupts it. Several seeds are tried because the server's chance depends on them.
    assert.deepEqual(spoken(player, before), ['The battle begins. Village. Easy'], `seed ${seed}`);
  }
});

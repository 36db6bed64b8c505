/** What a long time of playing has brought, from the server's record to the field. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { componentlevelcfg } from '../../game/config/componentlevelcfg';
import type { Account } from '../../server/accounts/account';
import { Counter, Kind } from '../../server/goods/goods';
import { recordOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { timesHeard } from '../driver/transcript';
import { modeNames } from '../modes';
import { nodesIn } from '../onBattle';
import { FieldPilot } from '../pilot/FieldPilot';
import { play } from '../play';

const login = 'test001';

/**
 * The change goes straight into the server's record, so it has to come after play: recordOf fails
 * for an account that has not entered. The two seconds after the drop let the client return before
 * a test goes on.
 */
async function veteran(grow: (account: Account) => void): Promise<GamePlayer> {
  const player = await play({ account: login });
  grow(recordOf(player, login));
  // A new connection tells the client.
  player.server.run(`drop ${login}`);
  await player.wait(2);
  return player;
}

/** The arms that he began with, and each of their parts as far as that level allows. */
function raiseArms({ arms }: Account, level: number): void {
  for (const arm of [11001, 12001, 13001, 14001].map((id) => arms[id])) {
    arm.level = level;
    for (const { id, level: partLevel, arms_level } of Object.values(componentlevelcfg)) {
      // The id without its last three digits names the part: 12005 would give part 12.
      const part = Math.floor(id / 1000);
      // Each fitting row overwrites the one before, so the last in the table's order stays. A part
      // that the arm lacks, or holds as 0, is left as it is.
      if (arm.components[part] && arms_level <= level) arm.components[part] = partLevel;
    }
  }
}

test('training and both cards serve in every mode', async () => {
  const player = await veteran(({ training }) =>
    Object.assign(training.values, { 1: 9999, 2: 9999, 3: 9999 }),
  );
  for (const card of ['week', 'month']) player.server.run(`card ${login} ${card} 1`);
  for (const mode of modeNames) {
    player.server.run(`battle ${mode} ${login}`);
    player.server.run(`bots ${login} passive`);
    await player.wait(1);
    const own = nodesIn(player, 'player').find(({ name }) => name === 'playerFBPrefab') ?? assert.fail();
    // The node moves with the player, so his starting place is copied before the walk.
    const { x, y } = own;
    await player.walk(90, 0.5);
    // The walk lasts half a second, so the distance is doubled: 26 pixels make 52 a second.
    // Anything strictly between 48 and 56 passes.
    const speed = 2 * Math.hypot(own.x - x, own.y - y);
    assert.ok(Math.abs(speed - 52) < 4, `${mode}: ${speed} pixels a second`);

    // Untrained hands would still be busy with the first change.
    for (const way of ['right', 'right'] as const) {
      await player.rightZone.slide(way);
      await player.wait(0.25);
    }
    await player.hears(/X3.* rounds$/);

    const before = timesHeard(player, /reload/i);
    for (let taps = 0; taps < 56; taps += 1) {
      await player.rightZone.tap();
      await player.wait(0.15);
    }
    // Reloads from earlier modes stay in the same player's transcript, hence the count taken
    // before the taps. The dry shots are compared with zero, so one in an earlier mode would fail
    // here too.
    assert.ok(timesHeard(player, /reload/i) > before && timesHeard(player, /Fire_Dry/) === 0, mode);

    // Too near for the long gun. The test spares him the walk.
    const [monster] = nodesIn(player, 'monster');
    // A monster at 100, 200 puts him at 100, 170. Without a monster on the field this line throws.
    Object.assign(own, { x: monster.x, y: monster.y - 30, angle: 0 });
    await player.wait(0.5);
    await player.rightZone.slide('right');
    await player.hears(/Z3.* rounds$/);
    await player.wait(0.3);
    await player.rightZone.tap();
    // No slide comes before this, so the long gun has to give way without his asking.
    await player.hears(/[XY]3.* rounds$/);
    player.server.run(`end ${login} win`);
    await player.wait(1);
  }
});

test('the hardest raid is won by ear with arms of level 5', async () => {
  const player = await veteran((account) => {
    account.held[Kind.counter][Counter.level] = 81;
    raiseArms(account, 5);
  });
  player.server.run(`battle raid ${login}`);
  await new FieldPilot(player, { others: 'mates' }).fightUntil(/^The battle is over/, 610);
  // The words that end the fight fit a defeat as well, so the victory is read from the server's
  // record.
  const { mapId, result } = recordOf(player, login).lastBattle ?? assert.fail();
  assert.deepEqual([mapId, result.isWon], [10005, true]);
});

test('the top of the tower is won by ear with arms of the last level', async () => {
  const player = await veteran((account) => raiseArms(account, 10));
  player.server.run(`floor ${login} 1000`);
  await player.choose('Battle tower');
  await player.choose('Fight on this floor');
  await player.hears('KQ_UI_Player_Fall', 15);
  // Either outcome ends the wait. A defeat therefore stops the fight at once, and fails at the
  // match below.
  const { speech } = await new FieldPilot(player, { others: 'mates' }).fightUntil(/^(Floor cleared|Defeat)/);
  assert.match(speech, /cleared/);
});

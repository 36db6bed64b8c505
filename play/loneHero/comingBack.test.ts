/*
 * Cuts, delays or refuses the connection around a battle in the lanes, and checks that the player
 * gets back to it or is told why not. Some tests run against the game's own rules through
 * enterStage or play, others let the test speak for the server through onLanes or onPanel. A
 * second game started beside the first one meets the same server, and so finds the battle that the
 * first has left.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_ERROR_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { C2S_GD_BATTLE_START_REQUEST, C2S_GD_REJOIN_REQUEST } from '../../game/proto/MessageGudan_pb';
import { S2C_PVE_BATTLE_START_RESPONSE, S2C_PVE_REJOIN_RESPONSE } from '../../game/proto/MessagePve_pb';
import { recordOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { LanePilot } from '../pilot/LanePilot';
import { play } from '../play';
import { campaigner as account, enterStage } from './campaigner';
import { onLanes, usualStart } from './onLanes';

test('after a cut connection, and after a new start of the game, the battle goes on where it stood', async () => {
  const player = await enterStage(1000201);
  await player.rightZone.slide('right');
  await player.hears('Mid-range Y3');
  await player.wait(1);
  // One shot leaves 51 rounds. Hearing that number later shows that the battle was resumed, since
  // a fresh one would have a full gun.
  await player.rightZone.tap();
  const { speech: enemy = '' } = await player.hears('appears', 10);
  player.server.run(`drop ${account}`);
  await player.wait(2);
  await player.hears(enemy);
  await player.hears('Mid-range Y3, 51 rounds');

  // The second game knows nothing of the first; the enemy, the gun and its rounds can only come
  // from the server.
  const again = await play({ account, beside: player });
  for (const told of [enemy, 'Mid-range Y3, 51 rounds']) await again.hears(told);
  assert.equal(await new LanePilot(again).fightToTheEnd(), 'Victory');
  await again.focus('Groups that got through: 0');
});

/** Stage one, until a group has hurt him; then the server does as it is told. */
async function decided(...commands: string[]): Promise<GamePlayer> {
  const player = await enterStage(1000101, { upgrades: false });
  await player.hears('HitBottom', 60);
  // The order of the commands is what distinguishes the cases below, such as a drop before or
  // after the end.
  for (const command of commands) player.server.run(command);
  return player;
}

/** The whole result as the voice reads it, and what he then has. */
async function resultOf(player: GamePlayer) {
  await player.hears(/^(Victory|Defeat)$/, 10);
  const said = [];
  for (const _item of [1, 2, 3]) {
    await player.slide('right');
    said.push((await player.hears(/ /)).speech);
  }
  const { held, stages, guides } = recordOf(player, account);
  // A copy, because the server's record may go on changing while the result waits for its
  // comparison.
  return structuredClone({ said, held, stages, guides });
}

for (const outcome of ['win', 'lose']) {
  test(`${outcome}: an end that a dead connection has swallowed is told again, and paid once`, async () => {
    const [end, drop] = [`end ${account} ${outcome}`, `drop ${account}`];
    const connected = await decided(end);
    const uncut = await resultOf(connected);
    // The result has been heard and the connection is cut only now. He must come out to the menu,
    // not into the same result again.
    await connected.wait(7);
    connected.server.run(drop);
    await connected.hears(/^(Lone Hero$|Well done!)/, 20);

    // The connection is gone before the end comes. Equal goods, stages and guides show that the
    // reward was neither lost nor given twice.
    assert.deepEqual(await resultOf(await decided(drop, end)), uncut);

    // Refusing must begin before the drop, or the client could be back in time for the end. Here
    // only a newly started game hears of it.
    const gone = await decided('refuse on', drop, end);
    await gone.wait(1);
    gone.server.run('refuse off');
    assert.deepEqual(await resultOf(await play({ account, beside: gone })), uncut);
  });
}

test('a start is asked for again by a double tap, but not once the battle runs', async () => {
  const player = await onLanes(null);
  await player.hears('Waiting for the server');
  await player.slide('up');
  await player.doubleTap();
  player.server.says(S2C_PVE_BATTLE_START_RESPONSE, usualStart);
  await player.hears('KQ_CUE_Fight_Strat');
  await player.key('Enter');
  await player.wait(0.2);
  // One request from entering and one from the double tap. Neither the slide nor the Enter in the
  // running battle may add a third.
  assert.deepEqual(
    player.server.asked(C2S_GD_BATTLE_START_REQUEST),
    Array(2).fill({ Stageid: 1000101, Normal: 1 }),
  );
});

test('a refused start is explained once, and leads out of the scene', async () => {
  const player = await onLanes(null);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: ErrorCode.ERROR_FRONTSTAGENOTCLEAR });
  await player.hears('Star score', 10);
  // Counted only after he is out of the scene, so that a repetition on the way would show.
  assert.equal(player.lately(/^Locked/).length, 1);
});

test('a start that comes after an unrelated error has led him out takes him back in', async () => {
  const player = await play({ account: 'test001' });
  await player.choose('Lone Hero', 'Chapters', 'The Fog,', 'Stage 2');
  // The line must stall before he chooses, so that his request is held back and the error
  // overtakes it. Once it goes on, the server starts a battle he is no longer waiting for.
  player.line.stall('requests');
  await player.choose('Normal battle');
  await player.wait(1);
  player.server.run('error test001 12');
  await player.hears('Star score', 10);
  player.line.goOn();
  await player.hears('appears', 10);
});

test('a battle that runs already is rejoined; one that has ended meanwhile is told of', async () => {
  const player = await onLanes(null);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: ErrorCode.ERROR_BATTLEIN });
  await player.hears('Rejoining the battle');
  assert.equal(player.server.asked(C2S_GD_REJOIN_REQUEST).length, 1);
  // Only the server's word that there is no battle leads out of it.
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 12 });
  await player.wait(10);
  await player.doubleTap();
  // The first request was counted above already, so this is the one from the double tap: after ten
  // seconds and an unrelated error he is still trying to return.
  assert.equal(player.server.asked(C2S_GD_REJOIN_REQUEST).length, 1);
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: ErrorCode.ERROR_BATTLENOTIN });
  await player.hears('You are not in a battle');
  await player.hears('Star score', 10);
});

test('a battle whose stage the server does not name leads to the main menu', async () => {
  // Params carries JSON as text. One value is null, one names a stage 1, and the last has a stage
  // but lacks normal; none of them may start a battle.
  for (const Params of ['', 'null', '{"stageId":1,"normal":1}', '{"stageId":1000101}']) {
    const player = await onPanel('battleLoneHero/LoneHeroReJoinPanel', { scene: 'GameGDBattleScene' });
    // Params comes after the spread, so it replaces the usual one while the rest of the start
    // stays valid.
    player.server.says(S2C_PVE_REJOIN_RESPONSE, { ...usualStart, Params });
    await player.hears('The battle could not start');
    await player.hears(/^Lone Hero$/, 10);
    assert.ok(!hasHeard(player, 'Waiting for the server'));
  }
});

/** What a player hears of a request whose answer is slow, late or lost. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';

const unknown = /No answer from the server/;

/** He has asked for his rifle's next level, twice, on a line that stands still. */
async function upgrading(system: 'android' | 'ios' = 'android'): Promise<GamePlayer> {
  const player = await onPanel('equip/EquipMainPanel', { account: 'test001', build: { system } });
  await player.choose('Long-range gun', 'Z3 rifle', 'Z3 rifle');
  await player.focus('Upgrade cost');
  await player.slide('right');
  player.line.stall();
  await player.doubleTap();
  await player.doubleTap();
  return player;
}

const upgrades = (player: GamePlayer) => timesSent(player, /C2S_ARMS_UPDATE/);

test('a request is paid once, and what is known of it is told', async (t) => {
  await t.test('slow', async () => {
    const player = await upgrading();
    await player.wait(8);
    player.line.goOn();
    await player.hears('Upgraded');
    await player.wait(30);
    assert.deepEqual([upgrades(player), timesHeard(player, unknown)], [1, 0]);
  });

  await t.test('late', async () => {
    const player = await upgrading();
    await player.hears(unknown, 15);
    player.line.goOn();
    await player.hears('Upgraded');
    assert.equal(upgrades(player), 1);
  });

  await t.test('lost, and tried again', async () => {
    const player = await upgrading();
    player.line.loseAndGoOn();
    await player.hears(unknown, 15);
    await player.doubleTap();
    await player.hears('Upgraded');
    await player.wait(30);
    assert.deepEqual([upgrades(player), timesHeard(player, unknown)], [1, 1]);
  });

  for (const system of ['android', 'ios'] as const) {
    await t.test(`lost with the connection, on ${system}`, async () => {
      const player = await upgrading(system);
      player.server.run('drop test001');
      player.line.loseAndGoOn();
      await player.hears(unknown);
      await player.wait(30);
      assert.ok(
        hasHeard(
          player,
          /Lone Hero/,
          player.heard.findIndex(({ speech }) => speech?.match(unknown)),
        ),
      );
      assert.deepEqual([timesHeard(player, unknown), timesHeard(player, /Now worn|Upgraded/)], [1, 0]);
    });
  }
});

/** Goods when an answer is lost, late, or another's. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { JumpManager } from '../../game/Manager/core/JumpManager';
import { S2C_ENTRY_GAME_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import { S2C_SCORE_BOS_INFO_RESPONSE, S2C_SHOP_COMMON_BUY_RESPONSE } from '../../game/proto/MessageShop_pb';
import { offersOf } from '../../game/shop/offers';
import { hasHeard, spoken, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

const account = 'test001';
const [nothingBought, unknown] = [/Nothing was bought/, /not known whether/];

test('a purchase that was cut off is judged by the list of its own shop, whichever list comes first', async () => {
  for (const [count, told] of [
    [2, []],
    [1, [nothingBought]],
    [0, [unknown]],
    [undefined, [unknown]],
  ] as const) {
    const listOf = (count: number) => ({ list: [{ tid: 1004, count }] });
    const player = await onPanel('shop/ShopCommonPanel', {
      before(server) {
        server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 100_000 });
        server.says(S2C_SHOP_COMMON_BUY_RESPONSE, listOf(1));
      },
    });
    await player.choose('Sweep ticket', 'Confirm');
    player.server.hangUp();
    await player.wait(1);
    player.server.says(S2C_ENTRY_GAME_RESPONSE);
    player.server.says(S2C_SCORE_BOS_INFO_RESPONSE);
    if (count !== undefined) player.server.says(S2C_SHOP_COMMON_BUY_RESPONSE, listOf(count));
    await player.wait(30);
    assert.deepEqual(
      [nothingBought, unknown].filter((words) => hasHeard(player, words)),
      told,
      `count ${count}`,
    );
  }
});

test('whatever is bought without an answer is told once, as unknown, and can be bought again', async () => {
  for (const [panel, request, way, success] of [
    ['shop/ShopCommonPanel', 10077, ['Sweep ticket', 'Confirm'], /Received Sweep ticket/],
    ['gold/goldMainPanel', 10077, ['Confirm'], /Received Gold/],
    ['shop/ShopMysteryPanel', 10079, ['free, 2 times'], /New goods/],
    ['gacha/GachaMainPanel', 10012, ['Draw once'], /^Received/],
    ['luckyWheel/LuckyWheelPanel', 10013, ['Spin'], /^Received|No prize/],
  ] as const) {
    const player = await onPanel(panel, { account });
    if (panel.startsWith('gold')) await player.choose('Gold pack');
    player.server.run(`silent ${request}`);
    await player.choose(...way);
    await player.wait(25);
    assert.deepEqual(
      [unknown, nothingBought, success].map((words) => timesHeard(player, words)),
      [1, 0, 0],
      panel,
    );
    player.server.run(`silent ${request}`);
    await player.choose(...way);
    await player.hears(success, 7);
  }
});

test('a pack that is cut off gets one sentence', async () => {
  const player = await play({ account });
  JumpManager.getInstance().JumpPanelByName('gold/goldMainPanel');
  player.server.run('silent 10077');
  await player.choose('Gold pack', 'Confirm');
  player.server.run(`drop ${account}`);
  await player.wait(30);
  assert.deepEqual([hasHeard(player, unknown), hasHeard(player, nothingBought)], [true, false]);
});

test('prizes that come after the show are told', async () => {
  const player = await onPanel('gacha/GachaMainPanel', { account });
  player.line.stall();
  await player.choose('Draw once');
  await player.wait(8);
  player.line.goOn();
  await player.hears(/^Received/);
});

test('no slot is bought while a refresh may be filling it with other goods', async () => {
  const player = await onPanel('shop/ShopMysteryPanel', { account });
  player.line.stall();
  await player.choose('free, 2 times');
  await player.choose('Price: ', 'Confirm');
  player.line.goOn();
  await player.hears('New goods');
  assert.ok(
    offersOf.mystery().every(({ curCount }) => curCount === 0),
    spoken(player).join('\n'),
  );
});

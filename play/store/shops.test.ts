/*
 * Plays the shops in which goods are paid with diamonds, points or gold, from the offer that is
 * read out to the changed balance. With an account, the server keeps the books, and the tests
 * compare its record with what the player hears; without one, the test sends each list and answer
 * itself. Offers are found by parts of their spoken labels, so prices and counts in those strings
 * are checks too. Server commands move the clock, silence requests or cut the line to bring about
 * the rarer cases.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { menu } from '../../game/framework/layout/families';
import { globalData } from '../../game/Manager/core/globalData';
import { JumpManager } from '../../game/Manager/core/JumpManager';
import { UIManager } from '../../game/Manager/core/UIManager';
import { S2C_ERROR_RESPONSE, S2C_USER_INFO_RESPONSE } from '../../game/proto/MessageAccount_pb';
import {
  C2S_GET_SCORE_BOS_REQUEST,
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
  S2C_SCORE_BOS_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import {
  C2S_SCORE_BOS_BUY_REQUEST,
  C2S_SHOP_MYSTERY_BUY_REQUEST,
  S2C_SCORE_BOS_INFO_RESPONSE,
  S2C_SHOP_MYSTERY_INFO_RESPONSE,
} from '../../game/proto/MessageShop_pb';
import { offersOf } from '../../game/shop/offers';
import { ShopBuyPanel } from '../../game/shop/ShopBuyPanel';
import { diamondsOf, recordOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

/**
 * Starts with 2000 diamonds and 500 store points, from which the expected balances are worked out.
 */
const account = 'test001';

/**
 * Does not wait for an outcome, since the purchase may be refused. The caller has to listen for
 * the result before it checks a balance.
 */
async function buy(player: GamePlayer, goods: string): Promise<void> {
  await player.choose(goods);
  await player.choose('Confirm');
}

test('a player hears what it is, what it costs and what he has, buys it, and finds it sold out at the end', async () => {
  const player = await onPanel('shop/MallActivityPanel', { account });
  await player.choose('Store');
  await player.choose('Common shop');
  await player.hears('Large parts crate, 1. Price: Diamonds 25. Bought 0 of 1 in all.');
  await player.doubleTap();
  // The question spans several lines, hence the s flag. Between price and balance there must be
  // some text that says what the goods are.
  await player.hears(/^Large parts crate 1\. Price: Diamonds 25\. \w.*You have 2000 Diamonds$/s);
  await player.choose('Confirm');
  await player.hears('Bought. Received Large parts crate 1');
  await player.hears(/^Scout drone/, 8);
  // 2000 - 25 leaves 1975, and the server's record must hold one crate.
  assert.deepEqual([diamondsOf(player, account), recordOf(player, account).held[4][300004]], [1975, 1]);
  await player.choose('Large parts crate, 1. Price: Diamonds 25. Bought 1 of 1');
  await player.hears('Sold out');
  // The next thing after the sold-out crate is the way back, so it has moved from the first place
  // to the last.
  await player.slide('right');
  await player.hears('Back');
});

test('what the player owns or cannot pay is not asked for, and he hears why', async () => {
  const player = await onPanel('shop/ShopCommonPanel', { account });
  await buy(player, 'Y931');
  await player.hears('You own this already');
  await buy(player, 'Y932');
  await player.hears('Not enough Honour medal');
  // 2000 - 1280 leaves 720, too little for the next offer at 1580. That refusal leads on to the
  // screen with the cards, and the balance must still be 720.
  await buy(player, 'Diamonds 1280');
  await player.hears('Bought.');
  await buy(player, 'Diamonds 1580');
  await player.hears('Not enough Diamonds');
  await player.hears('Weekly card');
  assert.equal(diamondsOf(player, account), 720);
});

test('the lists of a new day are no purchase, and a sale that ends leaves the menu', async () => {
  const player = await onPanel('shop/ShopMainPanel', { account });
  await player.choose('Limited-time shop, \nTime left: 2 days');
  await buy(player, 'Treasure ticket, 1. Price: Gold 25000. Bought 0 of 7');
  await player.hears('Bought 1 of 7', 8);
  // Remembers how much has been heard, so that the earlier "Bought" does not count against the
  // check after the change of day.
  const before = player.heard.length;
  // One day passes. The new lists set the counts back, which must not be taken for a purchase; the
  // sale still has time left.
  player.server.run('clock +86400');
  await player.wait(6);
  assert.equal(hasHeard(player, /Bought\./, before), false);
  await player.slide('up');
  await player.focus('Limited-time shop');
  // Two more days make three in all, past the two that were left, so the entry disappears and the
  // next one is heard.
  player.server.run('clock +172800');
  await player.hears('Points shop', 8);
});

test('an offer that ends while its shop is open is refused with the reason', async () => {
  const player = await onPanel('shop/ShopLimitedTimePanel', { account });
  // Three days pass with the shop still open, so the offer is on the screen although its time is
  // over.
  player.server.run('clock +259200');
  await player.wait(2);
  await buy(player, 'Treasure ticket');
  await player.hears('Too late. This offer has ended.');
});

test('the points shop opens with the balance, and takes points and diamonds together', async () => {
  const player = await onPanel('shop/ShopMainPanel', { account });
  await player.choose('Points shop');
  await player.hears(
    'Scout drone, 1. Price: Store points 1. You have 500 Store points, Bought 0 of 20 today.',
  );
  await player.choose('for 600 Diamonds and 400 Store points');
  await player.hears(/Price: Store points 400, Diamonds 600\..*You have 500 Store points, 2000 Diamonds/s);
  await player.choose('Confirm');
  await player.hears('Bought.');
  await buy(player, 'for 90 Diamonds and 100 Store points. You have 100 Store points');
  await player.hears('Bought.');
  await buy(player, 'Supply crate 48');
  await player.hears('Not enough Store points');
  await player.focus('at a rate of 100%. You have 0 Store points');
  // Points: 500 - 400 - 100 = 0. Diamonds: 2000 - 600 - 90 = 1310. The refused supply crate takes
  // nothing from either.
  assert.deepEqual([recordOf(player, account).points, diamondsOf(player, account)], [0, 1310]);
});

test('points belong to a phone, or on a desktop to the player: balance and purchase name their owner', async () => {
  // All three start with the same stored device id. The two phones must send it, while the desktop
  // sends the player's id, 7, as a string.
  for (const [system, fct, device] of [
    ['android', '1', 'phone'],
    ['ios', '2', 'phone'],
    ['windows', '3', '7'],
  ] as const) {
    const player = await onPanel('shop/ShopMainPanel', {
      build: { system },
      stored: new Map([['deviceId', 'phone']]),
      screenReader: false,
      before(server) {
        server.says(S2C_USER_INFO_RESPONSE, { id: 7, name: 'Ann' });
        server.says(S2C_SCORE_BOS_INFO_RESPONSE);
      },
    });
    await player.press('Points shop');
    // Balance and purchase have to carry the same pair; otherwise the points shown and the points
    // spent could belong to different owners.
    assert.deepEqual(player.server.asked(C2S_GET_SCORE_BOS_REQUEST), [{ fct, device }]);
    player.server.says(S2C_SCORE_BOS_RESPONSE, { score: 5 });
    await player.wait(0.2);
    await player.press('Scout drone', 'Confirm');
    const [purchase] = player.server.asked(C2S_SCORE_BOS_BUY_REQUEST);
    assert.deepEqual([purchase.fct, purchase.device], [fct, device]);
  }
});

test('while payments are closed, so is the points shop', async () => {
  const player = await onPanel('shop/ShopMainPanel');
  globalData.GlobalData_Modify = { iszhifu: '1' };
  await player.choose('Points shop');
  await player.hears('Not open yet');
  // The refusal must come before the balance is asked for, not after the shop has opened.
  assert.deepEqual(player.server.asked(C2S_GET_SCORE_BOS_REQUEST), []);
});

test('the mystery shop sells each slot once, and has two free refreshes, five paid ones, and two for a card', async () => {
  const player = await onPanel('shop/ShopMysteryPanel', { account });
  // The goods of the first slot are not fixed, so the label that was heard is used to find the
  // slot again. Its part before the first comma is the name and amount that the receipt must
  // repeat.
  const { speech: first = '' } = await player.hears('Price: Diamonds');
  await buy(player, first);
  await player.hears(`Bought. Received ${first.split(',')[0]}`);
  await player.choose(first);
  await player.hears('Sold out');
  // Taken after the purchase, so that the difference at the end is the price of the refreshes
  // alone.
  const before = diamondsOf(player, account);
  for (const offer of [
    'free, 2 times',
    'free, 1 time',
    ...[5, 4, 3, 2, 1].map((left) => `10 Diamonds, ${left} time`),
  ]) {
    await player.choose(offer);
    await player.hears('New goods');
  }
  await player.choose('0 times left');
  await player.hears('No more restocks today');
  player.server.run('card test001 week 1');
  await player.wait(0.1);
  // The focus is still on the refresh that was just refused. With the card it works again and
  // leaves one of the two extra times.
  await player.doubleTap();
  await player.focus('1 time left');
  // Five paid refreshes and the first one from the card cost 6 x 10 = 60; the two free ones cost
  // nothing.
  assert.equal(diamondsOf(player, account), before - 60);
});

test('the mystery shop keeps quiet about what is bought above it', async () => {
  const player = await play({ account });
  // Empties the balance and then gives one diamond, so the confirmed purchase cannot be paid and
  // leads to the cards, with the mystery shop still open below.
  recordOf(player, account).held[1][1] = 0;
  player.server.run(`give ${account} 1 1 1`);
  JumpManager.getInstance().JumpPanelByName('shop/ShopMysteryPanel');
  await buy(player, 'Price: Diamonds');
  await player.hears('Weekly card');
  const before = player.heard.length;
  await player.choose('Weekly card', 'Buy 7 days');
  await player.hears('Go on to the payment?');
  await player.choose('Confirm');
  await player.wait(0.1);
  player.server.visit(player.ends.pages[0], 'POST');
  await player.hears('Purchase complete');
  await player.choose('Confirm', 'Claim');
  await player.hears('Received Parts crate:1');
  // The card and its gift change the player's goods while the shop lies underneath. It must not
  // take these changes for its own purchase or for a refresh.
  assert.equal(hasHeard(player, /New goods|Bought/, before), false);
});

test('a slot that changes under the open question is not bought', async () => {
  const slots = (tid: number) => ({ list: [{ tid: 1029 }, { tid: 1 }, { tid }] });
  const player = await onPanel('shop/ShopMysteryPanel', {
    before(server) {
      server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 1000 });
      server.says(S2C_SHOP_MYSTERY_INFO_RESPONSE, slots(1001));
    },
  });
  await player.choose('Diamonds 48');
  // The third slot turns from 1001 into 1028 while the question about the old goods is open.
  // Confirming now would buy something the player has not been told about.
  player.server.says(S2C_SHOP_MYSTERY_INFO_RESPONSE, slots(1028));
  await player.choose('Confirm');
  await player.hears('The goods have changed. Nothing was bought.');
  await player.choose('Diamonds 600');
  await player.choose('Confirm');
  // The slot without a row in the table keeps its number.
  assert.deepEqual(player.server.asked(C2S_SHOP_MYSTERY_BUY_REQUEST), [{ index: 3 }]);
});

test('gold comes pack by pack, each at its price, until the day has none left', async () => {
  const player = await onPanel('gold/goldMainPanel', { account });
  // The price rises with the packs bought that day. The ten cost 320 in all, so the account's 2000
  // diamonds last and the refusal at the end is due to the daily limit.
  for (const price of [10, 20, 20, 30, 30, 30, 40, 40, 50, 50]) {
    await player.choose('Gold pack');
    await player.hears(`Buy 20000 gold for ${price} diamonds?`);
    await player.choose('Confirm');
    await player.hears('Received Gold:20000');
    await player.choose('Confirm');
  }
  await player.choose('Gold pack');
  await player.hears('No gold packs left today');
});

test('a pack that was refused is not reported as received when something else comes', async () => {
  const player = await onPanel('common/ConfirmPanel1', {
    data: { type: 4, message: 'Gold?', obj: { id: 11001 } },
  });
  await player.choose('Confirm');
  // The order of the three messages matters: the refusal has to end the wait for the gold, so that
  // the change after it is not credited to the pack.
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type: 2, list: [{ type: 1, tid: 1, count: 90_000 }] });
  player.server.says(S2C_ERROR_RESPONSE, { errorcode: 15 });
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type: 2, list: [{ type: 1, tid: 3, count: 9_000_000 }] });
  await player.wait(5);
  assert.equal(hasHeard(player, /Received/), false);
});

test('a purchase whose answer a cut connection has swallowed is told as unknown, and one that was answered is not', async () => {
  for (const [shop, request] of [
    ['Common shop', 10077],
    ['Limited-time shop', 10078],
    ['Mystery shop', 10080],
    ['Points shop', 10081],
  ] as const) {
    const player = await play({ account });
    // The three rounds share one player, and the silence is a switch: the first round turns it on,
    // the second off again. The third leaves it off, so reordering the rounds changes what they
    // test.
    for (const swallowed of ['the request', 'nothing', 'the answer']) {
      const before = player.heard.length;
      JumpManager.getInstance().JumpPanelByName('shop/ShopMainPanel');
      await player.choose(shop);
      if (swallowed === 'the answer') await player.slide('right');
      await player.choose('Price: ');
      if (swallowed !== 'the answer') player.server.run(`silent ${request}`);
      await player.choose('Confirm');
      // Gives the request time to arrive and, in the second round, the answer time to come back.
      // In the third round the line is cut straight after Confirm, before the answer can be heard.
      if (swallowed !== 'the answer') await player.wait(0.1);
      player.server.run(`drop ${account}`);
      await player.wait(8);
      assert.equal(
        hasHeard(player, /not known whether/, before),
        swallowed !== 'nothing',
        `${shop}, ${swallowed}`,
      );
    }
  }
});

test('by sight a purchase takes two clicks, and the way back is there again', async () => {
  const player = await onPanel('shop/ShopCommonPanel', { account, screenReader: false });
  await player.press('Sweep ticket');
  await player.press('Confirm');
  await player.wait(0.1);
  assert.equal(recordOf(player, account).held[2][206005], 11);
  await player.press('Back');
  // Can be pressed only if the menu of shops is shown again after "Back".
  await player.press('Mystery shop');
});

test('a purchase on the panel that keeps its own books stops at the limit and at its balance, and costs nothing real', async () => {
  const layout = () => menu([{ name: 'itemdetails' }, { name: 'purchase' }]);
  // Registers the panel with a small layout of two named nodes, so that it can be opened by its
  // path.
  const content = { components: { ShopBuyPanel }, prefabs: { 'ui/shop/ShopBuyPanel': layout } };
  const player = await onPanel('shop/ShopMainPanel', { account, content });
  for (const [key, heard] of [
    [10001, 'You have reached the limit'],
    [10025, 'Not enough Diamonds'],
  ] as const) {
    // A missing key stops the test here, since assert.fail throws instead of returning a value.
    const offer = offersOf.common().find(({ requistId }) => requistId === key) ?? assert.fail();
    UIManager.getInstance().openPanel('shop/ShopBuyPanel', offer);
    await player.choose('Confirm');
    // The first Confirm must go through without the refusal; only the repeated press reaches the
    // limit or the end of the balance that the panel counts for itself.
    await assert.rejects(player.hears(heard, 1));
    await player.doubleTap();
    await player.hears(heard);
  }
  // The server's record is untouched: these purchases lower only the panel's own count.
  assert.equal(diamondsOf(player, account), 2000);
});

/** Goods when an answer is lost, late, or another's. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { JumpManager } from '../../game/Manager/core/JumpManager';
import { S2C_ERROR_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_CURRENCY_INFO_RESPONSE } from '../../game/proto/MessageItem_pb';
import {
  C2S_SHOP_COMMON_BUY_REQUEST,
  C2S_SHOP_MYSTERY_BUY_REQUEST,
  S2C_SHOP_COMMON_BUY_RESPONSE,
  S2C_SHOP_MYSTERY_INFO_RESPONSE,
} from '../../game/proto/MessageShop_pb';
import { offersOf } from '../../game/shop/offers';
import { nodeAt, panelOf } from '../driver/backstage';
import { edgesOf } from '../driver/onScreen';
import { letTextsWait } from '../driver/otherVoices';
import { lastSpoken, timesHeard } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

const account = 'test001';
const unknown = /not known whether/;

/** The way to where something is bought, how it is bought, its request's id, and what he hears when he has it. */
const purchases = [
  ['shop/ShopMainPanel', ['Common shop'], ['Price: ', 'Confirm'], 10077, /^Bought/],
  ['shop/ShopMainPanel', ['Limited-time shop'], ['Price: ', 'Confirm'], 10078, /^Bought/],
  ['shop/ShopMainPanel', ['Mystery shop'], ['Price: ', 'Confirm'], 10080, /^Bought/],
  ['shop/ShopMainPanel', ['Mystery shop'], ['free, 2 times'], 10079, /New goods/],
  ['shop/ShopMainPanel', ['Points shop'], ['Price: ', 'Confirm'], 10081, /^Bought/],
  ['gold/goldMainPanel', ['Gold pack'], ['Confirm'], 10077, /Received Gold/],
  ['gacha/GachaMainPanel', [], ['Draw once'], 10012, /Received/],
  ['luckyWheel/LuckyWheelPanel', [], ['Spin'], 10013, /Received|No prize/],
] as const;

for (const [panel, entrance, way, request, success] of purchases) {
  const enter = async () => {
    const player = await onPanel(panel, { account });
    await player.choose(...entrance);
    await player.wait(0.5);
    const told = () => [success, unknown].map((words) => timesHeard(player, words));
    return { player, told };
  };

  test(`bought once while the answer is slow, and again only after it was lost: ${[panel, ...entrance, way[0]].join(', ')}`, async () => {
    const slow = await enter();
    slow.player.line.stall();
    await slow.player.choose(...way);
    await slow.player.wait(8);
    await slow.player.doubleTap();
    await slow.player.choose(...way.slice(1));
    await slow.player.hears('Waiting for the server', 0.5);
    slow.player.line.goOn();
    await slow.player.wait(30);
    assert.deepEqual(slow.told(), [1, 0]);

    const { player, told } = await enter();
    player.server.run(`silent ${request}`);
    await player.choose(...way);
    await player.wait(27);
    assert.deepEqual(told(), [0, 1]);
    player.server.run(`silent ${request}`);
    await player.choose(...way);
    await player.hears(success, 7);
  });
}

/** How a server may answer the purchases of two goods: each of its lists names what has been bought by then. */
const answers: [how: string, lists: string[][], bought: string[], unknown?: number][] = [
  ['in order', [['crate'], ['crate', 'drone']], ['crate', 'drone']],
  ['the second one first', [['drone'], ['crate', 'drone']], ['crate', 'drone']],
  [
    'twice with both',
    [
      ['crate', 'drone'],
      ['crate', 'drone'],
    ],
    ['crate', 'drone'],
  ],
  ['once for both', [['crate', 'drone']], ['crate', 'drone']],
  ['the first one with a refusal', [[], ['drone']], ['drone']],
  ['only the second one', [['drone']], ['drone'], 1],
];

for (const [place, [how, lists, bought, unanswered = 0]] of answers.entries()) {
  test(`two goods are bought side by side, and each is told once when the server answers ${how}`, async () => {
    const player = await onPanel('shop/ShopCommonPanel', {
      before(server) {
        server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 100_000 });
        server.says(S2C_SHOP_COMMON_BUY_RESPONSE);
      },
    });
    if (place % 2 === 0) letTextsWait(player.ends);
    const ordered = () => player.server.asked(C2S_SHOP_COMMON_BUY_REQUEST).map(({ tid }) => tid);
    await player.choose('Large parts crate', 'Confirm', 'Scout drone', 'Confirm');
    await player.doubleTap();
    await player.choose('Confirm');
    await player.hears('Waiting for the server', 0.5);
    const [crate, drone, ...more] = ordered();
    assert.deepEqual(more, []);
    for (const list of lists) {
      const counts = list.map((name) => ({ tid: name === 'crate' ? crate : drone, count: 1 }));
      if (list.length > 0) player.server.says(S2C_SHOP_COMMON_BUY_RESPONSE, { list: counts });
      else player.server.says(S2C_ERROR_RESPONSE, { errorcode: 15 });
    }
    await player.wait(30);
    const told = ['crate', 'drone'].flatMap((name) =>
      Array(timesHeard(player, new RegExp(`^Bought.*${name}`))).fill(name),
    );
    assert.deepEqual([told, timesHeard(player, unknown)], [bought, unanswered]);
    await player.slide('right');
    await player.choose('Scout drone', 'Confirm');
    assert.deepEqual(ordered(), [drone]);
  });
}

test('what has been bought is heard over the next question, which is then read again', async () => {
  for (const waits of [false, true]) {
    const player = await onPanel('shop/ShopCommonPanel', { account });
    if (waits) letTextsWait(player.ends);
    player.line.stall();
    await player.choose('Scout drone', 'Confirm', 'Sweep ticket');
    await player.hears(/^Sweep ticket 1. Price/);
    player.line.goOn();
    await player.hears(/^Bought.*drone/, 1);
    await player.wait(2);
    assert.match(lastSpoken(player), /Sweep ticket 1. Price.*You have 1998 Diamonds/s);
  }
});

test('a question that other news of an earlier purchase cuts is read again', async () => {
  for (const [waited, news] of [
    [0, /Too late/],
    [22, unknown],
  ] as const) {
    const player = await onPanel('shop/ShopCommonPanel', {
      before(server) {
        server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 100_000 });
        server.says(S2C_SHOP_COMMON_BUY_RESPONSE);
      },
    });
    await player.choose('Scout drone', 'Confirm');
    await player.wait(waited);
    await player.choose('Sweep ticket');
    const question = /Sweep ticket 1\. Price.*You have/s;
    await player.hears(question);
    if (waited === 0) player.server.says(S2C_ERROR_RESPONSE, { errorcode: 43 });
    await player.hears(news, 20);
    await player.wait(20);
    assert.match(lastSpoken(player), question);
  }
});

test('a purchase is answered by a list that counts none, or begins anew with the day', async () => {
  for (const counts of [
    [0, 0],
    [3, 1],
  ]) {
    const [before, after] = counts.map((count) => ({ list: [{ tid: 1002, count }] }));
    const player = await onPanel('shop/ShopCommonPanel', {
      before(server) {
        server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 100_000 });
        server.says(S2C_SHOP_COMMON_BUY_RESPONSE, before);
      },
    });
    await player.choose('Scout drone', 'Confirm');
    player.server.says(S2C_SHOP_COMMON_BUY_RESPONSE, after);
    await player.wait(30);
    assert.equal(timesHeard(player, unknown), 0);
  }
});

test('a purchase is heard out before the voice tells of another wait, and without those that were told before', async () => {
  const player = await onPanel('shop/ShopCommonPanel', {
    build: { system: 'ios' },
    before(server) {
      server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 100_000 });
      server.says(S2C_SHOP_COMMON_BUY_RESPONSE);
    },
  });
  const hasBought = (...counts: number[]) => {
    const list = counts.map((count, place) => ({ tid: 1002 + place, count }));
    player.server.says(S2C_SHOP_COMMON_BUY_RESPONSE, { list });
    return player.hears(/^Bought/);
  };
  await player.choose('Scout drone', 'Confirm');
  await hasBought(1);
  // The same again, before that has been heard out.
  await player.doubleTap();
  await player.choose('Confirm');
  await hasBought(2);
  await player.choose('Entry pass', 'Confirm', 'Sweep ticket', 'Confirm');
  const { at } = await hasBought(2, 1);
  const waiting = await player.hears('Waiting for the server', 12);
  assert.ok(waiting.at - at > 3000);
  await hasBought(2, 1, 1);
  assert.equal(timesHeard(player, /Received (Scout drone|Entry pass) 1,/), 0);
});

test('whoever has left the shop and come back hears what he has bought, also when he buys something else there', async () => {
  for (const more of [[], ['Scout drone', 'Confirm']]) {
    const player = await onPanel('shop/ShopCommonPanel', { account });
    player.line.stall();
    await player.choose('Large parts crate', 'Confirm', 'Back', 'Common shop', ...more);
    player.line.goOn();
    await player.hears(more.length > 0 ? /^Bought.*crate.*drone/ : /^Bought.*crate/);
  }
});

test('whoever has left the question about a pack, and asked for it again, hears that it has come', async () => {
  for (const [hub, pack, received] of [
    ['gold/goldMainPanel', 'Gold pack', 'Received Gold:20000'],
    ['energy/energyMainPanel', 'Energy pack', 'Received Energy:30'],
  ] as const) {
    for (const again of [[pack], [pack, 'Confirm']]) {
      const player = await onPanel(hub, { account, build: { system: 'ios' } });
      player.line.stall();
      await player.choose(pack, 'Confirm');
      await player.slide('up');
      await player.choose(...again);
      await player.wait(27);
      player.line.goOn();
      await player.hears(received);
    }
  }
});

test('whoever has gone on to the way back when his purchase comes stays there', async () => {
  const player = await onPanel('shop/ShopLimitedTimePanel', { account });
  player.line.stall();
  await player.choose('Price: ', 'Confirm');
  await player.focus('Back');
  player.line.goOn();
  await player.hears(/^Bought/);
  await player.doubleTap();
  await player.hears('Common shop');
});

test('a purchase that is cut off gets one sentence', async () => {
  for (const [panel, goods] of [
    ['gold/goldMainPanel', 'Gold pack'],
    ['shop/ShopCommonPanel', 'Large parts crate'],
  ] as const) {
    const player = await play({ account });
    JumpManager.getInstance().JumpPanelByName(panel);
    player.server.run('silent 10077');
    await player.choose(goods, 'Confirm');
    player.server.run(`drop ${account}`);
    await player.wait(30);
    assert.equal(timesHeard(player, unknown), 1);
  }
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
  for (const wayBack of [[], ['Back', 'Mystery shop']]) {
    const player = await onPanel('shop/ShopMysteryPanel', { account });
    player.line.stall();
    await player.choose('free, 2 times', ...wayBack, 'Price: ', 'Confirm');
    await player.hears('Waiting for the server', 0.5);
    player.line.goOn();
    await player.wait(1);
    assert.deepEqual([...new Set(offersOf.mystery().map(({ curCount }) => curCount))], [0]);
  }
});

test('the list that follows a purchase does not end the wait for a refresh', async () => {
  const slots = (count: number) => ({ list: [{ tid: 1001, count }, { tid: 1028 }] });
  const player = await onPanel('shop/ShopMysteryPanel', {
    before(server) {
      server.says(S2C_CURRENCY_INFO_RESPONSE, { diamond: 1000 });
      server.says(S2C_SHOP_MYSTERY_INFO_RESPONSE, slots(0));
    },
  });
  await player.choose('Diamonds 48', 'Confirm', 'free, 2 times');
  player.server.says(S2C_SHOP_MYSTERY_INFO_RESPONSE, slots(1));
  await player.hears(/^Bought/);
  await player.hears('Waiting for the server', 12);
  await player.choose('Diamonds 600', 'Confirm');
  await player.hears('Waiting for the server', 0.5);
  assert.deepEqual(player.server.asked(C2S_SHOP_MYSTERY_BUY_REQUEST), [{ index: 1 }]);
});

test('who sees and waits for what he has bought is shown where he is, and that there are more pages', async () => {
  const player = await onPanel('shop/ShopCommonPanel', { account, screenReader: false });
  const { platform } = player.machine;
  await player.key('ArrowRight');
  const before = edgesOf(platform, 'MainRangeIcon');
  player.line.stall();
  for (const key of ['Enter', 'ArrowRight', 'Enter'] as const) {
    await player.key(key);
    await player.wait(0.3);
  }
  assert.equal(panelOf(player), 'ShopCommonPanel');
  assert.deepEqual(edgesOf(platform, 'MainRangeIcon'), before);
  assert.equal(nodeAt(player, 'Canvas/MainChangePage/nextPage')?.opacity, 255);
});

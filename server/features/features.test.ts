/*
 * Plays the server's features the way a client does, on a server started anew for every test or
 * seed. A request goes out through ask, whose answer is a line of text: bare numbers are error
 * codes, and words are the messages received, without their S2C_ and _RESPONSE. What such a
 * message held is then read with client.last. Commands given to server.run and the clock set the
 * scene between requests, and server.visit opens web pages. The steps of a test build on each
 * other, because they work on the same account, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  C2S_CHANGE_AREA_REQUEST,
  C2S_CREATE_ROLE_REQUEST,
  C2S_INVITATION_CODE_REQUEST,
  C2S_RENAME_REQUEST,
  S2C_INVITATION_CODE_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import {
  C2S_ITEM_PACKAGE_SELECTED_REQUEST,
  C2S_ITEM_USE_REQUEST,
  C2S_MONTH_CARD_GIFT_REQUEST,
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_LEVEL_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import {
  C2S_EMAIL_GET_REQUEST,
  C2S_EMAIL_LIST_REQUEST,
  S2C_EMAIL_LIST_RESPONSE,
} from '../../game/proto/MessageMail_pb';
import {
  C2S_CREATE_ORDER_REQUEST,
  C2S_RECHARGE_IOS_REQUEST,
  S2C_CREATE_ORDER_RESPONSE,
} from '../../game/proto/MessageRecharge_pb';
import {
  C2S_INVITATION_TASK_LIST_REQUEST,
  S2C_INVITATION_TASK_LIST_RESPONSE,
} from '../../game/proto/MessageTask_pb';
import { startAs } from '../testServer';

test('a role has a name of its own, a sex and a home', async () => {
  const { ask, enter, client } = await startAs('test091');
  // test001 enters as well, and its name is refused below with 26, just as Mira is.
  await enter('test001');
  const role = { name: 'Ada', sex: 2, countrycode: 137, city: 137 };
  // Each case changes one field of a role that is otherwise valid, so the answer can only be due
  // to that field. The refusals come first because they must leave the player without a role: the
  // plain case after them still has to succeed.
  const cases: [Partial<typeof role>, answer: string][] = [
    [{ name: '' }, '8'],
    [{ name: ' Ada' }, '8'],
    [{ name: 'A\nda' }, '8'],
    [{ name: 'a'.repeat(25) }, '8'],
    [{ name: 'test001' }, '26'],
    [{ name: 'Mira' }, '26'],
    [{ sex: 3 }, '9'],
    [{ countrycode: 198 }, '11'],
    [{}, 'USER_INFO'],
    [{ name: 'Eve' }, 'USER_INFO'],
  ];
  for (const [part, answer] of cases) {
    assert.equal(await ask(C2S_CREATE_ROLE_REQUEST, { ...role, ...part }), answer, JSON.stringify(part));
  }
  // Asking for a second role as Eve was answered with USER_INFO too, but the role is still Ada's.
  // Creation happens once, and a repeated request merely shows what there is.
  assert.deepEqual(client.last(S2C_USER_INFO_RESPONSE), { id: 10001, ...role });
});

test('a new name costs a card or diamonds, and both name and home can change once a day', async () => {
  const { ask, server, client } = await startAs('test001');
  // What a successful change of name sends: the price taken, the times and the new role.
  const renamed = 'NUMBER_CHANGE TIME_DATA USER_INFO';
  assert.equal(await ask(C2S_RENAME_REQUEST, { name: 'Ada' }), renamed);
  // The first change takes the only card, so none is left and the diamonds aren't touched.
  assert.deepEqual(client.last(S2C_NUMBER_CHANGE_RESPONSE).list, [{ type: 2, tid: 206003, count: 0 }]);
  // The day's limit holds whatever the player could pay with, and it has its own code, 27.
  assert.equal(await ask(C2S_RENAME_REQUEST, { name: 'Eve' }), '27');
  server.run('clock +86400');
  assert.equal(await ask(C2S_RENAME_REQUEST, { name: 'Eve' }), renamed);
  // With the card gone, the price is 200 diamonds: 2000 become 1800.
  assert.deepEqual(client.last(S2C_NUMBER_CHANGE_RESPONSE).list, [{ type: 1, tid: 1, count: 1800 }]);
  assert.equal(await ask(C2S_CHANGE_AREA_REQUEST, { countrycode: 44 }), 'TIME_DATA USER_INFO');
  // No time has passed since the last move, so the home stays where it is and the code is 33.
  assert.equal(await ask(C2S_CHANGE_AREA_REQUEST, { countrycode: 1 }), 'TIME_DATA 33');
});

test('packages open for those who hold them, with the same luck for the same seed', async () => {
  const lists = [];
  // The first two runs share a seed and must bring the same things. The third has another seed and
  // must differ, which shows that the luck does depend on it.
  for (const seed of [5, 5, 6]) {
    const { ask, client } = await startAs('test001', seed);
    assert.equal(await ask(C2S_ITEM_USE_REQUEST, { tid: 300001, count: 2 }), 'NUMBER_CHANGE');
    const { type, list } = client.last(S2C_NUMBER_CHANGE_RESPONSE);
    assert.equal(type, 2);
    // The list holds what is left rather than what was taken: both packages are open, so the count
    // is 0.
    assert.deepEqual(list[0], { type: 4, tid: 300001, count: 0 });
    lists.push(list);
    // None is left now, so even a count of 1 must fail. The others are counts that no request
    // should get through with: zero, a negative one and the largest 32-bit integer.
    for (const count of [1, 0, -1, 2 ** 31 - 1]) {
      assert.match(await ask(C2S_ITEM_USE_REQUEST, { tid: 300001, count }), /^1[15]$/);
    }
  }
  assert.deepEqual(lists[0], lists[1]);
  assert.notDeepEqual(lists[0], lists[2]);
});

test('so many packages that opening them would hold the server stay closed', async () => {
  const { ask, run } = await startAs('test001');
  // With 100,000 packages in hand, the refusal below can't be for want of packages, which would be
  // 15. It is the size of the request that is refused, while 1000 at once still pass.
  await run('give test001 4 300001 100000');
  assert.equal(await ask(C2S_ITEM_USE_REQUEST, { tid: 300001, count: 100_000 }), '11');
  assert.equal(await ask(C2S_ITEM_USE_REQUEST, { tid: 300001, count: 1000 }), 'NUMBER_CHANGE');
});

test('a choice package gives what is chosen, but no arm that does not exist', async () => {
  const { ask, client } = await startAs('test001');
  const choose = (index: number) => ask(C2S_ITEM_PACKAGE_SELECTED_REQUEST, { tid: 400001, count: 1, index });
  // These choices are refused without using up the package, or the valid choice after them would
  // find none.
  for (const index of [0, 2, 4]) assert.equal(await choose(index), '11');
  assert.equal(await choose(3), 'NUMBER_CHANGE');
  assert.deepEqual(client.last(S2C_NUMBER_CHANGE_RESPONSE).list, [
    { type: 5, tid: 400001, count: 0 },
    { type: 2, tid: 200001, count: 205 },
  ]);
  // The same choice again fails with 15, because the only package is spent.
  assert.equal(await choose(3), '15');
});

test('experience lifts a player as far as it goes, and a new gun comes with its parts', async () => {
  const { server, clock, client } = await startAs('test001');
  server.run('give test001 1 8 210');
  await clock.move(1);
  assert.deepEqual(client.told(), [
    'S2C_NUMBER_CHANGE_RESPONSE',
    'S2C_NUMBER_CHANGE_RESPONSE',
    'S2C_CURRENCY_INFO_RESPONSE',
    'S2C_LEVEL_INFO_RESPONSE',
  ]);
  // Of type 1, tid 8 is the experience and tid 7 the level. The 210 points are turned into levels
  // as far as they go, which ends at level 13 with 99 points over.
  assert.deepEqual(client.last(S2C_NUMBER_CHANGE_RESPONSE).list, [
    { type: 1, tid: 8, count: 99 },
    { type: 1, tid: 7, count: 13 },
  ]);
  server.run('give test001 3 11002 1');
  await clock.move(1);
  assert.deepEqual(client.told(), ['S2C_NUMBER_CHANGE_RESPONSE', 'S2C_ARMS_RESPONSE']);
  // Far more levels than there are: the level stops at 100 instead of running past it.
  server.run('give test001 1 7 200');
  await clock.move(1);
  assert.equal(client.last(S2C_LEVEL_INFO_RESPONSE).level, 100);
  assert.equal(client.last(S2C_CURRENCY_INFO_RESPONSE).energymax, 88);
});

test('what a mail holds can be taken once and in time', async () => {
  const { ask, server, clock, client } = await startAs('test001');
  assert.equal(await ask(C2S_EMAIL_GET_REQUEST, { id: 1 }), 'NUMBER_CHANGE');
  // Mail 1 has just been taken. All three ids get the same code, and the list comes with it.
  for (const id of [1, 2, 9]) assert.equal(await ask(C2S_EMAIL_GET_REQUEST, { id }), '46 EMAIL_LIST');
  server.run('mail test001 Hello you');
  await clock.move(1);
  assert.deepEqual(client.told(), ['S2C_EMAIL_ADD_NOTIFY_RESPONSE', 'S2C_EMAIL_LIST_RESPONSE']);
  // After 30 days mail 3 can't be taken any more. It still stands in the list below, marked as not
  // taken.
  server.run(`clock +${30 * 86400}`);
  assert.equal(await ask(C2S_EMAIL_GET_REQUEST, { id: 3 }), '46 EMAIL_LIST');
  assert.equal(await ask(C2S_EMAIL_LIST_REQUEST), 'EMAIL_LIST');
  const { mails } = client.last(S2C_EMAIL_LIST_RESPONSE);
  assert.deepEqual(
    mails.map(({ title, isget }) => [title, isget]),
    [
      ['welcome_mailTitle', 1],
      ['supplies_mailTitle', 1],
      ['Hello you', 0],
    ],
  );
});

test('a card gives its gift once a day for as long as it runs', async () => {
  const { ask, server, client } = await startAs('test001');
  // Without a card, until isn't later than now, which is answered like any lack of goods.
  assert.equal(await ask(C2S_MONTH_CARD_GIFT_REQUEST), '15');
  server.run('card test001 month 2');
  // The first ROLE_CARD_INFO belongs to the card command before it. The gift itself sends
  // NUMBER_CHANGE and then ROLE_CARD_INFO.
  assert.equal(await ask(C2S_MONTH_CARD_GIFT_REQUEST), 'ROLE_CARD_INFO NUMBER_CHANGE ROLE_CARD_INFO');
  assert.equal(await ask(C2S_MONTH_CARD_GIFT_REQUEST), '47');
  server.run('clock +86400');
  assert.equal(await ask(C2S_MONTH_CARD_GIFT_REQUEST), 'NUMBER_CHANGE ROLE_CARD_INFO');
  // The card was given for two days, and now both have passed. A new day alone doesn't bring a
  // gift.
  server.run('clock +86400');
  // Takes the messages that have come in so far, so that the next answer holds only what the
  // request brings.
  client.told();
  assert.equal(await ask(C2S_MONTH_CARD_GIFT_REQUEST), '15');
});

test('whoever follows an invitation is counted, and the five rewards of the day are shown', async () => {
  const { ask, server, client } = await startAs('test001');
  await ask(C2S_INVITATION_CODE_REQUEST);
  const { url } = client.last(S2C_INVITATION_CODE_RESPONSE);
  assert.match(String(server.visit(url).body), /test001 would like to play with you/);
  // An invitation that doesn't exist gets 404 and isn't counted: the number below is 1, for the
  // one good visit.
  assert.equal(server.visit('/invite?id=1').status, 404);
  await ask(C2S_INVITATION_TASK_LIST_REQUEST);
  assert.deepEqual(client.last(S2C_INVITATION_TASK_LIST_RESPONSE), {
    invitationnum: 1,
    taskid: 145,
    list: [721, 722, 723, 724, 725].map((tid) => ({ tid, isget: 0 })),
  });
});

test('an order is delivered once, however often it is paid, and the first of its kind twice as large', async () => {
  const { ask, server, clock, client } = await startAs('test001');
  const order = async (id: number) => {
    await ask(C2S_CREATE_ORDER_REQUEST, { id });
    return client.last(S2C_CREATE_ORDER_RESPONSE).orderId;
  };
  // Reads the diamonds from the account itself, as type 1 and id 1, rather than from what the
  // client was told.
  const diamonds = () => server.account('test001')?.held[1][1];
  const first = await order(40011);
  assert.match(String(server.visit(`/pay/${first}`).body), /Pay 0.99 USD/);
  // Looking at the page to pay delivers nothing. Only the POST below does.
  assert.equal(diamonds(), 2000);
  server.visit(`/pay/${first}`, 'POST');
  await clock.move(1);
  assert.deepEqual(client.told(), [
    'S2C_RECHARGE_INFO_RESPONSE',
    'S2C_NUMBER_CHANGE_RESPONSE',
    'S2C_RECHARGE_SUCCESS_RESPONSE',
  ]);
  // The order has been paid on the page already. Claiming it again is answered as a success, so
  // that a client can finish with it, but the diamonds stay at 2120.
  assert.equal(await ask(C2S_RECHARGE_IOS_REQUEST, { orderId: first }), 'RECHARGE_SUCCESS');
  assert.equal(diamonds(), 2120);
  await ask(C2S_RECHARGE_IOS_REQUEST, { orderId: await order(40001) });
  // The first order brought 120, twice 60. This one brings the plain 60.
  assert.equal(diamonds(), 2180);
  // Every plain object inherits a toString, so a careless lookup by this key would find something.
  // It has to count as an unknown order, here and on the page.
  assert.equal(await ask(C2S_RECHARGE_IOS_REQUEST, { orderId: 'toString' }), '59');
  assert.equal(server.visit('/pay/toString').status, 404);
  // The last S2C_CURRENCY_INFO_RESPONSE is from before the purchases: new diamonds are told by
  // other messages.
  assert.equal(client.last(S2C_CURRENCY_INFO_RESPONSE).diamond, 2000);
});

/*
 * Plays friendships, gifts of energy and chat through test clients against a server of its own for
 * each test. The helper meet starts the server and logs in Ann and Bob; a test then sends requests
 * in their names and compares refusals, the messages that reached others, and at times the account
 * itself. Time passes only where the clock is moved, which each request does by a little. Reading
 * what a client was told also empties it, so the order of requests and checks matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_ERROR_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import * as im from '../../game/proto/MessageIm_pb';
import { counterOf } from '../accounts/account';
import type { RequestSchema } from '../connections/messages';
import { Counter } from '../goods/goods';
import type { ServerOptions } from '../server';
import { startTestServer } from '../testServer';

/**
 * The ids of the logins test001 and test051, which meet enters.
 */
const [annId, bobId] = [10001, 10002];
/** Invented players: an online friend of played accounts, an offline one, and an online stranger. */
const [mira, sofia, omar] = [20001, 20006, 20011];
/**
 * A message that the server accepts; tests spread it and change single fields.
 */
const meme = { Type: 2, Content: '3' };

/** Ann has played before, Bob is new. */
async function meet(options?: ServerOptions) {
  const world = await startTestServer(options);
  async function enter(login: string) {
    const client = await world.enter(login);
    // Throws away what came on entering, so that later checks see only what the test has caused.
    client.told();
    /** Answers why it was refused, if it was. */
    async function asks<Message, Fields>(schema: RequestSchema<Message, Fields>, fields?: NoInfer<Fields>) {
      client.ask(schema, fields);
      // The answer arrives only once the clock has moved.
      await world.clock.move(1);
      // This empties the client's news, so what a request brings to the asker himself can be read
      // afterwards with last, but no longer with told.
      const isRefused = client.told().includes('S2C_ERROR_RESPONSE');
      return isRefused ? client.last(S2C_ERROR_RESPONSE).errorcode : undefined;
    }
    async function lists(Type: number) {
      await asks(im.C2S_FRIEND_LIST_REQUEST, { Type });
      return client.last(im.S2C_FRIEND_LIST_RESPONSE).List.map(({ Id }) => Id);
    }
    return { ...client, asks, lists };
  }
  // The wrapped enter replaces the server's own, so players who join later have asks and lists as
  // well.
  return { ...world, enter, ann: await enter('test001'), bob: await enter('test051') };
}

test('a friendship takes two, is told once, and ends for both', async () => {
  const { ann, bob } = await meet();
  // She applies twice, yet Bob must have been told only once.
  for (const _try of [1, 2]) await ann.asks(im.C2S_ADD_FRIEND_REQUEST, { Id: bobId });
  assert.deepEqual(bob.told(), ['S2C_FRIEND_APPLY_NOTIFY_RESPONSE']);
  // Ann can't accept in Bob's place: he hasn't applied to her.
  assert.equal(
    await ann.asks(im.C2S_AGREE_FRIEND_REQUEST, { Id: bobId, Agree: 1 }),
    ErrorCode.ERROR_NOTAPPLY,
  );

  // Agree 2 turns the application down, 1 accepts it. The refusal also clears the way for a second
  // application below.
  await bob.asks(im.C2S_AGREE_FRIEND_REQUEST, { Id: annId, Agree: 2 });
  assert.throws(() => bob.last(im.S2C_AGREE_FRIEND_RESPONSE), 'a refusal is not confirmed');
  assert.deepEqual(await bob.lists(1), []);

  await ann.asks(im.C2S_ADD_FRIEND_REQUEST, { Id: bobId });
  await bob.asks(im.C2S_AGREE_FRIEND_REQUEST, { Id: annId, Agree: 1 });
  // Bob is new, so his whole list is compared. Ann had friends before, so only the last entry of
  // hers is.
  assert.deepEqual([await bob.lists(1), (await ann.lists(1)).at(-1)], [[annId], bobId]);
  await ann.asks(im.C2S_DELETE_FRIEND_REQUEST, { Id: bobId });
  assert.deepEqual(await bob.lists(1), []);
});

test('an application is refused where it can lead to nothing', async () => {
  const { ann, bob } = await meet();
  // Has to come first, for the third refusal below depends on the block.
  await bob.asks(im.C2S_BLACK_FRIEND_REQUEST, { Id: annId });
  const refusals = [
    [annId, ErrorCode.ERROR_ADDFRIEND_SELF],
    [mira, ErrorCode.ERROR_ISFRIEND],
    [bobId, ErrorCode.ERROR_INBLACKLIST],
    [77777, ErrorCode.ERROR_PARAM],
  ];
  // The id serves as the assertion's message, to show which case failed.
  for (const [Id, why] of refusals)
    assert.equal(await ann.asks(im.C2S_ADD_FRIEND_REQUEST, { Id }), why, `${Id}`);
});

test('one gift a friend and five a day are given; each is collected once, and only on its day', async () => {
  const { ann, server, clock } = await meet();
  const give = (Id: number) => ann.asks(im.C2S_SEND_ENERGY_REQUEST, { Id });
  const collect = (Id: number) => ann.asks(im.C2S_RECV_ENERGY_REQUEST, { Id });
  const account = server.account('test001');
  assert.ok(account);
  // Remembered before any gift, as the base for the comparison after the first collection.
  const energy = counterOf(account, Counter.energy);

  assert.equal(await give(bobId), ErrorCode.ERROR_NOTFRIEND);
  // Five gifts to five friends use up the day's allowance.
  for (const step of [0, 1, 2, 3, 4]) assert.equal(await give(mira + step), undefined);
  // Both limits apply to mira by now, and the repeated gift is the one reported. Sofia has had
  // none, so for her it is the full allowance.
  assert.deepEqual(
    [await give(mira), await give(sofia)],
    [ErrorCode.ERROR_SENDENERGY, ErrorCode.ERROR_SENDENERGY_FULL],
  );

  // Mira's gift can be collected once; sofia has sent nothing yet.
  assert.deepEqual(
    [await collect(mira), await collect(mira), await collect(sofia)],
    [undefined, ErrorCode.ERROR_RECVENERGY, ErrorCode.ERROR_NOTSENDENERGY],
  );
  assert.equal(counterOf(account, Counter.energy), energy + 5);
  // Puts a gift from sofia straight into the account, so that the refusal below comes from the
  // day's limit and not from a missing gift. The clock gives milliseconds and the record holds
  // seconds.
  account.circle.gifts.received.push({ id: sofia, sent: clock.now() / 1000, collected: 0 });
  for (const step of [1, 2, 3, 4])
    assert.equal(await collect(mira + step), undefined, 'friends have given back');
  assert.equal(await collect(sofia), ErrorCode.ERROR_RECVENERGY_FULL);

  // Carries the clock into another day; the move after it lets the server notice.
  server.run('clock +90000');
  await clock.move(1000);
  assert.deepEqual(ann.last(im.S2C_SEND_ENERGY_COUNT_RESPONSE), { Sendenergynum: 0, Recvenergynum: 0 });
  // Sofia's gift, never collected, has lapsed with its day, while mira may be given to again.
  assert.deepEqual([await collect(sofia), await give(mira)], [ErrorCode.ERROR_NOTSENDENERGY, undefined]);
});

test('a private message reaches the two alone, waits for whoever is away, and stops at a block', async () => {
  const { ann, server, clock, enter } = await meet();
  const cy = await enter('test052');
  // Bob has to be away when the message is sent, to show that it waits for him.
  server.run('drop test051');
  await clock.move(1);
  await ann.asks(im.C2S_CHAT_SEND_MESSAGE_REQUEST, { Id: bobId, ...meme });
  // What one side sees of a conversation: the other's id and name, how far it is read, and how
  // many messages it holds.
  const sideOf = ({ Id, Channelname, Cursor, List }: im.S2C_CHAT_LIST_RESPONSE) => [
    Id,
    Channelname,
    Cursor,
    List.length,
  ];
  // The sender's own message counts as read for her, cursor 1; for Bob it is still 0 when he comes
  // back.
  assert.deepEqual(sideOf(ann.last(im.S2C_CHAT_LIST_RESPONSE)), [bobId, 'test051', 1, 1]);
  assert.deepEqual(cy.told(), []);

  const bob = await enter('test051');
  assert.deepEqual(sideOf(bob.last(im.S2C_CHAT_LIST_RESPONSE)), [annId, 'test001', 0, 1]);
  // Far beyond the only message. The last check finds the cursor at 1, so it is held to what
  // exists.
  await bob.asks(im.C2S_CHAT_READ_REQUEST, { Id: annId, Cursor: 500 });
  await bob.asks(im.C2S_BLACK_FRIEND_REQUEST, { Id: annId });
  assert.equal(
    await ann.asks(im.C2S_CHAT_SEND_MESSAGE_REQUEST, { Id: bobId, ...meme }),
    ErrorCode.ERROR_INBLACKLIST,
  );
  // After the block the conversation is still there, with one message: the refused one wasn't
  // added.
  assert.deepEqual(sideOf((await enter('test051')).last(im.S2C_CHAT_LIST_RESPONSE)), [
    annId,
    'test001',
    1,
    1,
  ]);
});

test('nobody sends the world what other clients would stumble over, nor floods it', async () => {
  const { ann, bob, clock, notes, enter } = await meet();
  // Id 1 addresses everybody. The message is spread after it, so a case may bring an Id of its
  // own.
  const say = (message: object) => ann.asks(im.C2S_CHAT_SEND_MESSAGE_REQUEST, { Id: 1, ...message });
  // The first is a name that every plain object inherits, which a careless lookup would find. The
  // others have a wrong type, a path as content, the sender herself as receiver, and nobody as
  // receiver.
  const wrong = [
    { Type: 2, Content: 'constructor' },
    { Type: 3, Content: '3' },
    { Type: 1, Content: '../clock', Duration: 2000 },
    { ...meme, Id: annId },
    { ...meme, Id: 0 },
  ];
  for (const message of wrong)
    assert.equal(await say(message), ErrorCode.ERROR_PARAM, JSON.stringify(message));
  assert.deepEqual(bob.told(), []);

  // Accepted but cut down: the duration to 31,000 and the text from 5,994 characters to 200.
  await say({ Type: 1, Content: 'a'.repeat(32), Duration: 10 ** 9, Text: 'secret'.repeat(999) });
  const [{ Duration, Text }] = bob.last(im.S2C_CHAT_LIST_RESPONSE).List;
  assert.deepEqual([Duration, Text.length], [31_000, 200]);
  await bob.asks(im.C2S_CHAT_REPORT_MESSAGE_REQUEST, { Id: 1, Text, Userid: annId });
  // The note names the two players and leaves out the text.
  assert.deepEqual(notes, ['player 10002 reports a message of player 10001']);

  // Together with the message above these make five in quick succession, and the sixth is refused.
  for (const _more of [2, 3, 4, 5]) assert.equal(await say(meme), undefined);
  assert.equal(await say(meme), ErrorCode.ERROR_FAILED);
  // Spaced out in time, and more than the channel keeps.
  for (let count = 0; count < 100; count += 1) {
    await clock.move(1500);
    await say(meme);
  }
  const { List } = (await enter('test052')).last(im.S2C_CHAT_LIST_RESPONSE);
  // A newcomer gets 99 messages whose cursors span 98, so none is missing in between.
  assert.deepEqual([List.length, (List.at(-1)?.Cursor ?? 0) - List[0].Cursor], [99, 98]);
});

test('invented players accept, answer, and begin by themselves', async () => {
  // A short interval, so that invented players act within the time the test lets pass.
  const { ann, bob, clock } = await meet({ settings: { companyEvery: 10 } });
  await bob.asks(im.C2S_ADD_FRIEND_REQUEST, { Id: omar });
  await bob.asks(im.C2S_CHAT_SEND_MESSAGE_REQUEST, { Id: sofia, ...meme });
  await bob.asks(im.C2S_CHAT_SEND_MESSAGE_REQUEST, { Id: mira, ...meme });
  // Nobody accepts at once; the friendship is there only after the clock has moved on.
  assert.deepEqual(await bob.lists(1), []);
  await clock.move(8000);
  assert.deepEqual(bob.told(), ['S2C_CHAT_LIST_RESPONSE'], 'only who is online answers, and once');
  assert.equal(bob.last(im.S2C_CHAT_LIST_RESPONSE).List[0].Userid, mira);
  assert.deepEqual(await bob.lists(1), [omar]);

  await clock.move(40_000);
  // Compared as sets, since neither order nor number matters. Ann has asked for nothing in this
  // test, so all of it was begun by others.
  assert.deepEqual(
    new Set(ann.told()),
    new Set(['S2C_CHAT_LIST_RESPONSE', 'S2C_FRIEND_APPLY_NOTIFY_RESPONSE']),
  );
});

/*
 * Feeds chat lists into the shared model as the server would and checks what a channel keeps, in
 * which order, what counts as unread and how times are written. The model is emptied before each
 * test, so none depends on another. Only the last test starts the core, because it needs a clock
 * that it can set.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { startCore } from '../../play/core';
import { range } from '../config/rows';
import { S2C_CHAT_LIST_RESPONSE } from '../proto/MessageIm_pb';
import { messageDataModel as model } from './messageDataModel';

/**
 * The outer Cursor is how far the player has read, the inner ones number the messages. Answers
 * undefined when the id names no channel.
 */
function push(Id: number, cursors: number[], Cursor = 0, Timestamp = 0) {
  const List = cursors.map((Cursor) => ({ Cursor, Timestamp }));
  return model.initMessageData(S2C_CHAT_LIST_RESPONSE.create({ Id, Cursor, List }));
}

// It can be handed over bare because forget works on the module's own constant and not on `this`.
beforeEach(model.forget);

test('a channel keeps its newest 99 messages, each once; an id that names no channel keeps nothing', () => {
  push(1, range(1, 120));
  const cursors = push(1, range(110, 125))?.messageList.map(({ cursor }) => cursor);
  // The first push leaves 22 to 120. The second puts its 16 in front of the 88 that it doesn't
  // repeat, 22 to 109, and the cut from 104 to 99 drops 22 to 26.
  assert.deepEqual(cursors, range(27, 125).reverse());
  assert.equal(
    push(10001, [0, 0])?.messageList.length,
    2,
    'messages without a number are never taken for each other',
  );
  // 5000 lies below the private ids and 100001 just above them; the one talk that is held is 10001
  // from the step before.
  assert.deepEqual(
    [push(5000, [1]), push(100001, [1]), model.privateChannel.size],
    [undefined, undefined, 1],
  );
});

test('a history that comes again leaves the newest message on top, however much of it was held', () => {
  // Everything is held, or all but the newest five, or only the newest three.
  for (const held of [range(1, 200), range(1, 195), range(198, 200)]) {
    model.forget();
    push(1, held);
    const cursors = push(1, range(1, 200), 200)?.messageList.map(({ cursor }) => cursor);
    assert.deepEqual(cursors, range(102, 200).reverse());
    assert.deepEqual([model.getUnReadWorldMessageNums(), model.setWorldChatReadById()], [0, 200]);
  }
});

test('private talks are listed the latest first, and only they light the red dot', () => {
  push(1, [1, 2, 3]);
  assert.deepEqual([model.getUnReadWorldMessageNums(), model.checkMessageRedPoint()], [3, false]);
  // The newest is 5 and 3 was read, so two are unread. The talk with 10002 is later and comes
  // first; 10003 has no messages and isn't listed.
  push(10001, [4, 5], 3, 100);
  push(10002, [1], 0, 200);
  push(10003, []);
  const listed = () => model.getPrivateChatList().map(({ channelId, unReadNums }) => [channelId, unReadNums]);
  assert.deepEqual(
    [listed(), model.checkMessageRedPoint()],
    [
      [
        [10002, 1],
        [10001, 2],
      ],
      true,
    ],
  );
  // 10004 has no talk: it answers 0, and asking doesn't create one.
  assert.deepEqual([10001, 10002, 10004].map(model.setPrivateChatReadById), [5, 1, 0]);
  assert.deepEqual(
    [listed(), model.checkMessageRedPoint()],
    [
      [
        [10002, 0],
        [10001, 0],
      ],
      false,
    ],
  );
});

test('a time names its day unless that is today', async () => {
  const { ends } = await startCore();
  // Months count from 0, so 4 is May.
  ends.clock.set(new Date(2030, 4, 8, 12).getTime());
  const [today, yesterday] = [8, 7].map((day) => new Date(2030, 4, day, 9, 5, 3).getTime() / 1000);
  assert.deepEqual(
    [
      model.convertTimestamp(today, true),
      model.convertTimestamp(yesterday, true),
      model.convertTimestamp(today),
    ],
    ['09:05', '05-07 09:05', '2030-05-08 09:05:03'],
  );
});

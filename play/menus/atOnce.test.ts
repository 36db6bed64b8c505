/** What is said at the same moment, on a voice that lets each text cut the one before. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { friendDataModel } from '../../game/friend/friendDataModel';
import { entryOf } from '../../game/friend/players';
import { FRIEND_INFO, S2C_ADD_FRIEND_RESPONSE } from '../../game/proto/MessageIm_pb';
import { S2C_CURRENCY_INFO_RESPONSE, S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import { S2C_RECHARGE_SUCCESS_RESPONSE } from '../../game/proto/MessageRecharge_pb';
import type { FakeServer } from '../driver/fakeServer';
import { lastSpoken } from '../driver/transcript';
import { onPanel } from '../onPanel';

const build = { system: 'ios' } as const;

function onCard() {
  return onPanel('energy/monthCardPanel', {
    build,
    data: { string: 'diamond/diamondMainPanel_1' },
    // Carries no balances and comes ahead of the first payment, whose 60 is then heard in full as
    // a gain.
    before: (server) => server.says(S2C_CURRENCY_INFO_RESPONSE),
  });
}

/**
 * The count is the new total and not the gain: when 65 diamonds follow 60, the player hears
 * Diamonds:5.
 */
function pay(server: FakeServer, tid: number, count: number): void {
  server.says(S2C_NUMBER_CHANGE_RESPONSE, { list: [{ type: 1, tid, count }] });
}

test('what he has received is heard before whatever follows at once', async () => {
  const player = await onCard();
  pay(player.server, 1, 60);
  player.server.says(S2C_RECHARGE_SUCCESS_RESPONSE, { orderId: 'A' });
  await player.hears(/^Received Diamonds:60.*Purchase complete/);
  await player.wait(15);
  pay(player.server, 3, 50);
  // Real messages come some time apart.
  await player.wait(0.1);
  // Follows the gold by 0.1 seconds, yet both belong in one sentence: the pattern's ^ and $ leave
  // no room for a second announcement or for a total of 65.
  pay(player.server, 1, 65);
  await player.hears(/^Received Gold:50,Diamonds:5,$/);
});

test('whoever steps on quickly hears where he is, and no growing chain', async () => {
  const player = await onCard();
  await player.wait(3);
  // The steps come faster than a text can be spoken, so each cuts the one before. Right, right,
  // left, right ends two items on from the start.
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowLeft', 'ArrowRight'] as const) {
    await player.key(key);
    await player.wait(0.1);
  }
  await player.wait(1);
  // The ^ matters here: names of items that he has passed may not stand in front of the one he is
  // on.
  assert.match(lastSpoken(player), /^Claim/);
});

test('a new player hears the name that was drawn for him, and then what he can do', async () => {
  const player = await onPanel('account/PlayerNewNamePanel1', { build, scene: 'GameLoginScene' });
  await player.hears(/^\w+\. Your new player/);
});

test('the question about a friend whom he has blocked is heard before the answer to his request', async () => {
  const bob = entryOf(FRIEND_INFO.create({ Id: 12, Name: 'Bob' }));
  const player = await onPanel('friend/FriendPlayerOperationPanel', { build, data: bob });
  // Bob has to be on the list before the choice, or the request would go out without the question.
  // The server's answer then follows at once, and has to wait behind that question.
  friendDataModel.blackList = [bob];
  await player.choose('Add as a friend');
  player.server.says(S2C_ADD_FRIEND_RESPONSE);
  await player.hears(/on your block list.*Request sent/);
});

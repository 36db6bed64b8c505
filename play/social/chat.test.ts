/*
 * Plays the chats by ear and by sight, from the world chat and its history to private talks and
 * team invitations. Some tests let two players act on each other, while the others open one panel
 * and put the server's messages in by hand. What the player hears is checked together with the
 * requests that the server has received. The message model is shared by the whole module and
 * outlives a player, so tests that count on an empty chat clear it before they fill it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { messageDataModel } from '../../game/message/messageDataModel';
import { S2C_USER_INFO_RESPONSE } from '../../game/proto/MessageAccount_pb';
import { S2C_BAMBOO_INVITE_RESPONSE, S2C_BATTLE_INVITE_RESPONSE } from '../../game/proto/MessageBattle_pb';
import * as im from '../../game/proto/MessageIm_pb';
import type { HeadlessOptions } from '../../platform/headless/ends';
import { timesSent } from '../driver/backstage';
import type { FakeServer } from '../driver/fakeServer';
import { edgesOf } from '../driver/onScreen';
import { onPanel } from '../onPanel';
import { play } from '../play';
import { cues, speechVolume } from './cues';

const account = 'test001';

/** Memes from "Sender1" on, of whom the player himself is the seventh. */
function worldOf(count: number, from = 1) {
  const List = Array.from({ length: count }, (_, place) => {
    // One number serves as name, user id and cursor, so a request tells which message it was
    // about: worldOf(2, 6) gives Sender6 and Sender7.
    const number = from + place;
    return { Name: `Sender${number}`, Userid: number, Cursor: number, Type: 2, Content: '1' };
  });
  return { Id: 1, List };
}

function onWorld(panel: string, count: number, device: HeadlessOptions = {}) {
  // Handed on as the panel's before step. The model is cleared first, since messages kept from an
  // earlier player would be added to the count that the test asks for.
  const before = (server: FakeServer) => {
    messageDataModel.forget();
    server.says(im.S2C_CHAT_LIST_RESPONSE, worldOf(count));
  };
  return onPanel(`message/${panel}`, { ...device, data: { channelId: 1 }, before });
}

test('two players meet in the world and go on in private, with memes and their voices', async () => {
  const ann = await play({ account: 'test002' });
  const bea = await play({ account: 'test003', beside: ann });
  await ann.goTo('Messages', 'World chat', 'Send a meme', 'Boom');
  await bea.goTo('Messages', 'World chat, \n1 unread', 'test002, Boom');
  // The meme's sound and the voice's volume belong together: the voice is at 1 while the sound
  // plays, and three seconds later it must be louder again.
  await bea.hears('UI_Emoji_Boom');
  assert.equal(speechVolume(bea), 1);
  await bea.wait(3);
  assert.ok(speechVolume(bea) > 1);
  await bea.slide('down');
  await bea.choose('Report');
  await bea.hears('Reported');
  await bea.choose('Chat');
  await bea.hears('Talk.');
  // The hold of 3.25 seconds is what Ann's row later reads as 3.0 seconds.
  await bea.doubleHold(3.25);
  await bea.hears(cues.sent);

  await ann.hears(cues.privateMessage);
  await ann.slide('up');
  // Three private messages are unread in all, but one of them is from test003. Hearing it brings
  // that row's count from 1 to 0.
  await ann.choose('Private chats, \n3 unread', 'test003, \n1', 'test003, voice message, 3.0 seconds');
  await ann.hears(cues.voice);
  assert.equal(speechVolume(ann), 1);
  await ann.hears(cues.start);
  // The recording is introduced at volume 1. By the time its start cue sounds, the voice must be
  // up again, or the recording would be lost to the ear.
  assert.ok(speechVolume(ann) > 1);
  await ann.slide('up');
  await ann.hears('test003, \n0');
  assert.doesNotMatch(ann.ends.logged.join('\n'), /test003/, 'with whom he talks is private');
});

test('the chat shows up to four messages, and beyond that leads to the older ones', async () => {
  // Pairs a number of messages with what lies at the far left. Four still end on the first sender,
  // while the fifth brings the entry for older ones.
  const leftEnds = [
    [0, 'Talk.'],
    [1, 'Sender1'],
    [4, 'Sender1'],
    [5, 'Older messages'],
  ] as const;
  for (const [count, leftEnd] of leftEnds) {
    const player = await onWorld('MessageWorldPanel', count);
    await player.hears('Talk.');
    // The last read request must carry the newest cursor, so five messages give Cursor 5. An empty
    // chat has nothing to mark as read and sends no request.
    assert.deepEqual(
      player.server.asked(im.C2S_CHAT_READ_REQUEST).slice(-1),
      count ? [{ Id: 1, Cursor: count }] : [],
    );
    // Five steps are more than the four rows need, so every case arrives at its left end, and the
    // surplus steps must not leave it.
    for (const _step of [1, 2, 3, 4, 5]) await player.slide('left');
    await player.hears(leftEnd);
    assert.equal(Boolean(edgesOf(player.machine.platform, 'more')), leftEnd === 'Older messages');
  }
});

test('what arrives in an open chat disturbs nobody, and counts as heard when he leaves', async () => {
  const player = await onWorld('MessageWorldPanel', 0);
  await player.hears('Talk.');
  const before = player.heard.length;
  // These are messages 6 and 7, and the seventh is the player's own. It is therefore the newest
  // one, where a step to the left lands and the way to a sender is refused.
  player.server.says(im.S2C_CHAT_LIST_RESPONSE, worldOf(2, 6));
  await player.wait(1);
  assert.equal(player.heard.length, before);
  await player.slide('left');
  await player.hears('Sender7, Kiss');
  await player.slide('down');
  await player.hears('KQ_UI_Deny');
  assert.deepEqual(
    player.server.asked(im.C2S_FRIEND_INFO_REQUEST),
    [],
    'his own message has no sender to ask for',
  );
  await player.slide('up');
  // The whole list is compared: no read request went out while the chat stood open, and leaving
  // sends a single one with the newest cursor.
  assert.deepEqual(player.server.asked(im.C2S_CHAT_READ_REQUEST), [{ Id: 1, Cursor: 7 }]);
});

test('the sender who is asked for is that of the message he has heard, though another has come', async () => {
  const player = await onWorld('MessageWorldPanel', 3);
  await player.focus('Sender3,');
  // The fourth message arrives between hearing and sliding. A sender looked up by place from the
  // newest end would now be the wrong one.
  player.server.says(im.S2C_CHAT_LIST_RESPONSE, worldOf(1, 4));
  await player.wait(0.1);
  await player.slide('down');
  assert.deepEqual(player.server.asked(im.C2S_FRIEND_INFO_REQUEST), [{ Id: 3 }]);
});

test('by sight it is that of the message he has clicked, or of the one to which his keys have led', async () => {
  for (const panel of ['MessageWorldPanel', 'MessageListPanel']) {
    const player = await onWorld(panel, 4, { screenReader: false });
    // Each call yields the requests made since the call before. That is why the second check
    // expects 3 and 4 without the earlier 2.
    const asked = () => player.server.asked(im.C2S_FRIEND_INFO_REQUEST).map(({ Id }) => Id);
    await player.press('Sender2');
    await player.key('ArrowDown');
    assert.deepEqual(asked(), [2], panel);
    await player.press('Sender3');
    await player.key('ArrowDown');
    // The click has chosen Sender3, and this key moves the choice on to Sender4, whom the next
    // ArrowDown asks for.
    await player.key('ArrowRight');
    await player.key('ArrowDown');
    assert.deepEqual(asked(), [3, 4], panel);
  }
});

test('the history opens on the fourth newest message, and the way to a sender leads back to it', async () => {
  // The row heard first is count - 3, so 5, 8 and 9 messages open on Sender2, Sender5 and Sender6.
  for (const count of [5, 8, 9])
    await (await onWorld('MessageListPanel', count)).hears(`Sender${count - 3},`);
  const player = await onWorld('MessageListPanel', 12);
  await player.focus('Sender2,');
  await player.slide('down');
  assert.deepEqual(player.server.asked(im.C2S_FRIEND_INFO_REQUEST), [{ Id: 2 }]);
  player.server.says(im.S2C_FRIEND_INFO_RESPONSE, {
    Id: 2,
    Name: 'Two',
    Millrank: 999,
    City: 999,
    StageId: 9999999,
  });
  await player.choose('Profile');
  await player.hears('Two, \nid:2');
  await player.slide('up');
  await player.choose('Report');
  // The report names the chat, the content of the message and its sender, so the message must
  // still be known after the detour over the profile.
  assert.deepEqual(player.server.asked(im.C2S_CHAT_REPORT_MESSAGE_REQUEST), [
    { Id: 1, Content: '1', Text: '', Userid: 2 },
  ]);
  await player.slide('up');
  // Back in the history he is on the fourth newest of twelve again, 12 - 3 = 9, and not on
  // Sender2, from whom he left.
  await player.hears('Sender9,');
});

test('a reconnect doubles nothing, and the next account finds nothing', async () => {
  const player = await play({ account });
  const held = () => [
    messageDataModel.worldChannel.messageList.length,
    messageDataModel.getUnreadPrivateNumsById(),
  ];
  player.server.run(`drop ${account}`);
  await player.wait(3);
  // A second entry response proves that the game really went in again. Without it the unchanged
  // counts below would prove nothing.
  assert.equal(timesSent(player, /S2C_ENTRY_GAME_RESPONSE/), 2);
  assert.deepEqual(held(), [12, 2]);

  const next = await onPanel('message/MessagePanel', {
    // This step announces another player and, unlike the one in onWorld, doesn't call forget.
    before: (server) => void server.says(S2C_USER_INFO_RESPONSE, { id: 10002, name: 'Next' }),
  });
  await next.choose('Private chats, \n0 unread');
  await next.hears('No messages');
});

test('invitations are listed for two minutes, those to a raid first', async () => {
  const player = await onPanel('message/MessagePanel');
  player.server.says(S2C_BAMBOO_INVITE_RESPONSE, { groupid: 5, manager: 'Bob' });
  await player.wait(10);
  player.server.says(S2C_BATTLE_INVITE_RESPONSE, { groupid: 6, manager: 'Cy' });
  await player.choose('Team invitations,something new');
  await player.hears('Cy invites you to a team raid');
  await player.focus('Bob invites you to fight the world boss');
  await player.slide('up');
  // Three seconds are taken off each jump, which leaves 105, 2 and 7. Bob's invitation is then
  // 115, 117 and 124 seconds old, plus the time that the steps above have taken. The third jump
  // carries it past two minutes, while Cy's, ten seconds younger, remains.
  const counts = [108, 5, 10].map((seconds) => {
    player.ends.clock.set(player.ends.clock.now() + seconds * 1000 - 3000);
    return messageDataModel.getSystemMessageNums();
  });
  assert.deepEqual(counts, [2, 2, 1]);
});

test('whoever declines an invitation is rid of it, though an older one to the same team has run out', async () => {
  const player = await onPanel('message/MessagePanel');
  for (const invited of [S2C_BATTLE_INVITE_RESPONSE, S2C_BAMBOO_INVITE_RESPONSE]) {
    for (const manager of ['Mia', 'Eve']) {
      await player.wait(45);
      player.server.says(invited, { groupid: 5, manager });
    }
    await player.choose('Team invitations', 'Mia invites you');
    // Mia's invitation is now at least 145 seconds old and has run out, Eve's is about 100 and
    // still stands. Refusing in the menu opened for Mia must remove Eve's too, since both are to
    // team 5.
    await player.wait(100);
    await player.choose('Refuse');
    await player.hears('No messages');
  }
});

test('a message that this game does not know is still a row, and a long name is cut', async () => {
  const player = await onWorld('MessageWorldPanel', 0);
  const List = [{ Name: `{num2}\n${'a'.repeat(500)}`, Type: 2, Content: '99', Countrycode: 999 }];
  player.server.says(im.S2C_CHAT_LIST_RESPONSE, { Id: 1, List });
  await player.choose('this version');
  // The line break is dropped and the name cut to 32 characters: the 6 of {num2}, which stays as
  // it is spelled, and 26 letters.
  assert.ok(player.heard.some(({ speech }) => speech?.startsWith(`{num2}${'a'.repeat(26)}, a message`)));
});

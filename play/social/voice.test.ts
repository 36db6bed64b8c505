/*
 * Plays the whole game through a simulated player and checks how voice messages are recorded, sent
 * and played, by touch and by keyboard. A test starts a game, makes gestures, lets time pass, and
 * then compares the requests in the server's log, the cues heard, the microphone and the loudness
 * of speech. To force an outcome, some tests first replace methods of the voice service or change
 * the shared message model. Where cues are compared, the length of the transcript is noted before
 * the gesture that counts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { messageDataModel } from '../../game/message/messageDataModel';
import { C2S_CHAT_SEND_MESSAGE_REQUEST } from '../../game/proto/MessageIm_pb';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard } from '../driver/transcript';
import { type PlayOptions, play } from '../play';
import { cues, speechVolume } from './cues';
import { iPhoneOf, numberRecordings } from './phones';

const account = 'test001';
const mira = 20001;

/** The whole game, for its overlay is what moves voice messages along. */
async function inChat(options: Partial<PlayOptions> = {}): Promise<GamePlayer> {
  const player = await play({ account, ...options });
  await player.goTo('Messages', 'World chat');
  await player.hears('Talk.');
  return player;
}

/** The channel and the whole seconds of each message that has left. */
function sentBy({ server }: GamePlayer): number[][] {
  // Reads the log from the start of the game in its own order, so one list shows number, order,
  // channel and length. Durations are in milliseconds: 4250 and 4000 both give 4.
  return server.log
    .filter(({ name }) => name === C2S_CHAT_SEND_MESSAGE_REQUEST.$type)
    .map(({ body }) => C2S_CHAT_SEND_MESSAGE_REQUEST.decode(body))
    .map(({ Id, Duration }) => [Id, Math.round(Duration / 1000)]);
}

function cuesSince(player: GamePlayer, from: number): string[] {
  return player.heard
    .slice(from)
    .flatMap(({ sound = '' }) => (sound.includes('Walkietalkie') ? [sound] : []));
}

/**
 * Speech is turned down to 1 while a message is recorded or played, so anything above 1 means that
 * he has it back.
 */
function assertAtRest(player: GamePlayer, what: string): void {
  assert.equal(player.ends.voice.isMicrophoneOpen, false, `${what}: the microphone is closed`);
  assert.ok(speechVolume(player) > 1, `${what}: he can hear the game`);
}

/** Holds a step of the voice service until it is let go. */
function delay<Step extends 'upload' | 'download'>({ ends: { voice } }: GamePlayer, step: Step): () => void {
  // Wraps whatever the step is at this moment, so a test with its own fake has to install it
  // before calling delay. The step is later called without its object.
  const real = voice[step] as (given: unknown) => unknown;
  let letGo = () => {};
  // The executor runs at once, so letGo already opens the gate when it is returned. All calls
  // share the one gate and go on in the order they were made; if nobody lets go, they stay
  // pending.
  const gate = new Promise<void>((open) => {
    letGo = open;
  });
  Object.assign(voice, { [step]: (given: unknown) => gate.then(() => real(given)) });
  return letGo;
}

test('how long the talk item is held decides what comes of it', async () => {
  // Seconds recorded, cues expected, messages expected. After 0.1 s nothing follows the start cue,
  // 0.6 s is told as a failure, 5 s is sent, and 33 s is cut to 30.
  const holds = [
    [0.1, [cues.start], []],
    [0.6, [cues.start, cues.failed], []],
    [5, [cues.start, cues.sent], [[1, 5]]],
    [33, [cues.start, cues.sent], [[1, 30]]],
  ] as const;
  for (const [seconds, heard, sent] of holds) {
    const player = await inChat();
    const from = player.heard.length;
    // The quarter second is the part of the hold that does not count as recording: 5.25 s held
    // give a message of 5 s.
    await player.doubleHold(0.25 + seconds);
    await player.wait(1);
    assert.deepEqual([cuesSince(player, from), sentBy(player)], [heard, sent], `${seconds} s`);
    assertAtRest(player, `${seconds} s`);
  }
});

test('every way out of a recording closes the microphone, and sends nothing', async () => {
  const waysOut: Record<string, (player: GamePlayer) => unknown> = {
    'another item': (player) => player.key('ArrowLeft'),
    back: (player) => player.key('ArrowUp'),
    'a dialog': (player) => player.server.run(`give ${account} 1 3 5`),
    'the end of the session': (player) => player.server.run(`error ${account} 6`),
    'the app is hidden': (player) => player.machine.hide(),
  };
  for (const [way, leave] of Object.entries(waysOut)) {
    for (const after of [0.8, 2]) {
      const player = await inChat();
      // Not awaited, because the finger has to stay down while he leaves. The microphone is
      // checked after about 3 of the 4 seconds at the latest, so leaving has closed it, not
      // lifting. The lift comes afterwards and must send nothing either.
      const held = player.doubleHold(4);
      await player.wait(after);
      assert.equal(player.ends.voice.isMicrophoneOpen, after > 1);
      await leave(player);
      await player.wait(1);
      assertAtRest(player, way);
      await held;
      await player.wait(1);
      assert.deepEqual(sentBy(player), [], way);
    }
  }
});

test('a palm that brushes the screen, or is taken for one, ends no recording', async () => {
  for (const lifted of ['end', 'cancel'] as const) {
    const player = await inChat();
    const held = player.doubleHold(5.25);
    // Both touches fall within the hold, at about 1.5 s and 3.1 s of its 5.25. If either ended the
    // recording, no single message of 5 s would come out.
    for (const x of [-600, 300]) {
      await player.wait(1.5);
      player.machine.touch('start', 9, { x, y: -200 });
      await player.wait(0.1);
      player.machine.touch(lifted, 9, { x, y: -180 });
    }
    await held;
    await player.wait(1);
    assert.deepEqual(sentBy(player), [[1, 5]], lifted);
  }
});

test('a dab and then an exploring finger record nothing', async () => {
  const player = await inChat();
  const from = player.heard.length;
  player.machine.touch('start', 1, { x: -300, y: 100 });
  await player.wait(0.05);
  player.machine.touch('end', 1, { x: -300, y: 100 });
  await player.wait(0.1);
  // Follows the dab by 0.1 s and stays for 3 s, long enough to be sent if the pair counted as a
  // double hold. It lands 600 further right, though.
  player.machine.touch('start', 1, { x: 300, y: 200 });
  await player.wait(3);
  player.machine.touch('end', 1, { x: 300, y: 200 });
  await player.wait(1);
  assert.deepEqual([cuesSince(player, from), sentBy(player)], [[], []]);
});

test('without a microphone the recording fails with its cue', async () => {
  const player = await inChat({ microphone: false });
  const from = player.heard.length;
  await player.doubleHold(3);
  assert.deepEqual([cuesSince(player, from), sentBy(player)], [[cues.start, cues.failed], []]);
  assertAtRest(player, 'no microphone');
});

test('messages that are still on their way keep their own channels and lengths', async () => {
  const player = await play({ account });
  // Set before the first recording, so all three are finished before any upload answers. If the
  // channel were read only then, Mira's message would go to channel 1, where he is by that time.
  const letGo = delay(player, 'upload');
  await player.goTo('Messages', 'Private chats', 'Mira');
  await player.hears('Talk.');
  await player.doubleHold(2.25);
  await player.goTo('Messages', 'World chat');
  await player.hears('Talk.');
  for (const seconds of [3.25, 4.25]) await player.doubleHold(seconds);
  letGo();
  await player.wait(2);
  assert.deepEqual(sentBy(player), [
    [mira, 2],
    [1, 3],
    [1, 4],
  ]);
});

/** With a message of his own in the channel, on which the focus stands. */
async function beforeAVoice(): Promise<GamePlayer> {
  const player = await inChat();
  await player.doubleHold(2);
  await player.wait(1);
  await player.focus('voice message');
  return player;
}

test('a message that can not be had gives the speech back', async () => {
  const troubles: Record<string, (player: GamePlayer) => unknown> = {
    'it is gone': ({ ends }) => Object.assign(ends.voice, { download: async () => null }),
    'it never comes': (player) => delay(player, 'download'),
    'its id is a path': () =>
      Object.assign(messageDataModel.worldChannel.messageList[0], { content: '../clock' }),
  };
  for (const [trouble, cause] of Object.entries(troubles)) {
    const player = await beforeAVoice();
    cause(player);
    await player.doubleTap();
    await player.wait(9);
    assertAtRest(player, trouble);
    // With the nine seconds above this allows 61 in all. When a download never answers, speech has
    // to be back long before the failure is told.
    await player.hears(cues.failed, 52);
    assert.ok(!hasHeard(player, cues.voice), trouble);
  }
});

test('whoever moves on while a message plays hears where he is, and the message ends', async () => {
  const player = await beforeAVoice();
  const moveOn = async (way: 'right' | 'up') => {
    await player.doubleTap();
    await player.hears(cues.voice);
    assert.equal(speechVolume(player), 1);
    // Noted once the message plays, so that its beginning does not count. The four seconds below
    // outlast a message of about two, so a cue for its end would show.
    const from = player.heard.length;
    await player.slide(way);
    await player.hears('Talk.');
    assertAtRest(player, way);
    await player.wait(4);
    assert.deepEqual(cuesSince(player, from), [], 'no end is told');
  };
  await moveOn('right');
  await player.choose('Older messages', 'voice message');
  await moveOn('up');
});

test('a message that comes after the player has left is not played, and the next one is', async () => {
  const player = await beforeAVoice();
  const { voice } = player.ends;
  const played: number[] = [];
  const another = 'f'.repeat(32);
  Object.assign(voice, {
    download: async (id: string) => Uint8Array.of(id === another ? 2 : 1),
    play([number]: Uint8Array) {
      played.push(number);
      return () => {};
    },
  });
  // Comes after the fakes, so the downloads for the old id and for the new one wait at the same
  // gate. Both are let go once he is back, and only the clip he tapped last, number 2, may play.
  const letGo = delay(player, 'download');
  await player.doubleTap();
  await player.wait(0.5);
  await player.slide('up');
  assertAtRest(player, 'left');
  Object.assign(messageDataModel.worldChannel.messageList[0], { content: another });
  await player.choose('World chat', 'voice message');
  await player.wait(0.5);
  letGo();
  await player.wait(5);
  assert.deepEqual(played, [2]);
});

test('by sight the talk button records, whatever was pressed before; a finger that slips off sends nothing', async () => {
  const player = await play({ account, screenReader: false });
  await player.press('Messages', 'World chat', 'Freya');
  await player.wait(0.2);
  const at = { x: 310, y: -280 };
  // The first round lifts the finger on the button and sends, the second slides off first. The
  // length of 2 s shows that the second finger, lifted halfway, has not cut the recording.
  for (const liftedAt of [at, { x: 0, y: 0 }]) {
    player.machine.touch('start', 1, at);
    await player.wait(1);
    // A second finger on it changes nothing.
    player.machine.touch('start', 2, at);
    player.machine.touch('end', 2, at);
    await player.wait(1);
    player.machine.touch('move', 1, liftedAt);
    player.machine.touch('end', 1, liftedAt);
    await player.wait(1);
  }
  assert.deepEqual(sentBy(player), [[1, 2]]);
});

test('Space held records, by ear and by sight, and goes on while a message comes in', async () => {
  for (const screenReader of [true, false]) {
    const player = await play({ account, screenReader });
    if (screenReader) await player.goTo('Messages', 'Private chats', 'Mira');
    else await player.press('Messages', 'Private chats', 'Mira');
    await player.wait(1);
    // Her answer to the first fills the last free row during the second.
    for (const _message of [1, 2]) await player.holdKey('Space', () => player.wait(screenReader ? 4.5 : 4));
    await player.wait(1);
    // By ear the hold is 4.5 s, which would round to 5, so part of it passes before the recording
    // starts. Two full lengths show that her answer has not cut the second.
    assert.deepEqual(sentBy(player), [
      [mira, 4],
      [mira, 4],
    ]);
    assert.equal(player.ends.voice.isMicrophoneOpen, false);
  }
});

test('an iPhone records, plays and talks; what waits to be sent is not recorded over', async () => {
  const player = await inChat(iPhoneOf(account));
  const { voice } = player.ends;
  const { upload } = voice;
  const uploaded: number[] = [];
  numberRecordings(player);
  Object.assign(voice, {
    upload(clip: Uint8Array) {
      uploaded.push(clip[0]);
      return upload(clip);
    },
  });
  const letGo = delay(player, 'upload');
  for (const seconds of [2.25, 3.25, 4.25]) await player.doubleHold(seconds);
  letGo();
  await player.wait(2);
  // With the first recording on its way and the second waiting there is no room for a third: it
  // fails with its cue and leaves the second as it is.
  assert.deepEqual(uploaded, [1, 2]);
  assert.equal(cuesSince(player, 0).at(-1), cues.failed);
  await player.choose('voice message, 3.0');
  await player.hears(cues.voice);
  // Nothing is being recorded here: the start cue also tells that a played message is over.
  await player.hears(cues.start);

  player.server.run(`battle raid ${account}`);
  await player.wait(2);
  assert.equal(voice.isMicrophoneOpen, true);
  await player.leftZone.stroke('down', 'up');
  assert.deepEqual(voice.channel, { name: 'pregroup10001local', talks: false, listens: true });
  for (const _state of ['deaf', 'on again']) await player.leftZone.stroke('down', 'up');
});

test('a desktop has no voice messages, and says so', async () => {
  const player = await play({ account, start: 'page' });
  await player.press('Messages', 'World chat', 'Voice messages need the phone app');
  await player.wait(0.2);
  assert.deepEqual([cuesSince(player, 0), player.machine.host.calls], [[], []]);
});

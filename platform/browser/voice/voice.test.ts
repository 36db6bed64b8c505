/*
 * Tries voice messages and live channels in a real browser against a test server, with a pretended
 * microphone. Each tab runs the code in `page`, which wraps the browser's player and microphone
 * and leaves `live`, `messages`, `isLoud` and `microphones` as globals; the tests act through
 * `evaluate` and wait with `until`. One browser and one server serve all tests, while each test
 * opens tabs of its own. The server's clock moves only by `world.clock.move`, but the tabs run in
 * real time, except in the last test, which stops theirs.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import {
  C2S_CHAT_SEND_MESSAGE_REQUEST,
  C2S_SHENGWANG_TOKEN_REQUEST,
  S2C_CHAT_LIST_RESPONSE,
  S2C_SHENGWANG_TOKEN_RESPONSE,
} from '../../../game/proto/MessageIm_pb';
import { startTestServer } from '../../../server/testServer';
import { openBrowser, openCode } from '../../../tools/browser';

/** The phone's host on this end, with an ear on all that the page plays and an eye on its microphones. */
const page = (services: string) => `
import { createClock } from './platform/browser/clock';
import { joinChannel } from './platform/browser/voice/channel';
import { createClips } from './platform/browser/voice/clips';
import { onMicrophoneQuestion } from './platform/browser/voice/microphone';
import { createLiveVoice } from './platform/hosts/liveVoice';
import { createVoiceMessages } from './platform/hosts/voiceMessages';

const context = new AudioContext();
const ears = [];
const { play } = HTMLMediaElement.prototype;
HTMLMediaElement.prototype.play = async function () {
  if (globalThis.soundsByPress && !/^(key|pointer)/.test(window.event?.type)) {
    globalThis.isHeld = true;
    throw new DOMException('No press', 'NotAllowedError');
  }
  const ear = context.createAnalyser();
  ear.fftSize = 32768;
  (this.srcObject ? context.createMediaStreamSource(this.srcObject) : context.createMediaElementSource(this)).connect(ear);
  ears.push({ ear, player: this });
  return play.call(this);
};
globalThis.isLoud = () => ears.some(({ ear, player }) => {
  const wave = new Float32Array(ear.fftSize);
  ear.getFloatTimeDomainData(wave);
  return !player.muted && wave.some((sample) => Math.abs(sample) > 0.02);
});

const microphones = [];
const getUserMedia = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
navigator.mediaDevices.getUserMedia = async (wish) => {
  if (globalThis.refuses) throw new DOMException('No', 'NotAllowedError');
  const stream = await getUserMedia(wish);
  microphones.push(...stream.getTracks());
  return stream;
};
globalThis.onMicrophoneQuestion = onMicrophoneQuestion;
globalThis.microphones = (state) => microphones.filter(({ readyState }) => readyState === state).length;

const ends = {
  clock: createClock(),
  voice: { ...createClips('${services}'), join: (ticket) => joinChannel('${services}', ticket) },
};
globalThis.reports = {};
globalThis.play = ends.voice.play;
globalThis.live = createLiveVoice(ends);
globalThis.messages = createVoiceMessages(ends, (step, text) => (reports[step] = text));
`;

let browser: Browser;
let world: Awaited<ReturnType<typeof startTestServer>>;

before(async () => {
  world = await startTestServer({ port: 0, settings: { pages: ['http://localhost'] } });
  browser = await openBrowser(
    // A microphone that beeps twice a second, and a player who allows it.
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    // The machine may have no network but its own.
    '--allow-loopback-in-peer-connection',
    '--disable-features=WebRtcHideLocalIpsWithMdns,LocalNetworkAccessChecks',
  );
});

after(async () => {
  await browser.close();
  await world.server.stop();
});

/**
 * The address is read only when a tab is opened: with port 0 the system picks a free port, so it
 * isn't known before the server has started.
 */
const open = () => openCode(browser, page(world.server.http));
/**
 * Polls by an interval, since a tab in the background may get no frames. The result is a handle on
 * the value that made the condition true.
 */
const until = (tab: Page, condition: string) =>
  tab.waitForFunction(condition, null, { polling: 50, timeout: 20_000 });

/** What was on its way dies away, and then nothing comes for several beeps. */
async function fallsSilent(tab: Page): Promise<void> {
  await tab.evaluate('globalThis.quietSince = Date.now()');
  // Every loud moment sets `quietSince` to now, so this holds only after 1.5 s without a sound,
  // which is three beeps long. It is a global because each poll evaluates the condition anew.
  await until(tab, '(quietSince = isLoud() ? Date.now() : quietSince) < Date.now() - 1500');
}

async function join(
  tab: Page,
  login: string,
  client: Awaited<ReturnType<typeof world.enter>>,
): Promise<void> {
  const channel = 'team';
  client.ask(C2S_SHENGWANG_TOKEN_REQUEST, { Channelname: channel });
  // Lets the server answer, so that `last` finds the token.
  await world.clock.move(1);
  const ticket = [client.last(S2C_SHENGWANG_TOKEN_RESPONSE).Token, channel, world.server.account(login)?.id];
  await tab.evaluate(`live.joinChannel(...${JSON.stringify(ticket)}); live.openCloseMic(true)`);
}

/**
 * Needs a fresh tab: `reports` keeps its entries, so for a second clip the waits would be over at
 * once. The names of the steps must be spelt as the page reports them.
 */
async function hearsClip(tab: Page, id: string): Promise<void> {
  await tab.evaluate(`messages.download('${id}')`);
  await until(tab, 'reports.OnDownloadRecordFileComplete');
  await tab.evaluate('messages.play(reports.OnDownloadRecordFileComplete)');
  await until(tab, 'isLoud()');
  await until(tab, 'reports.OnPlayRecordFilComplete');
}

test('what one page records the other one hears, and the microphone is closed again', async () => {
  const [ann, bob] = [await open(), await open()];
  await ann.evaluate('messages.record()');
  // `record` returns before the browser has handed over the microphone, and stopping earlier would
  // leave nothing to upload.
  await until(ann, 'microphones("live") === 1');
  await ann.waitForTimeout(2000);
  assert.equal(await ann.evaluate('messages.upload(messages.stopRecording())'), 0);
  assert.equal(await ann.evaluate('microphones("live")'), 0);
  const id = await (await until(ann, 'reports.OnUploadReccordFileComplete')).jsonValue();

  await hearsClip(bob, String(id));
});

test('a clip from any browser is played with its type, without which some stay silent', async () => {
  const tab = await open();
  await tab.evaluate(`
    globalThis.types = [];
    const { createObjectURL } = URL;
    URL.createObjectURL = (clip) => types.push(clip.type) && createObjectURL(clip);
    for (const start of ['\\x1aE\\xdf\\xa3', 'OggS', 'RIFF', '\\0\\0\\0\\x1cftyp'])
      play(Uint8Array.from(start, (letter) => letter.charCodeAt(0)), () => {});
  `);
  // The type is noted when the address is made, before anything plays, so it doesn't matter that
  // these clips are only a few bytes long. The last one starts with a letter that isn't in the
  // table and falls back to 'audio/mp4'.
  assert.deepEqual(await tab.evaluate('types'), ['audio/webm', 'audio/ogg', 'audio/wav', 'audio/mp4']);
});

test('an invented friend answers a voice message with one that a browser can play', async () => {
  const [client, mira] = [await world.enter('test003'), 20001];
  client.ask(C2S_CHAT_SEND_MESSAGE_REQUEST, { Id: mira, Type: 1, Content: '0'.repeat(32), Duration: 2000 });
  await world.clock.move(4000);
  const [{ Userid, Content }] = client.last(S2C_CHAT_LIST_RESPONSE).List;
  assert.equal(Userid, mira);
  await hearsClip(await open(), Content);
});

test('a microphone that is refused records nothing, and one that comes too late is closed at once', async () => {
  const tab = await open();
  // Both calls run in one go, so the microphone can't have come in between and there is no clip
  // yet. It is still handed over later, and must then be closed without being used.
  assert.equal(await tab.evaluate('messages.record(), messages.stopRecording()'), '');
  await until(tab, 'microphones("ended") === 1');
  await tab.evaluate('globalThis.refuses = true, messages.record()');
  assert.equal(await tab.evaluate('messages.stopRecording()'), '');
});

test('a voice reaches the other member of a channel, unless it is muted or has left', async () => {
  const [ann, bob] = [await open(), await open()];
  // He has no microphone, and listens all the same. His browser lets nobody sound while he rests.
  await bob.evaluate('globalThis.refuses = globalThis.soundsByPress = true');
  const [annsGame, bobsGame] = [await world.enter('test001'), await world.enter('test002')];
  world.server.run('battle raid test001 test002');
  // She is there first, so he is the one who calls, and her microphone is opened only when he
  // arrives.
  await join(ann, 'test001', annsGame);
  await join(bob, 'test002', bobsGame);
  await until(bob, 'globalThis.isHeld');
  await bob.keyboard.press('a');
  await until(bob, 'isLoud()');
  // When she joins again, his page makes a new loudspeaker for her, which would be held until
  // another press.
  await bob.evaluate('globalThis.soundsByPress = false');

  await ann.evaluate('live.muteLocalAudioStream(true)');
  // Closing stops the track at once, so this needs no wait.
  assert.equal(await ann.evaluate('microphones("live")'), 0);
  await fallsSilent(bob);
  await ann.evaluate('live.muteLocalAudioStream(false)');
  await until(bob, 'isLoud()');

  // Her voice still arrives at his page, but `isLoud` leaves out players that are muted.
  await bob.evaluate('live.muteAllRemoteAudioStreams(true)');
  await fallsSilent(bob);
  await bob.evaluate('live.muteAllRemoteAudioStreams(false)');
  await until(bob, 'isLoud()');

  await ann.evaluate('live.leaveChannel()');
  assert.equal(await ann.evaluate('microphones("live")'), 0);
  await fallsSilent(bob);

  // Now she is the one who comes later.
  await join(ann, 'test001', annsGame);
  await until(bob, 'isLoud()');
});

test('nobody is asked for his microphone until another member can hear him, and it is closed when he has left his team', async () => {
  const [ann, bob] = [await open(), await open()];
  const [annsGame, bobsGame] = [await world.enter('test001'), await world.enter('test002')];
  world.server.run('battle raid test001 test002');
  await join(bob, 'test002', bobsGame);
  // The server hasn't given this token, and lets nobody in with it.
  await ann.evaluate('live.joinChannel("guess", "team", 10001), live.openCloseMic(true)');
  await ann.waitForTimeout(1000);
  // Counting the ended ones as well finds a microphone that was opened and closed again.
  for (const tab of [ann, bob])
    assert.equal(await tab.evaluate('microphones("live") + microphones("ended")'), 0);

  await join(ann, 'test001', annsGame);
  for (const tab of [ann, bob]) await until(tab, 'microphones("live") === 1');
  world.server.run('end test001 lose');
  await world.clock.move(1000);
  await until(ann, 'microphones("ended") === 1');
});

test('a player hears of the browser’s question again and again while it has his keys, else once, and not when he has answered', async () => {
  const tab = await open();
  await tab.clock.install({ time: 0 });
  await tab.clock.pauseAt(3_600_000);
  await tab.evaluate(`
    onMicrophoneQuestion((takesKeys) => told.push(takesKeys ? 'keys' : 'unheard'));
    document.hasFocus = () => !takesKeys;
    navigator.permissions.query = async () => ({ state });
    navigator.mediaDevices.getUserMedia = () => new Promise((_, refuse) => (globalThis.refuse = refuse));
  `);
  // Stopping the recording doesn't end the question: the timer runs until the browser's promise is
  // settled. Each call also replaces `refuse`, which therefore answers the latest question only.
  const asks = 'messages.record(), messages.stopRecording()';
  // Each row goes on where the one before stopped. The first look comes at 1000 ms and the next
  // ones at 6000 and 11,000, so the first two rows, up to 11,500, tell of 'keys' once and then
  // twice. At 16,000 the page has the keys again, 'unheard' is told, and no further look is
  // planned. `refuse()` clears the timer, so its row stays empty.
  const cases = [
    [`state = 'prompt', takesKeys = true, ${asks}`, 1500, 'keys'],
    ['', 10_000, 'keys keys'],
    ['takesKeys = false', 20_000, 'unheard'],
    [`takesKeys = true, ${asks}`, 1500, 'keys'],
    ['refuse()', 20_000, ''],
    [`takesKeys = false, ${asks}`, 20_000, 'unheard'],
    // He has allowed it, and the microphone is slow.
    [`state = 'granted', ${asks}`, 20_000, ''],
  ] as const;
  for (const [happens, ms, told] of cases) {
    await tab.evaluate(`globalThis.told = []; ${happens}`);
    await tab.clock.runFor(ms);
    assert.equal(await tab.evaluate(`told.join(' ')`), told, happens);
  }
});

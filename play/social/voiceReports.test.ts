/** Voice messages on a phone whose reports are lost, late, crossed or doubled. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { LoginServer } from '../../game/net/LoginServer';
import { userDataModel } from '../../game/net/userDataModel';
import { C2S_CHAT_SEND_MESSAGE_REQUEST } from '../../game/proto/MessageIm_pb';
import type { GamePlayer } from '../driver/gamePlayer';
import { timesHeard } from '../driver/transcript';
import { type PlayOptions, play } from '../play';
import { cues, speechVolume } from './cues';
import { iPhoneOf, numberRecordings } from './phones';

const account = 'test001';
const iPhone = iPhoneOf(account);

/** A phone whose recordings are numbered from 1 on; a file's id and its words carry the number. */
async function onPhone(options: Partial<PlayOptions> = {}) {
  const player = await play({ account, ...options });
  const { voice, clock } = player.ends;
  const { upload, play: playClip } = voice;
  const played: number[] = [];
  numberRecordings(player);
  Object.assign(voice, {
    // The id keeps its length and takes the recording's number as its first character: for
    // recording 2, abc becomes 2bc. Only that one character is read back, so a test can tell no
    // more than nine recordings apart.
    upload: async (clip: Uint8Array) => `${clip[0]}${(await upload(clip)).slice(1)}`,
    download: (id: string) =>
      new Promise((done) => clock.after(300, () => done(Uint8Array.of(Number(id[0]))))),
    play(clip: Uint8Array, ended: () => void) {
      // Over the game's speech he wouldn't hear it.
      if (speechVolume(player) === 1) played.push(clip[0]);
      return playClip(clip, ended);
    },
  });
  const { host } = player.machine;
  const { call } = host;
  // Answers the order for speech to text itself and passes the others on. A file whose id begins
  // with 2 gives words2 after 300 ms. Options with a build get the bare report, the others have it
  // wrapped in Android_HostCallback. The 0 returned means that the order is accepted.
  host.call = (owner, method, ...given) => {
    if (method !== 'GvoicSpeechToText') return call(owner, method, ...given);
    const report = ['OnSpeechToTextFilComplete', `words${String(given[0])[0]}`] as const;
    clock.after(300, () =>
      options.build ? host.report(...report) : host.report('Android_HostCallback', ...report),
    );
    return 0;
  };
  return { player, host, played };
}

/** Each file takes so much longer on its way. */
function slowDown({ ends: { voice, clock } }: GamePlayer, step: 'upload' | 'download', ms: number): void {
  const real = voice[step] as (given: unknown) => unknown;
  const later = (given: unknown) => new Promise((done) => clock.after(ms, () => done(real(given))));
  Object.assign(voice, { [step]: later });
}

/** Each message that has left, as its recording, its channel and its words. */
function sentBy({ server }: GamePlayer): string[] {
  // Recording 1 to Mira with its words reads 1 Mira words1. Without words a space would be left at
  // the end, which trim takes off. Any channel but 1 counts as Mira's.
  return server.log
    .filter(({ name }) => name === C2S_CHAT_SEND_MESSAGE_REQUEST.$type)
    .map(({ body }) => C2S_CHAT_SEND_MESSAGE_REQUEST.decode(body))
    .map(({ Id, Content, Text }) => `${Content[0]} ${Id === 1 ? 'world' : 'Mira'} ${Text}`.trim());
}

const failures = (player: GamePlayer) => timesHeard(player, cues.failed);

async function enter(player: GamePlayer, ...way: string[]): Promise<void> {
  await player.goTo('Messages', ...way);
  await player.hears('Talk.');
}

/** A message to Mira, and one to the world that ends so many seconds after it. */
async function speakToBoth(player: GamePlayer, secondsApart: number): Promise<void> {
  const { clock } = player.ends;
  await enter(player, 'Private chats', 'Mira');
  await player.doubleHold(2);
  // Taken at the end of the first hold. The second lasts 2 s itself, so for 12 s apart it begins
  // 10 s from now. The walk between the chats is taken off the wait below and has to fit into that
  // time.
  const next = clock.now() + (secondsApart - 2) * 1000;
  await player.slide('up');
  await player.slide('up');
  await player.choose('World chat');
  await player.wait((next - clock.now()) / 1000);
  await player.doubleHold(2);
}

const [upload, words, download, end] = [/OnUpload/, /OnSpeechToText/, /OnDownload/, /OnPlay/];
/**
 * Holds the moments, in milliseconds, at which one report arrives: none for a lost one, two for
 * one that comes twice, such as 0 and 100.
 */
const lost: number[] = [];
const [first, second] = ['1 Mira words1', '2 world words2'];

/**
 * The first list of times belongs to the first report of that kind, the second to the next;
 * reports beyond the lists are left alone.
 */
type Mishap = [kind: RegExp, afterMs: number[][], secondsApart: number, sent: string[], failures: number];

/** What becomes of the reports of one kind, in their order. He hears that one is missing after a minute. */
const mishaps: Record<string, Mishap> = {
  'an upload is slow': [upload, [[50_000], [50_000]], 12, [first, second], 0],
  'an upload is lost': [upload, [lost], 12, [second], 1],
  'an upload comes after its minute': [upload, [[80_000]], 12, [first, second], 1],
  'an upload comes again in place of the next': [upload, [[0, 61_000], [15_000]], 60, [first, second], 0],
  'words are slow': [words, [[50_000]], 12, [first, second], 0],
  'words are lost': [words, [lost], 12, ['1 Mira', '2 world'], 0],
  'words come in place of the next': [words, [[65_000]], 62, ['1 Mira', '2 world'], 0],
};

// Where an upload comes again, the first report repeats at 61 s, while the recording finished at
// 60 s still waits for its own. Taking one for the other would send recording 1 to the world.
// Reports of words name no file, so once the first is overdue the second message is expected
// without words too, rather than with those of the other.
for (const [what, [kind, reports, secondsApart, sent, failed]] of Object.entries(mishaps)) {
  test(`each recording is uploaded once, and none goes astray: ${what}`, async () => {
    for (const phone of [{}, iPhone]) {
      const { player, host } = await onPhone(phone);
      for (const afterMs of reports) host.misreport(kind, afterMs);
      await speakToBoth(player, secondsApart);
      await player.slide('up');
      // Outlasts the latest report, at 80 s, and the minute after which a missing one is told, so
      // a second try or a belated failure would show in the counts.
      await player.wait(120);
      assert.deepEqual([sentBy(player), failures(player)], [sent, failed]);
      assert.equal(host.calls.filter(({ method }) => method === 'gvoice_UploadRecordedFile').length, 2);
    }
  });
}

test('the same words may be said in two channels', async () => {
  const { player } = await onPhone();
  const { voice } = player.ends;
  const { upload } = voice;
  // Both uploads now deliver recording 1, so the ids begin alike and the words are equal. The
  // second message must still leave, and not be dropped as a repeat.
  voice.upload = () => upload(Uint8Array.of(1));
  await speakToBoth(player, 15);
  await player.wait(2);
  assert.deepEqual(sentBy(player), [first, '1 world words1']);
});

test('after a missing report the next message leaves within another minute', async () => {
  const { player, host } = await onPhone();
  host.misreport(upload, lost);
  await enter(player, 'Private chats', 'Mira');
  await player.doubleHold(2);
  await player.hears(cues.failed, 61);
  await player.doubleHold(2);
  // The lost report may hold things up for its own minute, but the second message must not have to
  // wait a full one again.
  await player.wait(59);
  assert.deepEqual(sentBy(player), ['2 Mira words2']);
});

test('a very late upload is told to have got through, and is not sent in the name of somebody else', async () => {
  for (const [id, expected] of [
    [undefined, [[first], 1]],
    [8, [[], 0]],
  ] as const) {
    const { player, host } = await onPhone();
    host.misreport(upload, [80_000]);
    await enter(player, 'Private chats', 'Mira');
    await player.doubleHold(2);
    await player.hears(cues.failed, 61);
    // Counted after the failure, so the difference shows just what the late report brings. That
    // comes 80 s after the recording, within the 30 s below, when the user may already be number
    // 8.
    const before = timesHeard(player, cues.sent);
    if (id) userDataModel.initUserInfo({ id, name: 'Ben', sex: 1, countrycode: 1, city: 1 });
    await player.wait(30);
    assert.deepEqual([sentBy(player), timesHeard(player, cues.sent) - before], expected);
  }
});

async function loseConnection({ server, line, wait }: GamePlayer): Promise<void> {
  server.run(`drop ${account}`);
  // Follows the drop at once, so that his attempt to come back hangs until the line goes on.
  line.stall('requests');
  await wait(60);
  line.goOn();
}

/** Both messages are finished in the minute without a connection. */
const cuts: [what: string, cut: (player: GamePlayer) => unknown, sent: string[]][] = [
  ['the server is slow to take him back', loseConnection, [first, second]],
  [
    'he comes back by hand',
    async ({ server, wait, hears, doubleTap }) => {
      // Refusing starts before the drop, so no attempt to reconnect gets through. He is left with
      // the dialog and has to tap it himself.
      server.run('refuse on');
      server.run(`drop ${account}`);
      await wait(60);
      server.run('refuse off');
      await hears('No connection');
      await doubleTap();
    },
    [first, second],
  ],
  [
    'somebody else enters',
    (player) => {
      // Set before the drop, so the game comes back with another account's ticket. What test001
      // has said must not leave under it.
      LoginServer.loginInfo.ticket = 'test002';
      return loseConnection(player);
    },
    [],
  ],
];

for (const [what, cut, sent] of cuts) {
  test(`what is finished without a connection leaves later, and only in its speaker's name: ${what}`, async () => {
    const { player, host } = await onPhone();
    // The second recording ends 12 s after the first, and the cut follows at once. With reports
    // that take 20 s and 5 s, both are still out when the connection goes and arrive during the
    // minute without it.
    for (const afterMs of [20_000, 5000]) host.misreport(upload, [afterMs]);
    await speakToBoth(player, 12);
    await cut(player);
    await player.wait(5);
    assert.deepEqual(sentBy(player), sent);
  });
}

test('a phone with one file for all recordings keeps the one that waits', async () => {
  const { player, host } = await onPhone();
  const { call } = host;
  let latest = '';
  // Stopping names the same file for each recording, and an upload takes what was recorded last,
  // whatever path it is given. A third recording made while the second waits would go out in its
  // place, so the third has to be turned away; that is the one failure expected.
  host.call = (owner, method, ...given) => {
    if (method === 'gvoice_UploadRecordedFile') return call(owner, method, latest);
    const answer = call(owner, method, ...given);
    if (method !== 'gvoice_StopRecord') return answer;
    latest = String(answer);
    return 'the file';
  };
  host.misreport(words, [20_000]);
  await enter(player, 'Private chats', 'Mira');
  for (const _message of [1, 2, 3]) await player.doubleHold(3);
  await player.wait(20);
  assert.deepEqual([sentBy(player), failures(player)], [['1 Mira words1', '2 Mira words2'], 1]);
});

test('a phone may refuse an upload, or report each step before the order returns', async () => {
  const { player, host, played } = await onPhone();
  const { call } = host;
  const reports: Record<string, string[]> = {
    gvoice_UploadRecordedFile: ['OnUploadReccordFileComplete', '2'.padEnd(32, '0')],
    GvoicSpeechToText: ['OnSpeechToTextFilComplete', 'words2'],
    DownloadRecordedFile: ['OnDownloadRecordFileComplete', 'a path'],
    PlayRecordedFile: ['OnPlayRecordFilComplete', 'a path'],
  };
  let isRefused = true;
  host.call = (owner, method, ...given) => {
    if (!reports[method]) return call(owner, method, ...given);
    if (method === 'PlayRecordedFile') played.push(2);
    // Reports before the order returns its 0, so the game hears that a step is complete before it
    // knows the step was accepted. A refused order returns 1, and no report follows.
    if (!isRefused) host.report('Android_HostCallback', ...reports[method]);
    return Number(isRefused);
  };
  await enter(player, 'Private chats', 'Mira');
  await player.doubleHold(2);
  await player.wait(1);
  isRefused = false;
  await player.doubleHold(2);
  await player.wait(1);
  assert.deepEqual([sentBy(player), failures(player)], [['2 Mira words2'], 1]);
  await player.choose('voice message');
  await player.wait(0.5);
  assert.deepEqual(played, [2]);
  assert.ok(speechVolume(player) > 1);
});

/** In the world's chat, with two messages of his own: one of two seconds, and one of three. */
async function beforeTwoVoices() {
  const phone = await onPhone();
  await enter(phone.player, 'World chat');
  await phone.player.doubleHold(2);
  await phone.player.doubleHold(3.25);
  await phone.player.wait(2);
  return phone;
}

/**
 * Beginnings of the labels. The hold of 2 s reads as one second and a fraction, because its first
 * quarter second is not recorded; 3.25 s read as 3.
 */
const [one, two] = ['voice message, 1.', 'voice message, 3.'];

/** What becomes of the reports; the messages that are tapped, three seconds apart; the recordings that are heard. */
const listening: [string, RegExp, afterMs: number[][], taps: string[], played: number[], failures: number][] =
  [
    ['a download is slow', download, [[50_000]], [one], [1], 0],
    ['a download is lost', download, [lost], [one], [], 1],
    ['a download is lost, and another is tapped', download, [lost], [one, two], [2], 0],
    ['a download comes while the next waits', download, [[50_000]], [one, two], [2], 0],
    ['a download is doubled', download, [[0, 100]], [one, two], [1, 2], 0],
    ['the end of a message is lost', end, [lost], [one, two], [1, 2], 0],
  ];

for (const [what, kind, reports, taps, expected, failed] of listening) {
  test(`the message that is tapped is heard, and the speech comes back: ${what}`, async () => {
    const { player, host, played } = await beforeTwoVoices();
    for (const afterMs of reports) host.misreport(kind, afterMs);
    for (const message of taps) {
      await player.choose(message);
      await player.wait(3);
    }
    await player.wait(6);
    assert.ok(speechVolume(player) > 1);
    // Makes 64 s since the last tap, past the 50 s of a slow download and the minute after which a
    // lost one is told. Speech was checked after 9 s already, as he must not sit in silence until
    // then.
    await player.wait(55);
    assert.deepEqual([played, failures(player)], [expected, failed]);
    await player.choose(one);
    await player.wait(3);
    assert.equal(played.at(-1), 1);
  });
}

test('he who goes from message to message faster than they are fetched hears the one that he has tapped', async () => {
  const { player, played } = await beforeTwoVoices();
  slowDown(player, 'download', 1700);
  await player.choose(one);
  await player.slide('right');
  await player.doubleTap();
  // A fetch takes 2 s here, 1700 ms on top of 300. Even one after the other both files are there
  // within 4.5 s, so message 2 has begun when he goes back to the first.
  await player.wait(4.5);
  await player.slide('left');
  await player.doubleTap();
  await player.wait(10);
  assert.deepEqual(played, [2, 1]);
});

test('a phone that fetches only when it has sent still gets to play what he has tapped', async () => {
  const { player, host, played } = await beforeTwoVoices();
  host.misreport(upload, [45_000]);
  host.misreport(download, [90_000]);
  await player.doubleHold(2);
  await player.choose(one);
  // Elsewhere a download without a report fails after a minute. This one takes 90 s and must not
  // fail, because the upload keeps the phone busy for the first 45.
  await player.wait(100);
  assert.deepEqual([played, failures(player)], [[1], 0]);
});

test('without the end of a message, the speech comes back within half a minute', async () => {
  const { player, host } = await beforeTwoVoices();
  host.misreport(end, lost);
  await player.choose(one);
  await player.wait(31);
  assert.ok(speechVolume(player) > 1);
});

test('a message that is fetched during a recording is heard after it, and no cue disturbs the recording', async () => {
  // In the first row the file arrives 5 s into the recording and has to wait for its end. In the
  // second none arrives, and with 50 s gone before the hold the minute runs out some 10 s into it;
  // that cue has to wait too. The check at 14 s comes after both moments and before the finger is
  // lifted.
  for (const [afterMs, secondsBefore, heard, failed] of [
    [[5000], 0, [2], 0],
    [lost, 50, [], 1],
  ] as const) {
    const { player, host, played } = await beforeTwoVoices();
    host.misreport(download, afterMs);
    await player.choose(two);
    await player.wait(secondsBefore);
    await player.focus('Talk.');
    const held = player.doubleHold(15);
    await player.wait(14);
    assert.deepEqual([played, failures(player), speechVolume(player)], [[], 0, 1]);
    await held;
    await player.wait(3);
    assert.deepEqual([played, failures(player), sentBy(player).at(-1)], [heard, failed, '3 world words3']);
  }
});

/*
 * Starts the game's core as one build or another, speaks through GlobalTTSManager, lets time pass
 * with wait, and checks who is called back and what has reached the host, the browser's speaker or
 * the log. The core has to be started before anything is spoken, since it supplies the clock and
 * the voice. Callbacks, language and speech numbers live in shared objects, so the tests depend on
 * a fresh start. Times are given in seconds, while the voices themselves count in milliseconds.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { startCore } from '../../../../play/core';
import { globalData } from '../globalData';
import { GlobalTTSManager } from '../root';
import { secondsToHear, speakNote } from './speech';

// Waiters and language are kept in globalData, outside any single test. A callback left over from
// one test could otherwise be found by the next, and a Chinese column would change how texts are
// pronounced.
beforeEach(() => {
  globalData.GlobalData_TTSEventList = [];
  globalData.GlobalData_Translate = 'english';
});

/** Speaks two texts, the second over the first, and notes in which order their ends are heard. */
async function speakTwice(build: Parameters<typeof startCore>[0]): Promise<string[]> {
  const { wait } = await startCore(build);
  globalData.GlobalData_TouchExplor = true;
  const ended: string[] = [];
  GlobalTTSManager.TTSSpeak('a long first sentence that is cut', () => ended.push('first'));
  GlobalTTSManager.TTSSpeak('second', () => ended.push('second'));
  assert.deepEqual(ended, [], 'an end is never reported inside the call');
  // Ten seconds leave room for the slowest way to an end here: a phone calls the waiter of a cut
  // text one second after the cut.
  await wait(10);
  return ended;
}

test('every speech reports its end once, on every build, cut or not', async () => {
  for (const system of ['android', 'ios', 'windows'] as const) {
    assert.deepEqual(await speakTwice({ system, page: false }), ['first', 'second'], system);
  }
  assert.deepEqual(await speakTwice({ system: 'windows', page: true }), ['first', 'second'], 'page');
});

test('a desktop soon reports the end of a text, however many he has cut before', async () => {
  const { wait } = await startCore({ system: 'windows', page: false });
  globalData.GlobalData_TouchExplor = true;
  // These hundred texts have no callback, so they add nobody to the waiting list. The desktop
  // voice calls one waiter per round of asking, and a queue of cut texts would delay the last one.
  for (let steps = 0; steps < 100; steps += 1) GlobalTTSManager.TTSSpeak(`item ${steps}`);
  let isOver = false;
  GlobalTTSManager.TTSSpeak('Nothing here yet', () => {
    isOver = true;
  });
  await wait(3);
  assert.ok(isOver);
});

test('a text is known to be heard soon after its end, on every build, but not when the last one is cut', async () => {
  for (const build of [
    { system: 'android' },
    { system: 'ios' },
    { system: 'windows', page: false },
    { system: 'windows', page: true },
  ] as const) {
    const { ends, wait } = await startCore(build);
    globalData.GlobalData_TouchExplor = true;
    GlobalTTSManager.TTSSpeak('North');
    GlobalTTSManager.TTSSpeak('This is a long story. '.repeat(20));
    await wait(3);
    // The second text has just cut "North". Were the end of "North" taken for that of the story,
    // this would already be close to 0.
    assert.ok(secondsToHear() > 10, JSON.stringify(build));
    ends.speaker.cancel();
    // After an end, secondsToHear still grants the listener one second, so two seconds are enough
    // to reach 0 on each of these builds.
    await wait(2);
    assert.equal(secondsToHear(), 0, JSON.stringify(build));
  }
});

test('the end of one speech is not taken for the end of another', async () => {
  const { host } = await startCore();
  const ended: string[] = [];
  GlobalTTSManager.TTSSpeak('first', () => ended.push('first'));
  GlobalTTSManager.TTSSpeak('second', () => ended.push('second'));
  // StartSpeaking is given engine, text, speaker and number. The empty text that silences the
  // phone before the second speech is left out here, because it has no waiter.
  const ids = host.calls.flatMap(({ method, given: [, text, , id] }) =>
    method === 'StartSpeaking' && text ? id : [],
  );
  assert.deepEqual(ids, [2, 3]);
  host.reports.Android_HostCallback('onSpeakCompleted', '3');
  // The second report of 3 finds no such number in the list and calls nobody. "first" still waits
  // under number 2, as no time passes here for its extra second to run out.
  host.reports.Android_HostCallback('onSpeakCompleted', '3');
  assert.deepEqual(ended, ['second']);
});

test('an end that a phone never reports is made up for, but not while the voice still speaks', async () => {
  const story = 'This is a long story. '.repeat(20);
  /** What is said, with the text whose end is lost marked; the speed; the seconds between which its caller is called. */
  const cases: [texts: string[], speed: number, from: number, to: number][] = [
    [['North.*', story], 50, 0, 2],
    [['North.*'], 50, 1, 15],
    [[story, 'North.*'], 50, 1, 15],
    [[`${story}*`], 0, 120, 200],
  ];
  for (const system of ['android', 'ios'] as const) {
    // A cut text is over a second after the cut, hence 0 to 2. An uncut "North." gets ten seconds
    // to begin and three times its usual length, hence at most 15. At speed 0 the story's own
    // length counts most, hence 120 to 200.
    for (const [texts, speed, from, to] of cases) {
      const { host, wait } = await startCore({ system });
      globalData.GlobalData_TouchExplor = true;
      GlobalTTSManager.TTSSetSpeed(speed);
      let ends = 0;
      for (const text of texts) {
        const isLost = text.endsWith('*');
        GlobalTTSManager.TTSSpeak(text, isLost ? () => ends++ : undefined);
        // The number is known once the text has been spoken, because speaking raises it. The word
        // boundary keeps number 2 from matching 12. The time lies one second past the window, so
        // with a window up to 15 it is 16000.
        if (isLost) host.misreport(new RegExp(`\\b${GlobalTTSManager._ttsid}$`), [(to + 1) * 1000]);
      }
      const seen: number[] = [];
      // The waits add up: for the window from 1 to 15 the looks are at 1, 15 and 75 seconds. The
      // last one shows that nobody is called a second time.
      for (const seconds of [from, to - from, 60]) {
        await wait(seconds);
        seen.push(ends);
      }
      assert.deepEqual(seen, [0, 1, 1], `${system}: ${texts.join().slice(0, 30)}`);
    }
  }
});

test('sighted players hear nothing, but toasts still call back at once', async () => {
  const { spoken, wait } = await startCore({}, { screenReader: false });
  let speechEnds = 0;
  let toastEnds = 0;
  GlobalTTSManager.TTSSpeak('hello', () => {
    speechEnds += 1;
  });
  GlobalTTSManager.TTSShowTipsSpeak('saved', false, () => {
    toastEnds += 1;
  });
  await wait(0.1);
  // The toast has called back although nothing was spoken, while the callback of the plain speech
  // hasn't been called.
  assert.deepEqual([speechEnds, toastEnds, spoken.length], [0, 1, 0]);
});

test('a toast speaks, shows itself above the panels, widens for its text and goes', async () => {
  const { platform, spoken, wait } = await startCore();
  platform.scenes.load('GameLoginScene');
  await wait(0.1);
  // Looked up afresh at each call, since the toast is gone after five seconds and the second one
  // is another node.
  const toast = () => platform.scenes.root?.find('GameShowTips');
  GlobalTTSManager.TTSShowTipsSpeak('Done');
  await wait(0.1);
  assert.deepEqual(spoken, ['Done']);
  const narrow = toast()?.width ?? 0;
  assert.equal(toast()?.drawOrder, 1000);
  await wait(5);
  assert.ok(!toast());
  GlobalTTSManager.TTSShowTipsSpeak(
    'This is a long text, and it needs much more room than the short one did',
  );
  await wait(0.1);
  assert.ok((toast()?.width ?? 0) > narrow);
});

test('the settings reach the voice as the build wants them', async () => {
  const android = await startCore();
  const ordersOf = ({ host }: typeof android) =>
    host.calls.flatMap(({ method, given }) =>
      /speed|scale|volume/i.test(method) ? [`${method} ${given}`] : [],
    );
  // A foreign engine is capped at 100 and shifts at 95: 120 becomes 100 in gear 3, while 94 stays
  // in gear 2.
  GlobalTTSManager.TTSSetSpeed(120);
  GlobalTTSManager.TTSSetSpeed(94);
  // The fifth part names the engine. With "system" there, 120 passes uncapped and no gear is sent.
  GlobalTTSManager.vcn = 'en|english|system|system|system';
  GlobalTTSManager.TTSSetSpeed(120);
  // The volume is capped for all voices before it reaches one, so 150 arrives as 100.
  GlobalTTSManager.TTSSetVolume(150);
  assert.deepEqual(ordersOf(android), [
    'SetSpeed 100',
    'android_TTSSetScale 3',
    'SetSpeed 94',
    'android_TTSSetScale 2',
    'SetSpeed 120',
    'SetVolume 100',
  ]);
  const ios = await startCore({ system: 'ios' });
  GlobalTTSManager.TTSSetSpeed(55);
  GlobalTTSManager.TTSSetVolume(80);
  assert.deepEqual(ordersOf(ios), ['IOSSetTTSSpeed: 5.5', 'IOSSetTTSVolume: 80']);
});

test('Chinese voices get two words as they sound; other voices read what is written', async () => {
  const { spoken } = await startCore();
  GlobalTTSManager.TTSSpeak('子弹');
  globalData.GlobalData_Translate = 'china';
  GlobalTTSManager.TTSSpeak('');
  GlobalTTSManager.TTSSpeak('重装子弹子弹');
  // In English the word stays as written. In Chinese both words are replaced wherever they occur,
  // and the empty text leaves no entry.
  assert.deepEqual(spoken, ['子弹', '众装子蛋子蛋']);
});

test('a note and what follows it at once are one text, with one full stop between them', async () => {
  const { spoken } = await startCore();
  for (const note of ['Took a rifle', 'Took a rifle.']) {
    speakNote(note);
    GlobalTTSManager.TTSSpeak('Arena');
    // A full stop at the end of the note is taken off before ". " is put between the two, so both
    // spellings give the same text.
    assert.equal(spoken.at(-1), 'Took a rifle. Arena');
    // An empty text makes speak forget the note, so the second round doesn't begin with the first
    // one's note.
    GlobalTTSManager.TTSSpeak('');
  }
});

test('a page reads its texts with a voice of their language', async () => {
  const { ends } = await startCore({ system: 'windows', page: true });
  globalData.GlobalData_TouchExplor = true;
  const languages: string[] = [];
  // Takes the place of the browser's voice and notes the language alone. It reports no end, which
  // this test doesn't need.
  ends.speaker.speak = (_text, { language }) => languages.push(language);
  for (const column of ['english', 'china', 'russian'] as const) {
    globalData.GlobalData_Translate = column;
    GlobalTTSManager.TTSSpeak('text');
  }
  assert.deepEqual(languages, ['en-US', 'zh-CN', 'ru-RU']);
});

test('what is spoken is logged, but not at the login, where account names are read back', async () => {
  const { platform, ends, wait } = await startCore();
  GlobalTTSManager.TTSSpeak('welcome');
  platform.scenes.load('GameLoginScene');
  // The log is held back by the name of the scene at the moment of speaking, so the login scene
  // has to be in place first.
  await wait(0.1);
  GlobalTTSManager.TTSSpeak('账号:secret');
  assert.ok(ends.logged.some((line) => line.endsWith('welcome')));
  assert.ok(!ends.logged.some((line) => line.includes('secret')));
});

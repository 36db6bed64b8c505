/*
 * Drives the simulated host as a game would, by class and method name, and checks its answers, its
 * reports and its record of orders. The tests share a helper that builds a host on headless ends
 * and collects spoken texts and reports. Services report by the clock, so a test of reports gives
 * an order, moves the clock and then reads what was heard.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createEnds, type HeadlessOptions } from '../headless/ends';
import { android } from '../headless/testGame';
import type { BuildProfile, HostValue } from '../types';
import { createHost } from './host';

const activity = 'com/plom/velk2/AppActivity';

function device(system: BuildProfile['system'], options: HeadlessOptions = {}) {
  const ends = createEnds(options);
  const said: string[] = [];
  const { speak } = ends.speaker;
  // Notes the text before passing it on, so texts that are cut later still count as said.
  ends.speaker.speak = (text, how, ended) => {
    said.push(text);
    speak(text, how, ended);
  };
  const host = createHost({ ...android, system }, ends);
  const heard: HostValue[][] = [];
  for (const name of ['Android_HostCallback', 'Host_TTS_Finish', 'OnUploadReccordFileComplete']) {
    // Only the values are kept, not the report's name: an Android row begins with its kind, an iOS
    // row is a single text such as 'finished|2'.
    host.reports[name] = (...given) => heard.push(given);
  }
  const say = (text: string, id: number) => host.call(activity, 'StartSpeaking', 'xf', text, 'system', id);
  return { ends, host, said, heard, say };
}

test('each text cuts the last one, an empty one silences it, and every end is reported later and once', async () => {
  const { ends, said, heard, say } = device('android');
  const finished = () => heard.map(([type, id]) => `${type} ${id}`);
  say('Saved', 2);
  say('Main menu', 3);
  // Lets the end of 'Saved', queued with no delay when it was cut, arrive while 'Main menu' is
  // still being spoken.
  await ends.clock.move(100);
  assert.deepEqual([said, finished()], [['Saved', 'Main menu'], ['onSpeakCompleted 2']]);
  say('', 4);
  assert.equal(heard.length, 1, 'no end is reported inside a call');
  // Long enough for a second report of the same text to show up, if there were one.
  await ends.clock.move(60_000);
  assert.deepEqual(finished().sort(), ['onSpeakCompleted 2', 'onSpeakCompleted 3', 'onSpeakCompleted 4']);
});

test('each build finds its voice under its own names, whatever machine it runs on', async () => {
  const phone = device('ios');
  phone.host.call('IOSTTSBridge', 'IOSTTSSpeak', 'en-US', 'First', '', '2');
  phone.host.call('IOSTTSBridge', 'IOSTTSStop');
  phone.host.call('IOSTTSBridge', 'IOSTTSSpeak', 'en-US', 'Second', '', '3');
  await phone.ends.clock.move(10_000);
  assert.deepEqual(phone.said, ['First', 'Second']);
  assert.deepEqual(phone.heard, [['finished|2'], ['finished|3']]);

  const shell = device('windows');
  const ask = (method: string, ...given: HostValue[]) => shell.host.call('NXSpeecher', method, ...given);
  // The closing ' ;' is stripped before speaking, and this first speech gets number 1, which getId
  // then returns.
  ask('SpeakStart', 'Hello ;', false, 0, 0, 0);
  assert.deepEqual([ask('getPlaying'), ask('isSpeaking', ask('getId') ?? 0)], [true, true]);
  await shell.ends.clock.move(10_000);
  assert.deepEqual([ask('getPlaying'), shell.said], [false, ['Hello']]);
});

test('a voice message goes from the recording to the words, one report a step', async () => {
  const { ends, host, heard } = device('android');
  // A missing answer becomes 'nothing', so the '' and 0 expected below must really come from the
  // host.
  const order = (method: string, ...given: HostValue[]) => host.call(activity, method, ...given) ?? 'nothing';
  assert.equal(order('gvoice_StopRecord'), '', 'nothing was recorded');
  assert.equal(order('gvoice_StartRecord'), 0);
  const path = order('gvoice_StopRecord');
  assert.equal(order('gvoice_UploadRecordedFile', path), 0);
  // On the headless voice an upload or download takes 300 ms and a clip 1000 ms, so each wait
  // outlasts its step.
  await ends.clock.move(1000);
  assert.equal(heard[0]?.[0], 'OnUploadReccordFileComplete');
  order('DownloadRecordedFile', heard[0]?.[1] ?? '');
  await ends.clock.move(1000);
  order('PlayRecordedFile', heard[1]?.[1] ?? '');
  await ends.clock.move(2000);
  assert.deepEqual(
    heard.map(([type]) => type),
    ['OnUploadReccordFileComplete', 'OnDownloadRecordFileComplete', 'OnPlayRecordFilComplete'],
  );
});

test('a report can be lost, late or doubled; others pass, and so does the next of its kind', async () => {
  const { ends, host, heard, say } = device('android');
  // Each report of the kind uses up the first mishap left: 2 is lost, 3 comes 5000 ms late, 4
  // comes twice. By then none is left, so 5 passes normally and still overtakes 3. The payment
  // report doesn't match and arrives at once.
  for (const afterMs of [[], [5000], [0, 500]]) host.misreport(/onSpeakCompleted/, afterMs);
  host.report('Android_HostCallback', 'AlipayResult', '9000');
  for (const id of [2, 3, 4, 5]) {
    say('', id);
    await ends.clock.move(1000);
  }
  await ends.clock.move(60_000);
  assert.deepEqual(
    heard.map(([, value]) => value),
    ['9000', '4', '4', '5', '3'],
  );
});

test('orders are kept for tests, but no secret and no flood', () => {
  // The login is an answer, and the record holds only what was given, so it can't appear there.
  const { host, ends } = device('android', { login: 'x?account=ann&ticket=k3y' });
  host.call(activity, 'getBingWebviewValue');
  host.call(activity, 'joinChannel', 't0ken', 'pregroup7', 12);
  host.call(activity, 'mVoiceEnginePoll');
  host.call(activity, 'openBrowser', 'http://127.0.0.1/pay/7', '1');
  assert.deepEqual(
    host.calls.map(({ method, given }) => [method, ...given]),
    [
      ['getBingWebviewValue'],
      ['joinChannel', 'secret', 'pregroup7', 12],
      ['openBrowser', 'http://127.0.0.1/pay/7', '1'],
    ],
  );
  assert.deepEqual(ends.pages, ['http://127.0.0.1/pay/7']);
  for (let i = 0; i < 5000; i += 1) host.call(activity, 'writeLog', 'device', `line ${i}`);
  host.call(activity, 'renameLogFile', 'device', '7_anTest');
  // Written under the old name on purpose: both names now lead to the same lines, so it must show
  // up under the new one.
  host.call(activity, 'writeLog', 'device', 'after the renaming');
  const lines = host.logs.read('7_anTest');
  assert.ok(lines.length <= 2000);
  assert.equal(lines.at(-1), 'after the renaming');
});

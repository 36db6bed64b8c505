/*
 * Checks what a log line looks like, when traces are silenced, which file names go to the host and
 * how often errors upload the log. The tests read the lines and host calls that a freshly started
 * core has recorded. Player and configuration are shared through `globalData`, so both are emptied
 * before each test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { ScriptErrorListener } from '../../../platform/platform';
import { startCore } from '../../../play/core';
import { globalData } from './globalData';
import { debuglog, gameLog, renameLogFile, uploadFTPLog, uploadFTPLog1 } from './log';
import { GlobalTTSManager } from './root';
import { watchScriptErrors } from './scriptErrors';

beforeEach(() => {
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { name: '' };
  globalData.GlobalData_Modify = {};
});

test('a line carries its time, and records are written as JSON', async () => {
  const { ends, platform } = await startCore();
  // Months count from 0, so 1 is February. Milliseconds are padded to two digits like the rest,
  // which turns 7 into 07.
  ends.clock.set(new Date(2025, 1, 6, 8, 5, 3, 7).getTime());
  const knot: Record<string, unknown> = {};
  // A record that contains itself can't become JSON; the logger catches that and falls back to
  // `String`.
  knot.self = knot;
  for (const value of ['start', { a: 1 }, undefined, knot]) gameLog(value);
  assert.deepEqual(
    ends.logged.slice(-4).map((line) => line.replace('[log][2025年2月6日08:05:03:07]', '')),
    ['start', '{"a":1}', 'undefined', '[object Object]'],
  );
  assert.equal(platform.clock.now(), ends.clock.now());
});

test('the configuration silences traces, and nothing else', async () => {
  const { ends } = await startCore();
  const written = (bangamelog?: unknown) => {
    globalData.GlobalData_Modify = { bangamelog };
    const before = ends.logged.length;
    debuglog('trace');
    gameLog('line');
    return ends.logged.length - before;
  };
  // The setting is compared as text, so 1 and '1' both silence the trace and leave one line of the
  // two.
  assert.deepEqual([undefined, '0', 0, '1', 1].map(written), [2, 2, 2, 1, 1]);
});

test('each server has its own names for the uploaded logs', async () => {
  const orders = async (system: 'android' | 'ios' | 'windows', serverSelect: number, id?: number) => {
    const { host, wait } = await startCore({ system, serverSelect });
    const { length } = host.calls;
    globalData.GlobalData_S2C_USER_INFO_RESPONSE = { name: '', id };
    uploadFTPLog();
    uploadFTPLog1();
    if (id) renameLogFile(id);
    // The log file is cleared 5 seconds after its upload, so a shorter wait would miss that call
    // on iOS.
    await wait(6);
    const device = GlobalTTSManager.androidIdlog;
    return host.calls
      .slice(length)
      .map(({ method, given }) => `${method} ${given}`.replaceAll(device, 'device'));
  };
  assert.deepEqual(await orders('android', 0, 7), ['UploadFile 7_anTest', 'renameLogFile device,7_anTest']);
  assert.deepEqual(await orders('android', 1, 7), []);
  assert.deepEqual(await orders('android', 2, 7), [
    'UploadFile 7_an',
    'UploadFile device',
    'renameLogFile device,7_an',
  ]);
  // Without a player the first upload falls back to the device's name, and the second uses that
  // name anyway, hence the same call twice.
  assert.deepEqual(await orders('android', 3), ['UploadFile device', 'UploadFile device']);
  assert.deepEqual(await orders('ios', 3, 7), [
    'uploadLogFile:callback: velk2cn/7_ioscn.txt',
    'clearLogFile: velk2cn/7_ioscn.txt',
  ]);
  assert.deepEqual(await orders('ios', 3), []);
  assert.deepEqual(await orders('windows', 2, 7), []);
});

test('an error in every frame uploads the log once in a while, a single one always', async () => {
  const { platform, host, wait } = await startCore();
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { name: 'Ada', id: 7 };
  const uploads = () => host.calls.filter(({ method }) => method === 'UploadFile').length;
  // The core fails at every script error, so these are handed over by hand.
  const hooks: ScriptErrorListener[] = [];
  platform.onScriptError = (run) => hooks.push(run);
  watchScriptErrors();
  const [fail] = hooks;
  for (const _ of [1, 2, 3]) {
    fail('frame', 'broken', 'stack');
    await wait(3);
  }
  // The errors came at about 0, 3 and 6 seconds. The first closed the gate, which opens again 10
  // seconds after it, however many follow; two more seconds of waiting get past that point.
  assert.equal(uploads(), 1);
  await wait(2);
  fail('frame', 'broken', 'stack');
  assert.equal(uploads(), 2);
  // Page errors don't look at the gate: each uploads by itself after 2 seconds, which brings the
  // count from 2 to 4.
  fail('event', 'broken', 'stack');
  fail('event', 'broken', 'stack');
  await wait(3);
  assert.equal(uploads(), 4);
});

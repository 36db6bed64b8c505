/*
 * Plays the part of the host by calling its report functions, and checks what reaches the game.
 * Each test starts a core of its own and then looks at event listeners, the shared `globalData` or
 * the opened panels. Sounds are found again through a table in `globalData`, so they must be
 * registered before their first marker.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startCore } from '../../../play/core';
import { registEvent } from './event';
import { globalData } from './globalData';
import { HostCallbacks } from './hostCallbacks';

test('payments reach the shops, and what can not be read reaches nobody', async () => {
  const { host, ends } = await startCore();
  const heard: [name: string, data: unknown][] = [];
  const names = ['onggProductBuyComplete', 'onggProductBuyFail', 'rustoreSuccess', 'wxPaySuccess'] as const;
  for (const name of [...names, 'AlipayPaySuccess'] as const)
    registEvent(name, {}, (data) => heard.push([name, data]));
  const report = host.reports.Android_HostCallback;
  report('BuySuccess', 'receipt');
  report('ProductBuyFailed', '{"productId":"gems"}');
  report('ProductBuyCancled', 'no JSON');
  // Only the code '0' becomes an event, so '-2' leaves nothing in `heard`; the Alipay code below
  // is passed on whatever it is.
  report('WXPayRespErrorCode', '-2');
  report('WXPayRespErrorCode', '0');
  report('AlipayResult', '6001');
  // Every object inherits this name, so the lookup must accept own keys only.
  report('constructor', 'x');
  // Both arguments are texts already, so writing them as JSON adds quotes and escapes the inner
  // ones.
  host.reports.Android_GooglePurchaseDone('{"a":1}', 'sign');
  assert.deepEqual(heard, [
    ['onggProductBuyComplete', { args1: 'receipt' }],
    ['onggProductBuyFail', { args1: 'gems' }],
    ['wxPaySuccess', { args1: '0' }],
    ['AlipayPaySuccess', { args1: '6001' }],
    ['onggProductBuyComplete', { signedData: '"{\\"a\\":1}"', signature: '"sign"' }],
  ]);
  assert.ok(ends.logged.some((line) => line.endsWith('unreadable record, 7 characters')));
});

test('only a record can be the configuration', async () => {
  const { host } = await startCore();
  const report = host.reports.Android_HostCallback;
  report('downloadJsonOver', '{"loginType":1}');
  // These parse to null, an array and a number, or not at all, so the first record stays in place.
  for (const bad of ['null', '[1]', '7', '{']) report('downloadJsonOver', bad);
  assert.deepEqual(globalData.GlobalData_Modify, { loginType: 1 });
});

test('the back key asks whether to leave', async () => {
  const { host, opened, platform, wait } = await startCore();
  platform.scenes.load('GameLoginScene');
  await wait(0.1);
  host.reports.Android_HostCallback('onBackPressed', '');
  await wait(0.1);
  assert.deepEqual(opened, [{ panel: 'exitPanel', data: 'data' }]);
});

test('a sound reports its markers and then, once, its end', async () => {
  const { host } = await startCore();
  const heard: unknown[][] = [];
  HostCallbacks.RegisterPostEventList('KQ_Death', 21000, 7, (...given) => heard.push(given));
  host.reports.HostAK_Marker('a|7|Revive');
  host.reports.HostAK_EndOfEvent(7);
  // The first end has deleted entry 7, so neither this one nor the marker after it finds a
  // callback.
  host.reports.HostAK_EndOfEvent(7);
  host.reports.HostAK_Marker('a|7|Revive');
  assert.deepEqual(heard, [
    ['a', 21000, 0, 7, 'Revive'],
    ['KQ_Death', 21000, 0, 7, 'EndOfEvent'],
  ]);
});

/*
 * Checks the shared services through `commonUtils`, mostly against a core from `startCore`, whose
 * options choose the stored settings and the files of the device. The tests then replace what the
 * services read: the server's clock, the random source, parts of the audio engine. Two tests start
 * no core, because what they call depends on its arguments and a fixed table alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startCore } from '../../../../play/core';
import { FamilyNamecfg } from '../../../config/FamilyNamecfg';
import { MaleNamecfg } from '../../../config/MaleNamecfg';
import { heartbeatHandler } from '../../../net/heartbeatHandler';
import { getStringByTag } from '../../../texts/stringGet';
import * as commonUtils from '../commonUtils';
import { globalData } from '../globalData';

test('the time left is told in its largest units', async () => {
  await startCore();
  // Any value but 0 makes `serverTime` use this clock instead of the device's, so the seconds told
  // below are exact.
  heartbeatHandler._stime = 1000;
  const told = (seconds: number) => commonUtils.leftTimeFormat(1000 + seconds);
  assert.equal(told(-1), getStringByTag(1400016));
  assert.equal(told(59), getStringByTag(1700013));
  assert.equal(told(60), getStringByTag(1700014, { num1: 1 }));
  assert.equal(told(3600), getStringByTag(1700015, { num1: 1 }));
  // 90,000 seconds are one day of 86,400 and 3,600 more, hence one day and one hour.
  assert.equal(told(90_000), getStringByTag(1700016, { num1: 1, num2: 1 }));
  assert.equal(commonUtils.leftTimeFormatCurTime(0), -1);
});

test('settings are completed, kept within their limits and applied', async () => {
  // '0' must count as a stored number, '150' is cut to 100, and 'loud' is no number and gives way
  // to the default 30. `TTSVolume` and `WallCollisionPrompt` are left out, so they must be filled
  // in with 50 and true.
  const stored = new Map([
    ['TTSSpeed', '0'],
    ['EffectVolume', '150'],
    ['BGVolume', 'loud'],
    ['AutoChangeGun', 'false'],
    ['openclose', '200'],
  ]);
  const { host, platform } = await startCore({}, { stored });
  commonUtils.initGameSetting();
  const kept = ['TTSSpeed', 'TTSVolume', 'EffectVolume', 'BGVolume', 'AutoChangeGun', 'WallCollisionPrompt'];
  assert.deepEqual(
    kept.map((key) => stored.get(key)),
    ['0', '50', '100', '30', 'false', 'true'],
  );
  assert.equal(platform.scenes.root?.find('TTSManager/interactive')?.opacity, 200);
  assert.ok(host.calls.some(({ method, given }) => method === 'SetSpeed' && given[0] === 0));
  // `TTSSpeed` has a stored value but is not one of the two switches, so it reads as off.
  assert.deepEqual(
    ['AutoChangeGun', 'WallCollisionPrompt', 'TTSSpeed'].map(commonUtils.getPeopleOtherState),
    [false, true, false],
  );
});

test('banks load in order, newer files first, and a missing one ends the chain', async () => {
  // Only this bank has a newer file, so only its folder may be added as a further base path.
  const files = new Map([['device/remote-asset/1.1.0/resources/pck/android/KQ_UI.pck', new Uint8Array()]]);
  const { platform } = await startCore({}, { files });
  platform.files.searchPaths = ['device/remote-asset/1.1.0/'];
  const orders: string[] = [];
  let broken = '';
  Object.assign(platform.audio, {
    addBasePath: (path: string) => orders.push(`add ${path}`),
    // 0 stands for a package that failed to load; `loadBank` is then not reached for that bank.
    loadFilePackage: (file: string) => (file === broken ? 0 : 1),
    loadBank: (file: string) => orders.push(file),
  });
  const load = () => {
    const answers: string[] = [];
    commonUtils.loadAllPCK((kind) => answers.push(kind));
    assert.deepEqual(answers, ['pck']);
    // Hands over the orders so far and empties the list, so that each load is judged by itself.
    return orders.splice(0);
  };
  commonUtils.initALLRES();
  assert.deepEqual(load().slice(-3), [
    'add device/remote-asset/1.1.0/resources/pck/android/',
    'KQ_UI.bnk',
    'KQ_Map2.bnk',
  ]);
  // The first load has taken every bank off the list; with nothing left, the callback still comes.
  assert.deepEqual(load(), []);
  commonUtils.initALLRES();
  broken = 'KQ_Amb.pck';
  assert.deepEqual(load(), ['Init.bnk']);
  // Of the ten banks, Init was loaded and KQ_Amb was taken off the list before it failed, so eight
  // remain.
  assert.equal(globalData.GlobalData_WWISE_BAKS.length, 8);
});

test('names are drawn from the whole lists but their last rows', async () => {
  const { platform } = await startCore();
  const drawn = (chance: number, sex: number) => {
    platform.random = () => chance;
    return commonUtils.getRandomName(sex);
  };
  // With n rows a draw yields at most n - 2. The family name adds 1 to it and so reaches n - 1,
  // while the first name stops at n - 2.
  const last = Object.keys(FamilyNamecfg).length - 1;
  const lastMan = Object.keys(MaleNamecfg).length - 2;
  // A chance of 0 gives 0, which becomes row 1; the family name's added 1 makes it row 2.
  assert.equal(drawn(0, 1), FamilyNamecfg[2].familyName + MaleNamecfg[1].Name);
  assert.equal(drawn(0.99999, 1), FamilyNamecfg[last].familyName + MaleNamecfg[lastMan].Name);
});

test('the list of testers knows its accounts to the letter', () => {
  assert.deepEqual(['test001', 'Test001', 'kqtest049', 'test101'].map(commonUtils.whitelistList), [
    true,
    false,
    true,
    false,
  ]);
});

test('a day ends at midnight where the player is', () => {
  // Month 2 is March. The date is built from local parts, so the test holds in any time zone.
  const at = (day: number, ...time: number[]) => new Date(2026, 2, day, ...time).getTime() / 1000;
  assert.equal(commonUtils.areTimestampsOnSameDay(at(5, 0, 0, 1), at(5, 23, 59, 59)), true);
  assert.equal(commonUtils.areTimestampsOnSameDay(at(5, 23, 59, 59), at(6, 0, 0, 0)), false);
});

test('a missing atlas is said aloud, and the panel is not called', async () => {
  const { spoken, wait } = await startCore();
  let calls = 0;
  commonUtils.loadMultipleAtlases(['image/none'], () => {
    calls += 1;
  });
  // The loading was not awaited above, so it gets time to finish before the calls are counted.
  await wait(0.1);
  assert.deepEqual([calls, spoken], [0, ['加载图集报错 pathAtlas：image/none']]);
});

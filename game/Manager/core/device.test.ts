/*
 * Starts the core on simulated phones and desktops and checks what the start leaves in
 * `globalData` and `GlobalTTSManager`: the mode, the language and the description of the phone.
 * The first argument of `startCore` describes the build, the second the device. The last test
 * hides and shows the running game and follows the calls to the host.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startCore } from '../../../play/core';
import { BuildChannel } from '../../config/buildChannels';
import { fetchTexts, getStringByTag } from '../../texts/stringGet';
import * as commonUtils from './commonUtils';
import { globalData } from './globalData';
import { GlobalTTSManager } from './root';

test('an Android phone decides the mode by its screen reader and says what it is', async () => {
  await startCore(
    { hotUpdataSele: BuildChannel.chinaTest },
    { screenReader: true, language: 'en', country: 'GB' },
  );
  const { phoneinfo, androidId } = GlobalTTSManager;
  assert.equal(globalData.GlobalData_TouchExplor, true);
  assert.equal(globalData.GlobalData_Android, 'com/plom/velk2ching/AppActivity');
  // The host's own description comes first and is not checked, only what `readAndroid` appends to
  // it.
  assert.ok(
    phoneinfo.endsWith(`lan:en|contry:GB|vcode:14|touchexplor:true|安卓唯一ID:${androidId}`),
    phoneinfo,
  );
});

test('a desktop starts for sighted players, in the language of its address', async () => {
  // On a desktop `readDevice` leaves this flag as it is, so a value from the test before must not
  // decide the outcome.
  globalData.GlobalData_TouchExplor = false;
  await startCore({ system: 'windows', page: true, lan: 'de' });
  assert.equal(globalData.GlobalData_TouchExplor, false);
  assert.equal(GlobalTTSManager._lancode, 'de');
  assert.equal(GlobalTTSManager.androidVersionCode, '14');
  assert.equal(GlobalTTSManager.phoneinfo, '');
  await startCore({ system: 'macos', page: true, lan: '' });
  assert.equal(GlobalTTSManager._lancode, 'zh');
});

test('an iPhone takes texts and voice from its language', async () => {
  // Macau's code finds the traditional column but no voice of its own, so it is spoken as en-US. A
  // bare 'zh' names no script and falls back to English, as does 'ja', which has no column.
  const cases: [device: string, column: string, voice: string][] = [
    ['zh-Hans-CN', 'china', 'zh-CN'],
    ['zh-Hant-HK', 'traditional', 'zh-HK'],
    ['zh-Hant-TW', 'traditional', 'zh-TW'],
    ['zh-Hant-MO', 'traditional', 'en-US'],
    ['zh', 'english', 'en-US'],
    ['pt-BR', 'portugal', 'pt-PT'],
    ['id', 'indonesia', 'in-ID'],
    ['ja', 'english', 'en-US'],
  ];
  for (const [language, column, voice] of cases) {
    await startCore({ system: 'ios' }, { language });
    assert.equal(globalData.GlobalData_Translate, column, language);
    assert.equal(commonUtils.initIOSCountyFindLan(column), voice, language);
    assert.ok(GlobalTTSManager.phoneinfo.endsWith(`|游戏言:${column}`));
  }
  await startCore({ system: 'ios' }, { language: 'da-DK' });
  // The start requests the texts without waiting for them, so they are awaited here before one is
  // read.
  await fetchTexts('danish');
  assert.equal(getStringByTag(1000046), 'Tyskland');
});

test('the game is silent while it is hidden, and the phone has its screen reader back', async () => {
  const { machine, host } = await startCore();
  const orders = () => host.calls.map(({ method }) => method).filter((method) => method.endsWith('Barrier'));
  machine.hide();
  // The list holds all such calls since the start, so the next check repeats this one.
  assert.deepEqual(orders(), ['OpenBarrier']);
  machine.show();
  assert.deepEqual(orders(), ['OpenBarrier', 'CloseBarrier']);
});

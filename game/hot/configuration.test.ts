/*
 * Checks how versions are ordered, which address the configuration is fetched from, and what a
 * configuration or the device's language does to texts, voice and servers. Apart from the version
 * test, each case starts the core with its own profile or device and then calls the functions
 * directly. The results are read from `globalData` and `GlobalTTSManager`, which are shared by the
 * whole module, so what a case leaves there can reach the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BuildProfile } from '../../platform/platform';
import { startCore } from '../../play/core';
import { BuildChannel } from '../config/buildChannels';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { configurationAddress, guessLanguage, useConfiguration } from './configuration';
import { compareVersions } from './versions';

test('versions are compared part by part, as numbers', () => {
  // The last value tells whether the server is newer. Part by part, 3 - 10 gives -7, where a
  // comparison as text would put 3 after 10. 1.2 against 1.2.0 has equal parts, but the longer
  // server version gives -1; the other way round the missing part counts as 0 and the result is 0.
  const cases: [local: string, server: string, isNewer: boolean][] = [
    ['1.2.3', '1.2.10', true],
    ['1.2', '1.2.0', true],
    ['1.2.0', '1.2', false],
    ['1.3', '1.2.9', false],
    ['1.2.3', '1.2.3', false],
  ];
  for (const [local, server, isNewer] of cases) {
    assert.equal(compareVersions(local, server) < 0, isNewer, `${local} and ${server}`);
  }
});

test('each channel has its own file, on one of the two hosts', async () => {
  // Windows has to get the Android name and macOS the Apple one. Hong Kong on Windows takes the
  // second host and `an_velk2_16`.
  const files: [hotUpdataSele: number, system: BuildProfile['system'], address: string][] = [
    [BuildChannel.test, 'android', 'https://a/velk2_test/an_velk2.json'],
    [BuildChannel.hongKong, 'windows', 'https://b/velk2_hk/an_velk2_16.json'],
    [BuildChannel.china, 'ios', 'https://a/velk2_cn/ios_velk222.json'],
    [BuildChannel.rustore, 'macos', 'https://b/velk2_rs/ios_velk2.json'],
  ];
  for (const [hotUpdataSele, system, address] of files) {
    const configurationHosts = ['https://a', 'https://b'] as const;
    const { ends } = await startCore({ hotUpdataSele, system, configurationHosts });
    // The address ends in the current time, so this holds only while the clock stands still
    // between the two readings.
    assert.equal(configurationAddress(), `${address}?v=${ends.clock.now()}`);
  }
});

test('a phone is spoken to in its own language before the configuration comes', async () => {
  for (const language of ['zh', 'en', 'ru']) {
    // For a Chinese device `guessLanguage` leaves the text column as it is, so it has to be right
    // beforehand.
    globalData.GlobalData_Translate = 'china';
    const { ends } = await startCore({}, { language });
    const voices: string[] = [];
    ends.speaker.speak = (_text, how) => voices.push(how.language.slice(0, 2));
    guessLanguage();
    GlobalTTSManager.TTSSpeak('text');
    // One entry also proves that the text was spoken exactly once.
    assert.deepEqual(voices, [language]);
  }
});

test('the configuration brings servers and the language in which the game speaks', async () => {
  const voice = 'zh|china|x|lin|xf';
  // China's column turns into the traditional one in HK, though the voice stays. Danish has no
  // entry and falls back to the usual voice. An unknown column gives English texts but keeps its
  // voice string.
  const cases: [language: string, country: string, column: string, vcn: string][] = [
    ['zh', 'CN', 'china', voice],
    ['zh', 'HK', 'traditional', voice],
    ['da', 'DK', 'english', 'en|english|system|system|system'],
    ['xx', 'US', 'english', 'xx|klingon|x|x|x'],
  ];
  for (const [language, country, column, vcn] of cases) {
    await startCore({}, { language, country });
    await useConfiguration({ zh: voice, xx: 'xx|klingon|x|x|x', ip2: 'new.example', po2: 1234, ip3: '' });
    assert.deepEqual([globalData.GlobalData_Translate, GlobalTTSManager.vcn], [column, vcn]);
  }
  const { ip2, po2, ip3, ip6 } = globalData.GlobalDataAllIPPort;
  // The numeric port arrives as text, the empty `ip3` leaves the earlier host in place, and `ip6`,
  // which nobody set, isn't created.
  assert.deepEqual([ip2, po2, ip3, ip6], ['new.example', '1234', 'localhost', undefined]);
  assert.equal(GlobalTTSManager.node.find('andid')?.opacity, 0);
});

/** The operator's configuration, which comes before everything else: where the servers are, and in which words to speak. */
import { platform } from '../../platform/platform';
import { BuildChannel, channelLabels } from '../config/buildChannels';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { callIos } from '../Manager/core/phone';
import { GlobalTTSManager } from '../Manager/core/root';
import { type Language, languages } from '../texts/languages';
import { useLanguage } from '../texts/stringGet';

interface Files {
  /** Which of the two hosts serves them. */
  host: 0 | 1;
  android: string;
  apple: string;
}

/** Windows reads the files of Android, macOS those of iOS. */
const files: Record<number, Files> = {
  [BuildChannel.test]: { host: 0, android: 'an_velk2', apple: 'ios_velk2' },
  [BuildChannel.main]: { host: 0, android: 'an_velk2', apple: 'ios_velk2' },
  [BuildChannel.hongKong]: { host: 1, android: 'an_velk2_16', apple: 'ios_velk_39' },
  [BuildChannel.china]: { host: 0, android: 'an_velk2', apple: 'ios_velk222' },
  [BuildChannel.rustore]: { host: 1, android: 'an_velk2_28', apple: 'ios_velk2' },
  [BuildChannel.hongKongTest]: { host: 1, android: 'an_velk2', apple: 'ios_velk2' },
  [BuildChannel.chinaTest]: { host: 0, android: 'an_velk2', apple: 'ios_velk2' },
  [BuildChannel.google]: { host: 1, android: 'an_velk2_26', apple: '' },
};

/** "language code|text column|voice|speaker|engine" */
const usualVoice = 'en|english|system|system|system';

export function configurationAddress(): string {
  const { system, hotUpdataSele, configurationHosts = ['', ''] } = platform.profile;
  const { host, android, apple } = files[hotUpdataSele];
  const file = system === 'ios' || system === 'macos' ? apple : android;
  return `${configurationHosts[host]}/${channelLabels[hotUpdataSele]}/${file}.json?v=${platform.clock.now()}`;
}

/** Takes a new configuration, and what has to hold before anything connects or speaks. */
export async function useConfiguration(configuration: Record<string, unknown>): Promise<void> {
  globalData.GlobalData_Modify = configuration;
  showNotes(commonUtils.isSwitchedOn('islog'));
  useServers(configuration);
  const { system } = platform.profile;
  if (system === 'android' || system === 'windows') await useVoice();
  if (system === 'ios') {
    if (commonUtils.isSwitchedOn('ischina')) await useLanguage('china');
    tellLogService();
  }
}

/** Before the configuration has come, the device's own language is the best guess, for texts and voice. */
export function guessLanguage(): void {
  const { _lancode } = GlobalTTSManager;
  if (!_lancode.startsWith('zh')) commonUtils.initIOSLanguName();
  const column = globalData.GlobalData_Translate;
  GlobalTTSManager.vcn = `${_lancode}|${column}|system|${commonUtils.initIOSCountyFindLan(column)}|system`;
}

/** Developers' notes on the screen stay, but nobody sees them. */
function showNotes(shown: boolean): void {
  if (shown) return;
  for (const name of ['andid', 'persion', 'Errorlog']) {
    const note = GlobalTTSManager.node.find(name);
    if (note) note.opacity = 0;
  }
}

/** Addresses that the configuration leaves out stay as they are. */
function useServers(configuration: Record<string, unknown>): void {
  for (let place = 1; place <= 7; place += 1) {
    const host = configuration[`ip${place}`];
    if (!host) continue;
    globalData.GlobalDataAllIPPort[`ip${place}`] = String(host);
    globalData.GlobalDataAllIPPort[`po${place}`] = String(configuration[`po${place}`] ?? '');
  }
}

async function useVoice(): Promise<void> {
  const { _lancode, _country } = GlobalTTSManager;
  const voice = String(globalData.GlobalData_Modify[_lancode] || usualVoice);
  GlobalTTSManager.vcn = voice;
  const column = voice.split('|')[1] as Language;
  const readsTraditional = column === 'china' && ['MO', 'TW', 'HK'].includes(_country);
  if (readsTraditional) await useLanguage('traditional');
  else await useLanguage(languages.includes(column) ? column : 'english');
}

/** Two channels let the phone's log service know which server they play on. */
function tellLogService(): void {
  const place = { [BuildChannel.hongKong]: 3, [BuildChannel.china]: 4 }[platform.profile.hotUpdataSele];
  if (!place) return;
  const { [`ip${place}`]: host, [`po${place}`]: port } = globalData.GlobalDataAllIPPort;
  callIos('NativeLogger', 'serverTYPE:fileName:', String(host), String(port));
}

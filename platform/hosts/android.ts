/** The Android activity: what the game may ask of it, and how it reports back. */
import type { Ends } from '../ends';
import { appVersion, deviceId } from './device';
import type { HostClasses, Report } from './host';
import { createLiveVoice } from './liveVoice';
import type { LogFiles } from './logFiles';
import { createSpeech } from './speech';
import { createVoiceMessages } from './voiceMessages';

/** One class, named differently in the builds for different shops. */
const activities = [
  'com/plom/velk2/AppActivity',
  'com/plom/velk2ching/AppActivity',
  'com/plom/velkgo/AppActivity',
];

/**
 * Speech, voice messages and live voice are each created once here and keep their state between
 * calls, so one call of this function stands for one device.
 */
export function createAndroid(ends: Ends, logs: LogFiles, report: Report): HostClasses {
  // The reports of this class go up under one name, with their kind as the first value: the end of
  // text 7 arrives as 'Android_HostCallback' with 'onSpeakCompleted' and '7'.
  const callback = (type: string, text: string) => report('Android_HostCallback', type, text);
  const speech = createSpeech(ends, (id) => callback('onSpeakCompleted', String(id)));
  const messages = createVoiceMessages(ends, callback);
  // A method that does nothing still has to be listed, for the host logs a call to a name that it
  // can't find.
  const ignored = () => {};

  const activity = {
    getAndroidId: () => deviceId(ends),
    getAndroidIdLog: () => `log${deviceId(ends)}`,
    isTouchExplorationEnabled1: () => ends.screenReader,
    getVersionCode: () => appVersion,
    getLanguageCode: () => ends.language,
    getLanguageCountry: () => ends.country,
    getPhoneinfo: () => 'simulated Android phone',

    OpenBarrier: ignored,
    CloseBarrier: ignored,
    setOrientation: ignored,
    CheckRustorePay: () => false,
    getBingWebviewValue: () => ends.login,
    copyText: (text: string) => void ends.copy(text),
    exitGame: () => ends.exit(),
    /** Nothing is installed here, but the player hears how far it would be. */
    checkLoadAPK() {
      // The four timers are set before the call returns, and 25, 50, 75 and 100 are reported after
      // 1000, 2000, 3000 and 4000 ms.
      for (const share of [25, 50, 75, 100]) {
        ends.clock.after(share * 40, () => callback('downloadApkprogress', String(share)));
      }
    },

    // The id comes back as a text in onSpeakCompleted, even when the spoken text is empty or cut.
    StartSpeaking: (_engine: string, text: string, speaker: string, id: number) =>
      speech.say(text, id, languageOf(speaker)),
    SetSpeed: speech.setSpeed,
    SetVolume: speech.setVolume,
    android_TTSSetScale: ignored,

    writeLog: logs.write,
    renameLogFile: logs.rename,
    UploadFile: ignored,
    EventClientReporter: ignored,

    ...createLiveVoice(ends),

    gvoice_StartRecord: messages.record,
    gvoice_StopRecord: messages.stopRecording,
    gvoice_UploadRecordedFile: messages.upload,
    GvoicSpeechToText: messages.toText,
    DownloadRecordedFile: messages.download,
    PlayRecordedFile: messages.play,
    StopPlayFile1: messages.stopPlaying,
    mVoiceEnginePoll: ignored,

    openBrowser: (address: string) => ends.openPage(address),
    WXPay: ignored,
    AlipaySubmitOrderfinal: ignored,
    StartRustorePay: ignored,
    GoogleOnBuyProduct: ignored,
  };
  // The names share one object, so a text started under one class can be cut under another.
  return Object.fromEntries(activities.map((name) => [name, activity]));
}

/** The configuration may name a speaker by his language; all others speak English. */
function languageOf(speaker: string): string {
  // Only the shape is tested: 'de' and 'en-US' pass unchanged, while 'system' and 'EN' become
  // 'en'.
  return /^[a-z]{2}(-[A-Z]{2})?$/.test(speaker) ? speaker : 'en';
}

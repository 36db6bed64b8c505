/** The iOS classes: the same services as on Android under other names. */
import type { Ends } from '../ends';
import { appVersion, deviceId } from './device';
import type { HostClasses, Report } from './host';
import { createLiveVoice } from './liveVoice';
import type { LogFiles } from './logFiles';
import { createSpeech } from './speech';
import { createVoiceMessages } from './voiceMessages';

/**
 * Differs from Android mainly in how values travel: numbers and switches arrive as texts and are
 * converted here, before the shared services see them.
 */
export function createIos(ends: Ends, logs: LogFiles, report: Report): HostClasses {
  // The id goes inside a single text: the end of speech 2 reaches the game as Host_TTS_Finish with
  // 'finished|2'.
  const speech = createSpeech(ends, (id) => report('Host_TTS_Finish', `finished|${id}`));
  // Takes the plain report, so each message event goes up under its own name, not as a value under
  // a common one.
  const messages = createVoiceMessages(ends, report);
  const live = createLiveVoice(ends);
  const ignored = () => {};

  // The host finds methods by class and exact name, so the colons in quoted keys belong to the
  // name.
  return {
    IOSTTSBridge: {
      IOSChectVoiceOverValue: () => ends.screenReader,
      initMSpeechSynthesizer: ignored,
      getIOSId: () => deviceId(ends),
      getLanguageCountry: () => ends.country,
      getLanguageCode: () => ends.language,
      getVersionCode1: () => appVersion,
      getPhoneInfo: () => 'simulated iPhone',
      IOSTTSStop: speech.stop,
      // The id '2' becomes the number 2, since speech compares ids to know whether the text that
      // ended is still the current one.
      IOSTTSSpeak: (locale: string, text: string, _: string, id: string) =>
        speech.say(text, Number(id), locale),
      /** Speeds come as a tenth of the player's setting. */
      'IOSSetTTSSpeed:': (speed: string) => speech.setSpeed(Number(speed) * 10),
      'IOSSetTTSVolume:': (volume: string) => speech.setVolume(Number(volume)),
      'copyToBoard:': (text: string) => void ends.copy(text),
      'IOSJumpToAppStore:': (address: string) => ends.openPage(address),
    },
    RootViewController: { getBingWebviewValue: () => ends.login, 'setIsAccessibilityElement:': ignored },
    AppController: { 'setOrientation:': ignored, exitApplication: () => ends.exit() },
    IOS_LoginPay: { IOSInitPay: ignored, IOSPay: ignored },
    NativeLogger: {
      'log:fileName:': (line: string, file = '') => logs.write(file, line),
      'uploadLogFile:callback:': ignored,
      'clearLogFile:': logs.clear,
      'serverTYPE:fileName:': ignored,
    },
    EventReporterBridge: { 'reportEvent:eventName:customData:token:deviceId:appId:': ignored },
    AgoraWrapper: {
      InitializeAndJoinChannel: ignored,
      ...live,
      // Every argument comes as a text.
      joinChannel: (token: string, name: string, id: string) => live.joinChannel(token, name, Number(id)),
      // The text 'false' is truthy, so passing it on unchanged would open the microphone; only the
      // exact text 'true' switches on. These versions must stay below the spread of the live
      // methods, which would otherwise replace them.
      openCloseMic: (isOpen: string) => live.openCloseMic(isOpen === 'true'),
      muteLocalAudioStream: (isMuted: string) => live.muteLocalAudioStream(isMuted === 'true'),
      muteAllRemoteAudioStreams: (areMuted: string) => live.muteAllRemoteAudioStreams(areMuted === 'true'),
    },
    GVoiceWrapper: {
      InitGVoice: ignored,
      gvoice_StartRecord: messages.record,
      gvoice_StopRecord: messages.stopRecording,
      // Drops whatever the game passes, whereas the Android method hands its arguments straight to
      // the upload.
      gvoice_UploadRecordedFile: () => messages.upload(),
      GvoicSpeechToText: messages.toText,
      DownloadRecordedFile: messages.download,
      PlayRecordedFile: messages.play,
      StopPlayFile1: messages.stopPlaying,
      mVoiceEnginePoll: ignored,
    },
  };
}

/** The cues of messages, chat, rewards, shops and draws, and the volumes that make room for a voice. */
import { getAudioByTag } from '../../texts/stringGet';
import { AudioManager } from './AudioManager';
import * as commonUtils from './commonUtils';
import { GlobalTTSManager } from './root';

/** Each cue has an object of its own, so that different cues overlap. */
function play(tag: number): void {
  const audio = AudioManager.getInstance();
  // The tag serves as the object's id, and the event below is posted on that same id, so the
  // object is registered first. Tag 200006 gets the name "200006tail".
  audio.registerGameObject(tag, `${tag}tail`);
  audio.postEvent(getAudioByTag(tag), tag);
}

/**
 * The type admits just these two parameters, so a misspelt name fails to compile. Speech has its
 * own volume, set through `GlobalTTSManager`.
 */
function setVolume(parameter: 'KQ_Volume_BGM_RTPC' | 'KQ_Volume_UI_RTPC', value: number): void {
  AudioManager.getInstance().SetRTPCValue(parameter, value, 0);
}

/**
 * The tags are the keys of the audio table, and each play method reads its tag when it is called.
 * Methods name the object instead of using `this`, so they can be handed over as plain callbacks.
 * Tags with equal numbers, such as `tagReceive` and `tagSuccess`, share one cue and one sound
 * object.
 */
export const messageAudioManager = {
  tagPrivateChat: 200006,
  tagSystemChat: 200008,
  tagMail: 200009,
  tagFinishAchieve: 200013,
  tagReceiveReward: 200012,
  tagReceive: 200010,
  tagSuccess: 200010,
  tagSmallFail: 200011,
  tagFail: 200003,
  tagClick: 200019,
  tagTurnGacha: 200020,
  tagSingleGaCha: 200021,
  tagTenGaCha: 200022,
  tagLongGrand: 200044,
  tagLongNormal: 200043,
  tagRefreshShop: 200045,
  tagSendStart: 220001,
  tagSendSucces: 220002,
  tagSendFail: 220003,
  tagSpeakerOnMicOn: 220001,
  tagSpeakerOnMicOff: 220002,
  tagSpeakerOffMicOff: 220003,

  playPrivateChatAudio: () => play(messageAudioManager.tagPrivateChat),
  playSystemChatAudio: () => play(messageAudioManager.tagSystemChat),
  playMailAudio: () => play(messageAudioManager.tagMail),
  playFinishAchieveAudio: () => play(messageAudioManager.tagFinishAchieve),
  playReceiveRewardAudio: () => play(messageAudioManager.tagReceiveReward),
  playReceiveAudio: () => play(messageAudioManager.tagReceive),
  playSuccessAudio: () => play(messageAudioManager.tagSuccess),
  playSmallFailAudio: () => play(messageAudioManager.tagSmallFail),
  playFailAudio: () => play(messageAudioManager.tagFail),
  playClickAudio: () => play(messageAudioManager.tagClick),
  playTurnGachaAudio: () => play(messageAudioManager.tagTurnGacha),
  playSingleGaChaAudio: () => play(messageAudioManager.tagSingleGaCha),
  playTenGaChaAudio: () => play(messageAudioManager.tagTenGaCha),
  playLongGrandAudio: () => play(messageAudioManager.tagLongGrand),
  playLongNormalAudio: () => play(messageAudioManager.tagLongNormal),
  playRefreshShopAudio: () => play(messageAudioManager.tagRefreshShop),
  playSendStartAudio: () => play(messageAudioManager.tagSendStart),
  playSendSuccessAudio: () => play(messageAudioManager.tagSendSucces),
  playSendFailAudio: () => play(messageAudioManager.tagSendFail),
  // The numbers in these three names run against the tags: 3 plays 220001, 2 plays 220002 and 1
  // plays 220003. Those are also the tags of the send cues, so a new sound in the table changes
  // both.
  playSwitchMicSpeakerStateAudio3: () => play(messageAudioManager.tagSpeakerOnMicOn),
  playSwitchMicSpeakerStateAudio2: () => play(messageAudioManager.tagSpeakerOnMicOff),
  playSwitchMicSpeakerStateAudio1: () => play(messageAudioManager.tagSpeakerOffMicOff),

  /** Turns speech, music and interface sounds to this value, from 0 to 100. */
  changeVolume(value: number): void {
    messageAudioManager.changeVolumeExceptUI(value);
    setVolume('KQ_Volume_UI_RTPC', value);
  },

  // Leaves the interface volume as it stands, so cues stay audible while speech and music are
  // lowered. The value isn't stored as a setting here, which is why `recoverVolume` can go back.
  changeVolumeExceptUI(value: number): void {
    GlobalTTSManager.TTSSetVolume(value);
    setVolume('KQ_Volume_BGM_RTPC', value);
  },

  /** Ends every lowering at once and goes back to what the player has set. */
  recoverVolume(): void {
    // The settings are read at this moment, so a change made during the lowering counts. Lowerings
    // aren't counted either: after two of them, one call restores everything.
    GlobalTTSManager.TTSSetVolume(commonUtils.settingOf('TTSVolume'));
    setVolume('KQ_Volume_UI_RTPC', commonUtils.settingOf('EffectVolume'));
    setVolume('KQ_Volume_BGM_RTPC', commonUtils.settingOf('BGVolume'));
  },
};

/** Who hears whom in a team's voice channel. */
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { agora_muteAllRemoteAudioStreams, agora_muteLocalAudioStream } from './agora';

/** 3 he talks and listens, 2 he only listens, 1 neither. */
export type MicSpeakerState = 1 | 2 | 3;

export const allOn = 3;

/** How each state is said, sounded and drawn, and which one follows it. */
export const micSpeakerStates = {
  3: {
    text: 2010060,
    cue: () => messageAudioManager.playSwitchMicSpeakerStateAudio3(),
    icon: 'quankai',
    next: 2,
  },
  2: {
    text: 2010061,
    cue: () => messageAudioManager.playSwitchMicSpeakerStateAudio2(),
    icon: 'zhi bimai',
    next: 1,
  },
  1: {
    text: 2010062,
    cue: () => messageAudioManager.playSwitchMicSpeakerStateAudio1(),
    icon: 'quanguan',
    next: 3,
  },
} as const;

export function applyMutes(state: MicSpeakerState): void {
  agora_muteLocalAudioStream(state < 3);
  agora_muteAllRemoteAudioStreams(state < 2);
}

/** Live voice: one channel at a time. The mutes outlast it, an open microphone doesn't. */
import type { Ends } from '../ends';
import type { LiveChannel } from '../ends/voice';

export function createLiveVoice({ voice }: Ends) {
  const switches = { isMicOpen: false, isMuted: false, areOthersMuted: false };
  let joined: { name: string; channel: LiveChannel } | null = null;

  function set(changed: Partial<typeof switches>): void {
    const { isMicOpen, isMuted, areOthersMuted } = Object.assign(switches, changed);
    joined?.channel.use({ talks: isMicOpen && !isMuted, listens: !areOthersMuted });
  }

  function leaveChannel(): void {
    joined?.channel.leave();
    joined = null;
    switches.isMicOpen = false;
  }

  return {
    /** The machine beneath asks by itself when the microphone is first opened. */
    requestPermissions() {},
    /** Joining the same channel again interrupts nobody who is in it. */
    joinChannel(token: string, name: string, id: number): void {
      if (joined?.name === name && joined.channel.isIn) return;
      leaveChannel();
      joined = { name, channel: voice.join({ token, channel: name, id }) };
      set({});
    },
    leaveChannel,
    openCloseMic: (isMicOpen: boolean) => set({ isMicOpen }),
    muteLocalAudioStream: (isMuted: boolean) => set({ isMuted }),
    muteAllRemoteAudioStreams: (areOthersMuted: boolean) => set({ areOthersMuted }),
  };
}

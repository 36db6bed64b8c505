/**
 * Placing a sound around a head is costly, and nobody can tell fifty of them apart. So only the most important are
 * played; the others keep their time in silence, and come in where they stand when there is room.
 */
import type { Hearing, Sounding, SoundingVoice, SoundOutput } from '../ends';
import { isAside } from './placing';

interface Member {
  sounding: Sounding;
  /** In seconds. */
  began: number;
  playing: SoundingVoice | null;
}

const fadeMs = 30;

/** Sounds at the listener himself are cheap and always matter: they don't count. */
export function limitCrowd(output: SoundOutput, seconds: () => number, most = 24): SoundOutput {
  const members = new Set<Member>();
  let isChoosing = false;

  /** Once for all that changes in a frame. */
  function chooseSoon(): void {
    if (isChoosing) return;
    isChoosing = true;
    void Promise.resolve().then(choose);
  }

  function choose(): void {
    isChoosing = false;
    const now = seconds();
    for (const member of members) {
      const { sound } = member.sounding;
      if (!sound.loop && now - member.began > sound.seconds) members.delete(member);
    }
    const ranked = [...members].sort((one, other) => importanceOf(other) - importanceOf(one));
    for (const [place, member] of ranked.entries()) {
      const { sounding, began } = member;
      if (place < most) member.playing ??= output.start({ ...sounding, since: now - began });
      else {
        member.playing?.stop(fadeMs);
        member.playing = null;
      }
    }
  }

  return {
    ...output,
    start(sounding) {
      if (!isAside(sounding.at)) return output.start(sounding);
      const member: Member = { sounding, began: seconds() - (sounding.since ?? 0), playing: null };
      members.add(member);
      chooseSoon();
      return {
        move(hearing: Hearing) {
          member.sounding = { ...member.sounding, ...hearing };
          member.playing?.move(hearing);
          chooseSoon();
        },
        stop(ms) {
          members.delete(member);
          member.playing?.stop(ms);
          chooseSoon();
        },
      };
    },
  };
}

/** What happens counts for more than what goes on, and what plays isn't given up for a hair's breadth. */
function importanceOf({ sounding: { gain, sound }, playing }: Member): number {
  return gain * sound.level * (sound.loop ? 1 : 2) * (playing ? 1.25 : 1);
}

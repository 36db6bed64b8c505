/**
 * Placing a sound around a head is costly, and nobody can tell fifty of them apart. So only the most important are
 * played; the others keep their time in silence, and come in where they stand when there is room.
 */
import type { Hearing, Sounding, SoundingVoice, SoundOutput } from '../ends';
import { isAside } from './placing';

interface Member {
  /** As it began; it is heard as `hearing` says. */
  sounding: Sounding;
  hearing: Hearing;
  /** In seconds. */
  began: number;
  ends: number;
  playing: SoundingVoice | null;
}

const fadeMs = 30;

/** Sounds at the listener himself are cheap and always matter: they don't count. */
export function limitCrowd(output: SoundOutput, seconds: () => number, most = 24): SoundOutput {
  let members: Member[] = [];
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
    members = members.filter(({ ends }) => now <= ends);
    // They stand as they were ranked last, which leaves little to sort.
    members.sort((one, other) => importanceOf(other) - importanceOf(one));
    members.forEach((member, place) => {
      const { sounding, hearing, began } = member;
      if (place < most) member.playing ??= output.start({ ...sounding, ...hearing, since: now - began });
      else {
        member.playing?.stop(fadeMs);
        member.playing = null;
      }
    });
  }

  return {
    ...output,
    start(sounding) {
      if (!isAside(sounding.at)) return output.start(sounding);
      const { sound, at, gain, since = 0 } = sounding;
      const began = seconds() - since;
      const ends = sound.loop ? Number.POSITIVE_INFINITY : began + sound.seconds;
      const member: Member = { sounding, hearing: { at, gain }, began, ends, playing: null };
      members.push(member);
      chooseSoon();
      return {
        move(hearing: Hearing) {
          member.hearing = hearing;
          member.playing?.move(hearing);
          chooseSoon();
        },
        stop(ms) {
          member.ends = Number.NEGATIVE_INFINITY;
          member.playing?.stop(ms);
          chooseSoon();
        },
      };
    },
  };
}

/** What happens counts for more than what goes on, and what plays isn't given up for a hair's breadth. */
function importanceOf({ sounding: { sound }, hearing: { gain }, playing }: Member): number {
  return gain * sound.level * (sound.loop ? 1 : 2) * (playing ? 1.25 : 1);
}

/** What a player hears: speech and sounds, in the order in which they began. */
import { bearingOf, type Side, sideOf } from './audio/placing';
import type { Ends } from './ends';

export interface Heard {
  at: number;
  speech?: string;
  /** How fast the voice speaks, 0.5 is normal; and how loud a sound is, 1 for full strength. */
  rate?: number;
  gain?: number;
  /** The name of the sound's event, or the path of a plain clip. */
  sound?: string;
  /** Which form it takes, where an event sounds by a state: "Weak" of the heart, "Hot" of a shot. */
  states?: string[];
  object?: number;
  side?: Side;
  distance?: number;
  /** Degrees to the right of straight ahead, for a sound that has a place. */
  bearing?: number;
  /** How a loop is heard at this moment; none once it has stopped. */
  lasting?: Pick<Heard, 'gain' | 'bearing'>;
}

/** Nobody understands speech that is cut sooner than this. */
const understoodAfter = 500;

export interface Ear {
  readonly heard: readonly Heard[];
  /** False for speech that has only begun: it may yet be cut before it is understood. */
  isSure(heard: Heard): boolean;
}

/** Puts an ear between the game and its ends; call it before the game starts. Beyond `most`, the older half is forgotten. */
export function listen(ends: Ends, most = Number.POSITIVE_INFINITY): Ear {
  const heard: Heard[] = [];
  let unsure: Heard | null = null;
  const isSure = (one: Heard) => one !== unsure || ends.clock.now() - one.at >= understoodAfter;

  function note(one: Heard): void {
    if (heard.push(one) > most) heard.splice(0, most / 2);
  }

  function cut(): void {
    const place = unsure && !isSure(unsure) ? heard.lastIndexOf(unsure) : -1;
    if (place >= 0) heard.splice(place, 1);
    unsure = null;
  }

  const { speaker, sound } = ends;
  ends.speaker = {
    speak(text, how, ended) {
      cut();
      const one: Heard = { at: ends.clock.now(), speech: text, rate: how.rate };
      unsure = one;
      note(one);
      speaker.speak(text, how, () => {
        if (unsure === one) unsure = null;
        ended();
      });
    },
    cancel() {
      cut();
      speaker.cancel();
    },
  };
  ends.sound = {
    start(sounding) {
      const { event, key, object, at, gain } = sounding;
      const states = key.split(':').slice(1);
      const side = sideOf(at, sounding.sound);
      const placed = { side, distance: Math.hypot(...at), bearing: bearingOf(at) };
      const one: Heard = { at: ends.clock.now(), sound: event, states, object, gain, ...placed };
      note(one);
      const voice = sound.start(sounding);
      if (!sounding.sound.loop) return voice;
      one.lasting = { gain, bearing: one.bearing };
      return {
        move(hearing) {
          one.lasting &&= { gain: hearing.gain, bearing: bearingOf(hearing.at) };
          voice.move(hearing);
        },
        stop(ms) {
          one.lasting = undefined;
          voice.stop(ms);
        },
      };
    },
    suspend: () => sound.suspend(),
    resume: () => sound.resume(),
  };
  return { heard, isSure };
}

/** What a pilot knows of a battle: what he has heard, each thing a moment after a human would have grasped it. */
import type { Side } from '../../platform/audio/placing';
import { speakingTime } from '../../platform/ends/speakingTime';
import type { Heard } from '../../platform/heard';

/** All that an ear can tell; which object has sounded, and where exactly it stands, is not among it. */
export interface Perception {
  /** When it began, in milliseconds. */
  at: number;
  /** Empty for a sound. */
  speech: string;
  /** Empty for speech. */
  sound: string;
  /** The form that the sound has taken: "Weak" of the heart, "Hot" of a shot. */
  states: readonly string[];
  side: Side;
  /** Degrees to the right of straight ahead, in steps of 15; none for what sounds at the listener himself. */
  bearing?: number;
  /** 1 beside the ear, a half at a distance of 150. */
  loudness: number;
}

/** From hearing to acting, in milliseconds. */
const reaction = 333;
/** What is weaker drowns in the music and the shots. */
const faintest = 0.05;
/** Sounds that lie closer together come from one direction. */
const finestAngle = 15;
/** Whoever knows a game's phrases doesn't wait for their last syllables. */
const neededOfASpeech = 0.6;

export class Ears {
  private readonly noticed = new WeakSet<Heard>();
  /** All that lies before this place in the list has been noticed. */
  private from: number;
  private loops: Heard[] = [];

  /** Listens from now on. */
  constructor(
    private readonly heard: readonly Heard[],
    private readonly now: () => number,
  ) {
    this.from = heard.length;
  }

  /** What has reached the pilot's mind since he last asked, oldest first. */
  news(): Perception[] {
    const fresh = this.heard.slice(this.from).filter((one) => !this.noticed.has(one) && this.isGrasped(one));
    for (const one of fresh) this.noticed.add(one);
    while (this.noticed.has(this.heard[this.from])) this.from += 1;
    this.loops = [...this.loops, ...fresh].filter(({ lasting }) => lasting);
    return fresh.map(perceive).filter(isAudible);
  }

  /** The sounds that he has noticed before and that still go on, as he hears them now. */
  lasting(): Perception[] {
    return this.loops
      .flatMap((loop) => (loop.lasting ? perceive({ ...loop, ...loop.lasting, at: this.now() }) : []))
      .filter(isAudible);
  }

  private isGrasped({ at, speech, rate }: Heard): boolean {
    const listening = speech === undefined ? 0 : speakingTime(speech, rate) * neededOfASpeech;
    return this.now() >= at + listening + reaction;
  }
}

const isAudible = ({ loudness }: Perception) => loudness >= faintest;

function perceive({
  at,
  speech = '',
  sound = '',
  states = [],
  side = 'here',
  gain = 1,
  bearing,
}: Heard): Perception {
  const rough = bearing === undefined ? undefined : Math.round(bearing / finestAngle) * finestAngle;
  return { at, speech, sound, states, side, bearing: rough, loudness: gain };
}

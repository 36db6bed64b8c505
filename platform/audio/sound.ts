/** A sound as plain data: the synthesiser makes it, the engine knows from it how long it lasts. */
export interface Sound {
  layers: Layer[];
  /** When the event ends, or begins again if it is a loop; silence at the end counts. */
  seconds: number;
  loop: boolean;
  markers: { label: string; seconds: number }[];
  /** Nothing above this frequency is heard; 0 lets all through. */
  below: number;
  /** Loudness beside other sounds, 1 for an ordinary one. */
  level: number;
}

export interface Layer {
  source: Source;
  /** Held sounds stay as loud as they begin, struck ones fall at once. */
  held: boolean;
  /** In Hz; it glides from the one to the other. */
  from: number;
  to: number;
  start: number;
  seconds: number;
  /** Swellings a second; 0 for none. */
  pulses: number;
  times: number;
  /** From one beginning to the next, where it sounds several times. */
  gap: number;
  level: number;
  /** From -1, the left ear, to 1, the right one; it moves from the one to the other. */
  ears: [from: number, to: number];
}

export type Source = Tone | Noise;

export type Tone = 'sine' | 'triangle' | 'square' | 'sawtooth';

/** Around the pitch, below it, and above it. */
export type Noise = 'noise' | 'low' | 'high';

/** When a layer has sounded for the last time, in seconds. */
export function endOf(layer: Layer): number {
  return layer.start + (layer.times - 1) * layer.gap + layer.seconds;
}

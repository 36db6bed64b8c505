/** How well somebody is, by the per cent of his health: the state of his sounds, and the words for it. */

/** Each band holds above its per cent. */
const bands = [
  { above: 80, state: 'Healthy', tag: 8500016 },
  { above: 50, state: 'Soft', tag: 8500017 },
  { above: 20, state: 'Mid', tag: 8500018 },
  { above: 0, state: 'Heavy', tag: 8500019 },
] as const;

/** Undefined for the dead. */
export function healthBand(percent: number): (typeof bands)[number] | undefined {
  return bands.find(({ above }) => percent > above);
}

/** Unlike everybody else, the own player is still healthy at exactly 80. */
export function ownHealthState(percent: number): string {
  return percent >= 80 ? 'Healthy' : (healthBand(percent)?.state ?? 'Dead');
}

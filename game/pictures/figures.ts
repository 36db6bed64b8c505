/** Who and what stands on the field, seen from above and facing up. Each fills a square of 100 around its middle. */
import type { figures } from './paintings';

/**
 * These three fill and outline the figures as plain hex values, because a name from the table in
 * drawing.ts means nothing to SVG here.
 */
const dark = '#0b0e14';
const gold = '#ffd23f';
const red = '#ff6b5c';

const line = (colour: string, width: number) =>
  `fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;

/** Shoulders, helmet, and a gun held out ahead. */
const soldier = (colour: string) => `
  <circle r="34" fill="${dark}" opacity="0.55"/><circle r="34" ${line(colour, 2)}/>
  <g stroke="${dark}" stroke-width="3" stroke-linejoin="round" fill="${colour}">
    <path d="M-25 4L-4-27L5-22L-13 8ZM25 4L13-19L3-15L12 9Z"/>
    <path d="M1-50h8v42h-8z" fill="#f7f4ec"/>
    <rect x="-27" y="-5" width="54" height="23" rx="11.5"/><circle cy="5" r="13.5"/>
  </g>`;

/**
 * One bracket in the upper left, from (-46,-24) by (-46,-46) to (-24,-46). Turned by 90 degrees
 * about the middle it lands in the upper right.
 */
const corner = (turn: number) => `<path d="M-46-24v-22h22" transform="rotate(${turn})"/>`;
const corners = [0, 90, 180, 270].map(corner).join('');
/**
 * Turns divisible by 60 start 24 from the middle, the others 30, and both end at 48, so rays of 24
 * and 18 alternate.
 */
const spark = (turn: number) => `<path d="M0-${turn % 60 ? 30 : 24}V-48" transform="rotate(${turn})"/>`;
const sparks = Array.from({ length: 12 }, (_, place) => spark(place * 30)).join('');

/**
 * The key type demands an entry for each name in figures, so a new name there fails the type check
 * until it is drawn here. The lock draws its corners twice, wide and dark below, narrow and gold
 * above, which leaves a dark edge of 2.5 on either side.
 */
const drawings: Record<(typeof figures)[number], string> = {
  own: soldier(gold),
  mate: soldier('#7fe0a0'),
  opponent: soldier(red),
  // Its kind is a picture of its own, inside the ring.
  monster: `<path d="M0-50L14-33H-14Z" fill="${red}"/><circle r="36" fill="${dark}" stroke="${red}" stroke-width="4"/>`,
  lock: `<g ${line(dark, 10)}>${corners}</g><g ${line(gold, 5)}>${corners}</g>`,
  streak: `<path d="M0-50L50-38L12 42H-12L-50-38Z" fill="${gold}"/><path d="M0-50L22-38L0 42L-22-38Z" fill="#fff"/>`,
  flash: `<path d="M0-50L11-19L40-30L22 0L40 30L11 19L0 44L-11 19L-40 30L-22 0L-40-30L-11-19Z" fill="${gold}"/><circle r="13" fill="#fff"/>`,
  loot: `<path d="M0-48L48 0L0 48L-48 0Z" fill="${dark}" stroke="#7db8ff" stroke-width="4" stroke-linejoin="round"/>`,
  death: `<g ${line('#ffb066', 4)}>${sparks}</g><circle r="17" ${line('#fff', 5)}/>`,
};

export function paint(frame: string): string {
  // drawingOf has checked the name against figures; an unlisted one would throw here. Line breaks
  // go because the dot in the test's pattern doesn't match them.
  const drawing = drawings[frame as keyof typeof drawings].replaceAll('\n', '');
  // With no aspect ratio kept, the square stretches to fill whatever box it is given.
  return `<svg viewBox="-50 -50 100 100" preserveAspectRatio="none">${drawing}</svg>`;
}

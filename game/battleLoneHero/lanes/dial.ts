/** How a lane is drawn: a wedge whose three ranges have the colours of the guns that suit them. */
import type { Drawing, Point } from '../../../platform/platform';
import { Range, reachOf } from '../../config/ranges';
import { range } from '../../config/rows';
import { laneDegrees, lineRadius } from './places';

const bands = [
  { from: 0, to: reachOf[Range.short], rgb: [255, 176, 102] },
  { from: reachOf[Range.short], to: reachOf[Range.medium], rgb: [127, 224, 160] },
  { from: reachOf[Range.medium], to: reachOf[Range.long], rgb: [125, 184, 255] },
];
const opacities = { faint: 34, bright: 70 };
/** Half of what lies between two lanes, and between two ranges. */
const seam = 1.5;
const corners = 16;

export function drawLane(on: Drawing | null | undefined, angle: number, look: keyof typeof opacities): void {
  for (const { from, to, rgb } of bands) {
    const [near, far] = [from + seam, to - seam].map((distance) => arc(angle, lineRadius + distance));
    on?.fill([...near, ...far.reverse()], [...rgb, opacities[look]]);
  }
}

/** The place at a radius from the middle; 0 degrees is straight up. */
export function onDial(degrees: number, radius: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return { x: -Math.sin(angle) * radius, y: Math.cos(angle) * radius };
}

function arc(middle: number, radius: number): Point[] {
  const width = laneDegrees - (2 * seam * 180) / (Math.PI * radius);
  return range(0, corners).map((corner) => onDial(middle + width * (corner / corners - 0.5), radius));
}

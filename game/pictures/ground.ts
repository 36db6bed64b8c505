/** The ground of a map, painted from its plan: what sounds different underfoot looks different too. */
import { type Box, type FieldMap, fieldMaps } from '../config/fieldMaps';
import { map_areacfg } from '../config/map_areacfg';
import { whole_soundcfg } from '../config/whole_soundcfg';

/** Dark, so that everything that moves stands out; the lines repeat every 50 pixels. */
const materials: Record<string, [colour: string, lines: string, pattern: string]> = {
  Grass: [
    '#16301f',
    '#27523a',
    'M8 14l-2-6m2 6l2-7M33 24l-3-6m3 6l1-7m-1 7l4-4M18 42l-2-6m2 6l3-6M43 46l1-6',
  ],
  Mud: ['#1b2b2e', '#2b464b', 'M4 12q6-5 12 0t12 0M22 36q6-5 12 0t12 0'],
  Dirt: ['#33281b', '#4a3a27', 'M0 12h18m6 0h20M5 29h22m7 0h16M0 45h10m7 0h24'],
  Brick: [
    '#3a2420',
    '#261613',
    'M0 .7h50M0 13h50M0 25.5h50M0 38h50M12 0v13m25 0v-13M1 13v12m24 0v-12M12 25v13m25 0v-13M1 38v12m24 0v-12',
  ],
  Concrete: ['#282d35', '#1b1f26', 'M0 .7h50M.7 0v50M14 18h1M35 31h1M22 41h1M40 10h1'],
  Stone: [
    '#2c2c30',
    '#1a1a1e',
    'M0 10l14 5l13-9l23 4M14 15l3 17l-17 6M17 32l18 3l15 3M35 35l4-26M27 6V0M24 33l3 17',
  ],
  Tile: ['#26343f', '#384b5a', 'M0 25L25 0l25 25l-25 25z'],
  Wood: ['#382817', '#22170c', 'M0 .7h50M0 13h50M0 25.5h50M0 38h50M10 0v13M36 13v12M21 25v13M45 38v12'],
  Medal: ['#222c3a', '#37465b', 'M6 16l9-9M31 7l9 9M6 32l9 9M31 41l9-9M0 .7h50M.7 0v50'],
  Carpet: ['#2f1f36', '#422c4c', 'M25 17l8 8l-8 8l-8-8zM0 0l5 5M50 0l-5 5M0 50l5-5M50 50l-5-5'],
};

/**
 * Two tables lead from an area's ground to a key of materials: the first gives the area, the
 * second its china value. Grounds that share this value look the same.
 */
const materialOf = (ground: string) => whole_soundcfg[map_areacfg[ground].area].china;

/**
 * The id is what the fill in paint refers to. A material missing from the table throws here, and
 * then the whole map isn't drawn.
 */
function pattern(material: string): string {
  const [colour, lines, path] = materials[material];
  return (
    `<pattern id="${material}" width="50" height="50" patternUnits="userSpaceOnUse">` +
    `<path d="M0 0h50v50H0z" fill="${colour}"/>` +
    `<path d="${path}" fill="none" stroke="${lines}" stroke-width="1.4" stroke-linecap="round"/></pattern>`
  );
}

/** What sounds by itself is marked by the rings that spread from it. */
function rings({ x, y }: FieldMap['emitters'][number], top: number): string {
  // The plan counts y from the bottom and SVG from the top, hence top - y, where top is the map's
  // height.
  const ring = (radius: number, opacity: number) =>
    `<circle cx="${x}" cy="${top - y}" r="${radius}" opacity="${opacity}"/>`;
  return ring(2, 0.6) + ring(9, 0.4) + ring(17, 0.22) + ring(26, 0.1);
}

/** The frame's name is "bg" and the map's number. */
export function paint(frame: string): string {
  // Cuts off the two letters: "bg10001" gives 10001.
  const { width, height, areas, emitters } = fieldMaps[Number(frame.slice(2))];
  // A box's y is its lower edge, but a rect wants the upper one, so the box's height is taken off
  // too: on a map 1000 high, y 100 and height 200 give 700.
  const place = (box: Box) =>
    `x="${box.x}" y="${height - box.y - box.height}" width="${box.width}" height="${box.height}"`;
  // The Set leaves one pattern for a material that several areas share; otherwise the same id
  // would appear more than once.
  const patterns = [...new Set(areas.map(({ ground }) => materialOf(ground)))].map(pattern);
  // Where areas overlap, the later one covers the earlier, so their order in the plan counts.
  const grounds = areas.map(({ box, ground }) => `<rect ${place(box)} fill="url(#${materialOf(ground)})"/>`);
  // The rings come last, or the grounds would hide them.
  return (
    `<svg viewBox="0 0 ${width} ${height}"><defs>${patterns.join('')}</defs>` +
    `<g stroke="#0b0e14" stroke-width="2">${grounds.join('')}</g>` +
    `<g fill="none" stroke="#c6cedb" stroke-width="1.5">${emitters.map((one) => rings(one, height)).join('')}</g></svg>`
  );
}

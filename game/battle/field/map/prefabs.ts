/** Walls and doors, made from the maps' plans, and what sounds on them. */
import type { NodeSource } from '../../../../platform/platform';
import { type Box, fieldMaps } from '../../../config/fieldMaps';

/**
 * A plan gives a box by its lower left corner, a node stands by its centre: x = 100 with a width
 * of 40 becomes 120.
 */
function barrier(surface: 'wall' | 'door', { x, y, width, height }: Box): NodeSource {
  const place = { x: x + width / 2, y: y + height / 2, width, height };
  return () => ({ name: surface, ...place, group: 'wall', collider: {}, sprite: { surface } });
}

/**
 * Walls are numbered from 1 within their map. Door paths carry no map id, so door names must
 * differ between maps, or the later one replaces the earlier.
 */
const barriers = Object.values(fieldMaps).flatMap(({ id, walls, doors }) => [
  ...walls.map((box, place) => [`map/wall/wall${id}/wall${place + 1}`, barrier('wall', box)]),
  ...Object.entries(doors).map(([name, box]) => [`map/Door/${name}`, barrier('door', box)]),
]);

export const prefabs: Record<string, NodeSource> = {
  ...Object.fromEntries(barriers),
  'field/soundFBPrefab': () => ({
    name: 'soundFBPrefab',
    components: { soundFBPrefab: {} },
    children: [{ name: 'soundMessage', label: { size: 14, tone: 'warning' } }],
  }),
};

/*
 * Checks rays and contacts against one small field of two walls, a monster and a player. `field`
 * builds it afresh for each test and hands out helpers that take places within the map, while
 * physics works in world units. Rays are compared as text, with names and shares of the way.
 * Contacts are gathered from a listener while frames pass, and there each step starts from the
 * contacts that the one before has left.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NodeData } from '../assets/content';
import { startTestGame } from '../headless/testGame';
import type { Contact, Group, Node } from '../types';
import { Collider } from '../widgets';

const wall = (name: string, x: number, y: number, width: number, height: number): NodeData => ({
  ...{ name, x, y, width, height },
  group: 'wall',
  collider: {},
});

/** An east wall from x 100 to 150 and a north wall from y 100 to 150, all in a node that stands 1000 to the right. */
async function field() {
  // Places are middles: the east wall reaches from y -100 to 150, the north wall from x -100 to
  // 100.
  const children: NodeData[] = [
    wall('east', 125, 25, 50, 250),
    wall('north', 0, 125, 200, 50),
    { name: 'monster', x: 60, group: 'enemy', collider: { radius: 10 } },
    { name: 'player', group: 'Player', collider: { radius: 20 } },
  ];
  const game = await startTestGame({
    scenes: { main: { name: 'main', children: [{ name: 'map', x: 1000, children }] } },
  });
  const node = (name: string) => game.root.find(`map/${name}`) as Node;
  // Takes map coordinates and adds the map's 1000 to x, so a collider measured without its
  // parent's place would be missed.
  function ray([x, y, toX, toY]: number[], mode: 'all' | 'closest' = 'all', group?: Group): string {
    const hits = game.platform.physics.rayCast({ x: 1000 + x, y }, { x: 1000 + toX, y: toY }, mode, group);
    return hits.map((hit) => `${hit.node.name} ${hit.fraction.toFixed(2)}`).join(', ');
  }
  return { game, node, ray };
}

test('a ray meets what lies on its way, the nearest first, but not what it starts in', async () => {
  const { ray } = await field();
  // Shares follow from the edges: from x 0 to 200 the monster's circle begins at 50, a share of
  // 0.25, and the east wall at 100, a share of 0.50. The player is absent there because the ray
  // starts in its circle.
  const cases: [string, number[], string][] = [
    ['out of the player', [0, 0, 200, 0], 'monster 0.25, east 0.50'],
    ['the other way', [200, 0, 0, 0], 'east 0.25, monster 0.65, player 0.90'],
    ['too short', [0, 0, 49, 0], ''],
    ['ending on a face', [0, 50, 100, 50], 'east 1.00'],
    ['along a face', [100, -200, 100, 0], 'east 0.50'],
    ['past a circle, inside its square', [60, -19, 80, 1], ''],
    ['past a corner', [50, -60, 110, -120], ''],
    ['through a corner', [50, -40, 150, -140], 'east 0.50'],
    ['out of a wall', [125, 50, 300, 50], ''],
    ['of no length', [125, 50, 125, 50], ''],
  ];
  for (const [what, line, met] of cases) assert.equal(ray(line), met, what);
  assert.equal(ray([0, 0, 200, 0], 'closest'), 'monster 0.25');
  // The group is sorted out before the closest is chosen, so the nearer monster doesn't hide the
  // wall.
  assert.equal(ray([0, 0, 200, 0], 'closest', 'wall'), 'east 0.50');
});

test('a ray sees things as they are now, also within a frame', async () => {
  const { ray, node } = await field();
  const east = () => ray([0, 0, 200, 0]);
  const monster = node('monster');
  // Fills the list of measured bodies, so that the next calls show it being renewed.
  east();
  monster.x = 80;
  assert.equal(east(), 'monster 0.35, east 0.50');
  (monster.component(Collider) as Collider).enabled = false;
  assert.equal(east(), 'east 0.50');
  node('east').active = false;
  assert.equal(east(), '');
  node('east').active = true;
  assert.equal(east(), 'east 0.50');
  // No frame passes, so the node is still valid here; being over is enough to take it out of the
  // way.
  node('east').destroy();
  assert.equal(east(), '');
});

test('a circle hears of the walls that it touches, the deepest last, and at what slant it meets a corner', async () => {
  const { game, node } = await field();
  const player = node('player');
  const collider = player.component(Collider) as Collider;
  let told: string[] = [];
  collider.listener = {
    onBeginContact: ({ other }) => told.push(`+${other.node.name}`),
    onEndContact: ({ other }) => told.push(`-${other.node.name}`),
    // Rounds to tenths, and the plus turns the text back into a number, so that 1.0 reads as 1.
    onPreSolve: ({ normal }: Contact) => told.push(`${+normal.x.toFixed(1)},${+normal.y.toFixed(1)}`),
  };
  async function at(x: number, y: number): Promise<string> {
    told = [];
    Object.assign(player, { x, y });
    await game.pass(1 / 60);
    return told.join(' ');
  }
  assert.equal(await at(60, 0), '', 'a monster is no wall');
  // The wall's face is 15 away and the radius is 20, which makes a depth of 5.
  assert.equal(await at(85, 0), '+east 1,0');
  // North is only 2 deep and comes before east with 5. At the next place the depths are swapped
  // and so is the order, with no new beginning.
  assert.equal(await at(85, 82), '+north 0,1 1,0');
  assert.equal(await at(82, 85), '1,0 0,1');
  assert.equal(await at(160, -105), '-north -0.9,0.4');
  // The corner is 16 away along both axes, less than the radius, but about 22.6 along the slant.
  assert.equal(await at(166, -116), '-east', 'a corner is round');
  // The normal points at the wall's middle, here to the left.
  assert.equal(await at(145, 0), '+east -1,0', 'from inside, the way out is free');
  collider.enabled = false;
  // A collider that is switched off has its standing contacts ended.
  assert.equal(await at(145, 0), '-east');
});

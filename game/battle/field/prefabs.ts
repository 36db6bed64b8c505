/** The actors. Sizes are map pixels; the camera shows them larger. */
import type { ClipData, NodeData, NodeSource } from '../../../platform/platform';
import { range } from '../../config/rows';
import { bodyRadius } from './walls';

/**
 * Sprites name one picture of this atlas as path#name, while the other players' component is
 * handed the whole atlas.
 */
const figures = 'image/battle/fieldPlist';
const square = (side: number) => ({ width: side, height: side });
const figure = (name: string, side: number) => ({ ...square(side), sprite: { frame: `${figures}#${name}` } });
/**
 * Must match a key of the prefabs below. Other players and monsters are both given it.
 */
const deadAnimal = { prefab: 'field/MonsterDead' };

/**
 * Other players take this with loop switched off, so each start plays it once; for the own player
 * and the monsters it goes on until stopped.
 */
const walk: ClipData = { seconds: 0.45, loop: true, waits: true, scale: [1.06, 0.98] };
/**
 * The own player's icon keeps the length but replaces the scale, and so shrinks to 0.94 where
 * others swell to 1.2.
 */
const recoil: ClipData = { seconds: 0.15, scale: [1.2, 1] };
/**
 * Builds clips keyed by stem and number, and hands the number to the maker so that clips can
 * differ: AnimationWeaponFire1 lasts 0.13 seconds, AnimationWeaponFire2 0.16.
 */
const numbered = (stem: string, count: number, clip: (number: number) => ClipData) =>
  Object.fromEntries(range(1, count).map((number) => [stem + number, clip(number)]));

/** Unseen until the own player sees it, or comes near. */
const revealed: Partial<NodeData> = {
  opacity: 0,
  clips: {
    enemyFBShow: { seconds: 0.15, waits: true, opacity: [0, 255] },
    enemyFBhide: { seconds: 0.5, opacity: [255, 0] },
  },
};
/**
 * Hangs beside the icon, not inside it, so that it is shown and hidden on its own. The same object
 * serves two prefabs: a change to it in place would reach both.
 */
const lock: NodeData = { name: 'lock', ...figure('lock', 68), opacity: 0 };

/** The longer the gun, the longer its flash stays. */
const fireAnim = (...more: NodeData[]): NodeData => ({
  name: 'fireAnim',
  opacity: 0,
  clips: numbered('AnimationWeaponFire', 6, (flash) => ({
    seconds: 0.1 + flash * 0.03,
    waits: true,
    opacity: [255, 0],
  })),
  children: [...more, { name: 'flash', y: 40, ...figure('flash', 26) }],
});

/**
 * Each entry is a function that makes a new tree, though constants such as walk and lock are
 * shared between trees. Node names are part of the contract: the own player's script finds
 * icon/fireAnim and its streak by name. Spreading revealed sets the whole clips field, so a node
 * that adds clips of its own beside it would lose the fading ones; moving and firing clips
 * therefore sit on a child. Colliders of others start disabled. MonsterDead calls its remove
 * method just as its clip ends, at 0.6 seconds.
 */
export const prefabs: Record<string, NodeSource> = {
  'field/playerFBPrefab': () => ({
    name: 'playerFBPrefab',
    drawOrder: 1,
    collider: { radius: bodyRadius },
    components: { playerFBPrefab: {}, playerAutoMove: {} },
    children: [
      { name: 'line', drawing: true, opacity: 110 },
      {
        name: 'icon',
        ...figure('own', 56),
        clips: { AnimationPlayerMove: walk, AnimationPlayerFire: { ...recoil, scale: [0.94, 1] } },
        children: [fireAnim({ name: 'streak', ...figure('streak', 5) })],
      },
    ],
  }),

  'field/otherPlayerFBPrefab': () => ({
    name: 'otherPlayerFBPrefab',
    group: 'Player',
    collider: { radius: bodyRadius, enabled: false },
    components: { otherPlayerFBPrefab: { pictures: { atlas: figures }, deadAnimal } },
    children: [
      {
        name: 'icon',
        ...revealed,
        children: [
          {
            name: 'playerAnim',
            ...square(56),
            sprite: {},
            clips: {
              AnimationPlayerFMove: { ...walk, loop: false },
              AnimationPlayerEMove: { ...walk, loop: false },
              AnimationPlayerFFire: recoil,
              AnimationPlayerEFire: recoil,
            },
          },
          fireAnim(),
        ],
      },
      lock,
    ],
  }),

  'field/enemyFBPrefab': () => ({
    name: 'enemyFBPrefab',
    group: 'enemy',
    collider: { radius: bodyRadius, enabled: false },
    components: { enemyFBPrefab: { monsterPicList: { atlas: 'image/battle/monsterPlist' }, deadAnimal } },
    children: [
      {
        name: 'icon',
        ...figure('monster', 56),
        ...revealed,
        children: [
          {
            name: 'enemyAnimation',
            ...square(27),
            sprite: {},
            clips: {
              ...numbered('monsterMove', 5, () => walk),
              ...numbered('monsterAttack', 5, () => ({ seconds: 0.3, scale: [1.6, 1] })),
            },
          },
        ],
      },
      lock,
    ],
  }),

  'field/resourcePrefab': () => ({
    name: 'resourcePrefab',
    components: { resourcePrefab: {} },
    children: [
      {
        name: 'icon',
        ...figure('loot', 44),
        ...revealed,
        children: [{ name: 'picture', ...square(22), sprite: { frame: 'image/icons#cargo-crate' } }],
      },
    ],
  }),

  'field/MonsterDead': () => ({
    name: 'MonsterDead',
    ...figure('death', 70),
    components: { MonsterDead: {} },
    clips: {
      monsterDeadAnim: {
        seconds: 0.6,
        opacity: [255, 0],
        scale: [0.5, 1.4],
        calls: [{ at: 0.6, method: 'remove' }],
      },
    },
  }),
};

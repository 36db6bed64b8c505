/** A group of enemies on the dial, and what is seen where it has fallen. */
import type { ClipData, LabelData, NodeSource } from '../../../platform/platform';
import { range } from '../../config/rows';
import { frameOf } from '../../framework/layout/item';

/**
 * EnemyFigure finds these nodes by path, such as icon/monsterIcon, and skips a missing one without
 * an error, so a renamed node just stops being updated.
 */
export const prefabs: Record<string, NodeSource> = {
  'battle/lanes/monsterPrefab': () => {
    const figure: LabelData = { size: 18, align: 'center' };
    // EnemyFigure scales these sides by the unit's amplify in per cent: at 150 the lock grows from
    // 54 to 81 and the picture from 38 to 57.
    const square = (side: number) => ({ width: side, height: side });
    // The outer node is turned to the lane's angle and the icon turned back by as much; the icon
    // needs no y here, since show sets it from the distance.
    return {
      name: 'monsterPrefab',
      components: { monsterPrefab: { deadAnimal: { prefab: 'battle/lanes/deadAnimal' } } },
      children: [
        {
          name: 'icon',
          clips: { MonsterShow: { seconds: 0.5, waits: true, scale: [1.6, 1] } },
          children: [
            { name: 'lock', ...square(54), active: false, sprite: { frame: frameOf('square') } },
            { name: 'monsterIcon', ...square(38), sprite: {}, clips: clipsOfAllKinds() },
            { name: 'health', y: 32, width: 46, height: 8, progress: { share: 1 } },
            { name: 'members', x: 42, label: figure },
            { name: 'distance', y: -38, label: figure },
          ],
        },
      ],
    };
  },

  'battle/lanes/deadAnimal': () => ({
    name: 'deadAnimal',
    width: 70,
    height: 70,
    sprite: { frame: frameOf('bright-explosion') },
    clips: {
      monsterDeadAnim: {
        seconds: 0.7,
        opacity: [255, 0],
        scale: [1, 2],
        calls: [{ at: 0.7, method: 'remove' }],
      },
    },
    components: { MonsterDead: {} },
  }),
};

/** A step that is repeated, and a shot that the step follows again. */
function clipsOfAllKinds(): Record<string, ClipData> {
  // EnemyFigure builds the same names from monster_Type, so a kind beyond 6 needs its pair here;
  // whichever clip finishes, it starts monsterMove again.
  return Object.fromEntries(
    range(1, 6).flatMap((kind): [string, ClipData][] => [
      [`monsterMove${kind}`, { seconds: 0.5, waits: true, scale: [1.08, 1] }],
      [`monsterAttack${kind}`, { seconds: 0.4, waits: true, scale: [1.6, 1] }],
    ]),
  );
}

/** The battle in lanes: the dial in the middle, and on either side what that hand can do. */
import type { ClipData, LabelData, NodeData, NodeSource } from '../../../platform/platform';
import { guns, health, rounds, warnings } from '../../battle/layout/display';
import { deed, gunDeeds, legend, legendWidth, legendX, supplyDeeds } from '../../battle/layout/legend';
import { range } from '../../config/rows';
import { frameOf } from '../../framework/layout/item';
import { onDial } from './dial';
import type { Cue } from './GameBattleShowController';
import { angleOf, lineRadius } from './places';

/**
 * One number rules both the `road1` to `road5` nodes under `monsterNode` and the `number1` to
 * `number5` labels in `lanes`, so the two sets stay equal when it changes.
 */
const mostLanes = 5;
/** Within the dial, a node's units are the battle's units of distance. */
const dial = { y: -30, scale: 1.7 };
/**
 * Column of the texts beside the dial. `x` is used negated here for the texts on the left-hand
 * side.
 */
const hand = { x: legendX, width: legendWidth };

/**
 * `startStage` asks for the scene by the key, so the key has to stay the same as the name given
 * there.
 */
export const scenes: Record<string, NodeSource> = {
  GameGDBattleScene: () => ({
    name: 'GameGDBattleScene',
    width: 1920,
    height: 1080,
    children: [
      {
        name: 'Canvas',
        // The controller stands before the enemies, who ask him for his lane when both have heard of a rejoin.
        components: {
          GameBattleScene: {},
          GameBattleController: {},
          GameBattleShowController: { weaponList: { atlas: 'image/itemIcon/armsPlist' } },
          GameEnemyScript: { monsterPrefab: { prefab: 'battle/lanes/monsterPrefab' } },
        },
        children: [
          { name: 'gameBG', x: -hand.x, y: -350, width: 280, height: 280, opacity: 40, sprite: {} },
          display(),
          {
            name: 'monsterNode',
            ...dial,
            children: range(1, mostLanes).map((lane) => ({ name: `road${lane}` })),
          },
          ears(),
          zone('LeftWarActionPanel', 'left', -450),
          zone('RightWarActionPanel', 'right', 450),
        ],
      },
    ],
  }),
};

/**
 * `name` serves twice, as the node's name and as the key of its component, so it has to be the
 * component's own name. With `x` as the centre, 900 wide at -450 and 450 means -900 to 0 and 0 to
 * 900: the zones meet in the middle and don't overlap.
 */
function zone(name: string, rest: 'left' | 'right', x: number): NodeData {
  return { name, rest, x, width: 900, height: 900, components: { [name]: {} } };
}

function ears(): NodeData {
  return {
    name: 'GameGDPlayerAudio',
    components: { GameGDPlayerAudio: {} },
    children: [
      {
        name: 'hp',
        x: -hand.x,
        y: 385,
        width: hand.width - 40,
        height: 50,
        label: { size: 36, align: 'left' },
      },
      { name: 'weapon', active: false, label: {} },
    ],
  };
}

function display(): NodeData {
  // The flares hang here and not inside a node with `dial`, so their sizes aren't multiplied by
  // its scale.
  const signs: NodeData[] = [
    ...legend('left', 190, [
      deed('moveLast', 'previous-button', 'A'),
      deed('moveNext', 'next-button', 'D'),
      deed('checkStatus', 'radar-sweep', 'W'),
    ]),
    ...legend('right', 300, [...gunDeeds, ...supplyDeeds]),
    flare('zhiliao', 'health-normal'),
    flare('chudi', 'spiky-explosion'),
    rounds(),
    ...warnings(),
  ];
  return {
    name: 'showNode',
    children: [
      health(),
      guns(),
      lanes(),
      { name: 'animation', children: signs },
      { name: 'playAnimationNode' },
    ],
  };
}

function lanes(): NodeData {
  const number = (name: string, x: number, label: LabelData): NodeData => ({ name, x, label });
  // A higher clip starts larger and so grows less: clip 1 goes from 0.725 to 1.4, clip 6 from 1.35
  // to 1.4. The name ends in the clip's number, which whoever plays it must match.
  const muzzle = (clip: number): [string, ClipData] => [
    `AnimationWeaponFire${clip}`,
    { seconds: 0.12, waits: true, opacity: [255, 0], scale: [0.6 + clip / 8, 1.4] },
  ];
  // Spreads the same `dial` as `monsterNode` and `lanes`, so one position means the same spot in
  // all three. `fireAnim` sits at `lineRadius` and has opacity 0, so it stays invisible until one
  // of its six clips is played.
  const player: NodeData = {
    name: 'playerPos',
    ...dial,
    drawing: true,
    children: [
      { ...picture('hero', 40, 'plain-arrow'), y: 8, angle: 180 },
      {
        ...picture('fireAnim', 26, 'explosion-rays'),
        y: lineRadius,
        opacity: 0,
        clips: Object.fromEntries(range(1, 6).map(muzzle)),
      },
    ],
  };
  // The radius is in the dial's own units: the 273 beyond the line become about 464 on the screen
  // at scale 1.7. `as const` keeps the tone a literal; as a plain string it wouldn't fit
  // `LabelData`.
  const numbers = range(1, mostLanes).map((lane) => ({
    name: `number${lane}`,
    ...onDial(angleOf(lane), lineRadius + 273),
    active: false,
    label: { text: String(lane), size: 26, tone: 'quiet' as const },
  }));
  // In the panel `pos1` is the large number in the middle, at 70, with `pos3` before it at 0 and
  // `pos2` after it at 140. Their order on the screen is therefore 3, 1, 2.
  return {
    name: 'posNode',
    children: [
      { name: 'lanes', ...dial, drawing: true, children: numbers },
      player,
      {
        name: 'posLabelBG',
        x: -hand.x,
        y: 260,
        width: hand.width,
        height: 120,
        sprite: { surface: 'panel' },
        children: [
          number('caption', -105, { tag: 'GameGDBattleScene_lane', size: 32 }),
          number('pos3', 0, { size: 36, tone: 'quiet' }),
          number('pos1', 70, { size: 80, tone: 'accent' }),
          number('pos2', 140, { size: 36, tone: 'quiet' }),
        ],
      },
    ],
  };
}

/** Over the player himself: he is healed, or struck. */
function flare(name: Cue, icon: string): NodeData {
  // Fades out while it doubles in size. The clip bears the node's own name, so a single cue is
  // enough to find both, and `dial.y` puts the flare at the dial's centre.
  const clip: ClipData = { seconds: 0.8, waits: true, opacity: [255, 0], scale: [1, 2] };
  return { ...picture(name, 140, icon), y: dial.y, opacity: 0, clips: { [name]: clip } };
}

function picture(name: string, side: number, icon: string): NodeData {
  return { name, width: side, height: side, sprite: { frame: frameOf(icon) } };
}

/** The battle in lanes: the dial in the middle, and on either side what that hand can do. */
import type { ClipData, LabelData, NodeData, NodeSource } from '../../../platform/platform';
import { guns, health } from '../../battle/layout/display';
import { range } from '../../config/rows';
import { frameOf } from '../../framework/layout/item';
import { onDial } from './dial';
import type { Cue } from './GameBattleShowController';
import { angleOf, lineRadius } from './places';

const mostLanes = 5;
/** On the dial one unit is one of distance. */
const dial = { y: -30, scale: 1.7 };
const hand = { x: 725, width: 420 };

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

function zone(name: string, rest: 'left' | 'right', x: number): NodeData {
  return { name, rest, x, width: 900, height: 900, components: { [name]: {} } };
}

function ears(): NodeData {
  return {
    name: 'GameGDPlayerAudio',
    components: { GameGDPlayerAudio: {} },
    children: [
      { name: 'hp', x: -hand.x, y: 390, width: hand.width, height: 50, label: { size: 36, align: 'left' } },
      { name: 'weapon', active: false, label: {} },
    ],
  };
}

function display(): NodeData {
  const signs: NodeData[] = [
    ...actions(-hand.x, 130, {
      moveLast: 'previous-button',
      moveNext: 'next-button',
      checkStatus: 'radar-sweep',
    }),
    ...actions(hand.x, 220, {
      fire: 'gunshot',
      armLast: 'previous-button',
      armNext: 'next-button',
      reload: 'reload-gun-barrel',
      grenade: 'flash-grenade',
      healing: 'first-aid-kit',
    }),
    flare('zhiliao', 'health-normal'),
    flare('chudi', 'spiky-explosion'),
    rounds(),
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
  const muzzle = (clip: number): [string, ClipData] => [
    `AnimationWeaponFire${clip}`,
    { seconds: 0.12, waits: true, opacity: [255, 0], scale: [0.6 + clip / 8, 1.4] },
  ];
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
  const numbers = range(1, mostLanes).map((lane) => ({
    name: `number${lane}`,
    ...onDial(angleOf(lane), lineRadius + 236),
    active: false,
    label: { text: String(lane), size: 26, tone: 'quiet' as const },
  }));
  return {
    name: 'posNode',
    children: [
      { name: 'lanes', ...dial, drawing: true, children: numbers },
      player,
      {
        name: 'posLabelBG',
        x: -hand.x,
        y: 270,
        width: hand.width,
        height: 120,
        sprite: { surface: 'panel' },
        children: [
          number('caption', -125, { tag: 'GameGDBattleScene_lane', size: 32 }),
          number('pos3', -15, { size: 36, tone: 'quiet' }),
          number('pos1', 65, { size: 80, tone: 'accent' }),
          number('pos2', 145, { size: 36, tone: 'quiet' }),
        ],
      },
    ],
  };
}

/** A line for each thing that a hand can do: what and how. Its sign jumps when it is done. */
function actions(x: number, top: number, icons: Partial<Record<Cue, string>>): NodeData[] {
  return Object.entries(icons).flatMap(([name, icon], line): NodeData[] => {
    const y = top - line * 116;
    const words = { x: x + 45, width: hand.width - 90, height: 40 };
    const tag = `GameGDBattleScene_${name}`;
    return [
      {
        ...picture(name, 60, icon),
        x: x - hand.width / 2 + 36,
        y,
        clips: { [name]: { seconds: 0.3, waits: true, scale: [1.5, 1] } },
      },
      { name: 'what', ...words, y: y + 20, label: { tag, size: 32, align: 'left' } },
      {
        name: 'how',
        ...words,
        y: y - 20,
        label: { tag: `${tag}How`, size: 25, align: 'left', tone: 'quiet' },
      },
    ];
  });
}

/** Over the player himself: he is healed, or struck. */
function flare(name: Cue, icon: string): NodeData {
  const clip: ClipData = { seconds: 0.8, waits: true, opacity: [255, 0], scale: [1, 2] };
  return { ...picture(name, 140, icon), y: dial.y, opacity: 0, clips: { [name]: clip } };
}

function rounds(): NodeData {
  return {
    name: 'bulletBg',
    x: 875,
    y: 345,
    width: 120,
    height: 80,
    sprite: { surface: 'panel' },
    clips: { bulletBg: { seconds: 0.3, waits: true, scale: [1.3, 1] } },
    children: [{ name: 'bulletNum', label: { size: 52, align: 'center', tone: 'accent' } }],
  };
}

function picture(name: string, side: number, icon: string): NodeData {
  return { name, width: side, height: side, sprite: { frame: frameOf(icon) } };
}

/** What is shown over the field: health at the top left, guns at the top right, signs of what is done below. */
import type { NodeData } from '../../../platform/platform';
import { frameOf } from '../../framework/layout/item';
import type { Cue } from '../field/GamePVPBattleShowController';

const top = 470;
const barWidth = 400;

export function display(): NodeData {
  return {
    name: 'BattleUI',
    children: [health(), guns(), { name: 'animation', children: [...signs(), rounds()] }],
  };
}

export function health(): NodeData {
  const track = { x: 40, width: barWidth, height: 32 };
  const bar = (share: number, place: number): NodeData => ({
    ...track,
    name: `hpProgress${place + 1}`,
    x: track.x - (barWidth * (1 - share)) / 2,
    width: barWidth * share,
    active: false,
    sprite: { surface: 'accent' },
  });
  return {
    name: 'hpNode',
    x: -670,
    y: top,
    width: 530,
    height: 90,
    sprite: { surface: 'panel' },
    children: [
      picture('heart', 56, { x: -210, sprite: { frame: frameOf('hearts') } }),
      { ...track, name: 'track', sprite: { surface: 'item' } },
      ...[1, 0.7, 0.4, 0.15].map(bar),
    ],
  };
}

export function guns(): NodeData {
  const carousel = [
    picture('weaponIcon1', 104),
    picture('weaponIcon2', 60, { x: 110, opacity: 150 }),
    picture('weaponIcon3', 60, { x: -110, opacity: 150 }),
  ];
  return {
    name: 'IconNode',
    x: 710,
    y: top - 15,
    width: 450,
    height: 120,
    sprite: { surface: 'panel' },
    children: [{ name: 'weaponPos', x: -55, children: carousel }, picture('magazine', 64, { x: 165 })],
  };
}

/** Each flashes on the side of the hand that has done it. */
function signs(): NodeData[] {
  const left = { x: -330, y: -330 };
  const right = { x: 520, y: -330 };
  const looks: Record<Cue, [icon: string, place: Partial<NodeData>]> = {
    fire: ['gunshot', right],
    armLast: ['previous-button', right],
    armNext: ['next-button', right],
    reload: ['reload-gun-barrel', right],
    changeEnemy: ['crosshair', right],
    grenade: ['grenade', right],
    healing: ['first-aid-kit', right],
    zhiliao: ['health-normal', { y: 90, width: 64, height: 64 }],
    turnBack: ['anticlockwise-rotation', left],
    jumpRight: ['plain-arrow', { ...left, angle: 90 }],
    jumpLeft: ['plain-arrow', { ...left, angle: -90 }],
    pickup: ['grab', left],
  };
  return Object.entries(looks).map(([name, [icon, place]]) =>
    picture(name, 110, {
      ...place,
      opacity: 0,
      sprite: { frame: frameOf(icon) },
      clips: { [name]: { seconds: 0.6, waits: true, opacity: [255, 0], scale: [1, 1.25] } },
    }),
  );
}

function rounds(): NodeData {
  return {
    name: 'bulletBg',
    x: 875,
    y: top - 125,
    width: 120,
    height: 80,
    opacity: 0,
    sprite: { surface: 'panel' },
    clips: { bulletBg: { seconds: 2.5, waits: true, opacity: [255, 0] } },
    children: [{ name: 'bulletNum', label: { size: 52, align: 'center', tone: 'accent' } }],
  };
}

function picture(name: string, side: number, more: Partial<NodeData> = {}): NodeData {
  return { name, width: side, height: side, sprite: {}, ...more };
}

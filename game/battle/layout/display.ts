/** What is shown over the field: health at the top left, guns at the top right, what each hand can do below. */
import type { NodeData } from '../../../platform/platform';
import { frameOf } from '../../framework/layout/item';
import { isPhone } from '../../Manager/core/phone';
import type { Cue } from '../field/GamePVPBattleShowController';
import { type Deed, gunDeeds, legend, supplyDeeds } from './legend';

/**
 * Heights count upwards from the middle of the 1080 high scene. The health panel, 90 high around
 * 470, ends at 515, 25 below the upper edge at 540.
 */
const top = 470;
const barWidth = 400;

export function display(hasTeam: boolean): NodeData {
  return {
    name: 'BattleUI',
    children: [
      health(),
      guns(),
      captions(),
      { name: 'animation', children: [...signs(hasTeam), rounds(), ...warnings()] },
    ],
  };
}

export function health(): NodeData {
  const track = { x: 40, width: barWidth, height: 32 };
  // Positions are centres, so a shorter bar must move left to start where the track does. For 0.7
  // the width is 280 and x is 40 - 60 = -20, which puts the left end at -160, as for the full bar.
  // All four lie on one track and start inactive; their order in the list gives the names, from
  // `hpProgress1` for the full bar to `hpProgress4` for 0.15.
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
  // The big icon sits between two small, paler ones. None has a frame yet, so they stay blank
  // until one is set.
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

/** It stands below the guns, and jumps when there is another gun or a full clip. */
export function rounds(): NodeData {
  // Its right edge, 875 + 60 = 935, is also that of the guns' panel, 710 + 225.
  return {
    name: 'bulletBg',
    x: 875,
    y: top - 122,
    width: 120,
    height: 74,
    sprite: { surface: 'panel' },
    clips: { bulletBg: { seconds: 0.3, waits: true, scale: [1.3, 1] } },
    children: [{ name: 'bulletNum', label: { size: 52, align: 'center', tone: 'accent' } }],
  };
}

/** Beside the rounds, for a moment: why shots do little, and why nothing comes of a press. */
export function warnings(): NodeData[] {
  // All three share one place, ending 10 to the left of the rounds. Each name serves both node and
  // clip; at rest the opacity is 0, and the clip fades from 255 back to it.
  return Object.entries({ weakShot: 2092002, tooHot: 2092003, notReady: 2092007 }).map(([name, tag]) => ({
    name,
    x: 645,
    y: top - 122,
    width: 320,
    height: 74,
    opacity: 0,
    sprite: { surface: 'panel' },
    clips: { [name]: { seconds: 2, waits: true, opacity: [255, 0] } },
    children: [{ name: 'words', width: 296, height: 66, label: { tag, size: 26, tone: 'warning' } }],
  }));
}

function signs(hasTeam: boolean): NodeData[] {
  // A deed may have no sign, and then its line never lights up, or several: either roll lights the
  // same line.
  const own = (name: string, icon: string, keys: string, ...signs: Cue[]): Deed => ({
    icon,
    tag: `legend_${name}`,
    keys,
    signs,
  });
  return [
    ...legend('left', 390, [
      own('walk', 'footsteps', 'W A S D'),
      own('pickup', 'grab', 'Q Q', 'pickup'),
      own('turnBack', 'anticlockwise-rotation', 'Q + ↑ ↓', 'turnBack'),
      own('roll', 'dodging', 'Q + ← →', 'jumpLeft', 'jumpRight'),
      ...(hasTeam && isPhone() ? [own('microphone', 'microphone', 'Q + ↓ ↑')] : []),
    ]),
    ...legend('right', 300, [
      ...gunDeeds,
      own('changeEnemy', 'crosshair', '↓', 'changeEnemy'),
      ...supplyDeeds,
      own('menu', 'hamburger-menu', 'E + ← →'),
    ]),
    picture('zhiliao', 64, {
      y: 90,
      opacity: 0,
      sprite: { frame: frameOf('health-normal') },
      clips: { zhiliao: { seconds: 0.6, waits: true, opacity: [255, 0], scale: [1, 1.25] } },
    }),
  ];
}

/**
 * The words reach 490 to either side and so stay between the legends, whose inner edges are at
 * 565.
 */
function captions(): NodeData {
  return {
    name: 'captions',
    y: -480,
    opacity: 0,
    sprite: { surface: 'panel' },
    components: { Captions: {} },
    children: [{ name: 'words', width: 980, height: 88, label: { size: 32, align: 'center' } }],
  };
}

/**
 * `more` comes last, so a sprite given there replaces the empty one.
 */
function picture(name: string, side: number, more: Partial<NodeData> = {}): NodeData {
  return { name, width: side, height: side, sprite: {}, ...more };
}

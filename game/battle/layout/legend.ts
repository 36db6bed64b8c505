/** What a hand can do in a battle, for those who see: a line for each thing, with what and how. */
import { type NodeData, platform } from '../../../platform/platform';
import { frameOf } from '../../framework/layout/item';

export interface Deed {
  icon: string;
  /** The tag of its name; with "How" behind it, that of its gesture. */
  tag: string;
  /** Beside a keyboard they are shown in place of the gesture. */
  keys: string | { tag: string };
  /** The signs that light its line up when it is done. */
  signs: readonly string[];
}

export const legendWidth = 370;
export const legendX = 750;
const lineHeight = 84;
const headingHeight = 56;
const margin = 14;

/** For what both kinds of battle have, and what only the lanes have. */
export function deed(name: string, icon: string, keys: Deed['keys']): Deed {
  return { icon, tag: `GameGDBattleScene_${name}`, keys, signs: [name] };
}

export const gunDeeds = [
  deed('fire', 'gunshot', { tag: 'GameGDBattleScene_space' }),
  deed('armLast', 'previous-button', '←'),
  deed('armNext', 'next-button', '→'),
  deed('reload', 'reload-gun-barrel', '↑'),
];
export const supplyDeeds = [
  deed('grenade', 'flash-grenade', 'E + ↓ ↑'),
  deed('healing', 'first-aid-kit', 'E + ↑ ↓'),
];

/** It takes no touches: they go through to the hand's zone. */
export function legend(side: 'left' | 'right', top: number, deeds: readonly Deed[]): NodeData[] {
  const x = side === 'left' ? -legendX : legendX;
  const height = headingHeight + deeds.length * lineHeight + margin;
  const sheet: NodeData = {
    name: 'legend',
    x,
    y: top - height / 2,
    width: legendWidth,
    height,
    opacity: 225,
    sprite: { surface: 'panel' },
  };
  const heading: NodeData = {
    name: 'hand',
    x,
    y: top - headingHeight / 2 - 6,
    width: legendWidth - 3 * margin,
    height: 36,
    label: { tag: `legend_${side}`, size: 25, align: 'left', tone: 'accent' },
  };
  const lines = deeds.map((one, place) => line(one, x, top - headingHeight - (place + 0.5) * lineHeight));
  return [sheet, heading, ...lines.flat()];
}

function line({ icon, tag, keys, signs }: Deed, x: number, y: number): NodeData[] {
  const side = 50;
  const words = { x: x + side / 2 + margin / 2, width: legendWidth - side - 4 * margin };
  const keysLabel = typeof keys === 'string' ? { text: keys } : keys;
  const how = platform.lastInput === 'finger' ? { tag: `${tag}How` } : keysLabel;
  const light = (name: string): NodeData => ({
    name,
    x,
    y,
    width: legendWidth - margin,
    height: lineHeight - 6,
    opacity: 0,
    sprite: { surface: 'frame' },
    clips: { [name]: { seconds: 0.6, waits: true, opacity: [255, 0] } },
  });
  return [
    {
      name: 'icon',
      x: x - legendWidth / 2 + 1.5 * margin + side / 2,
      y,
      width: side,
      height: side,
      sprite: { frame: frameOf(icon) },
    },
    { name: 'what', ...words, y: y + 16, height: 38, label: { tag, size: 29, align: 'left' } },
    {
      name: 'how',
      ...words,
      y: y - 19,
      height: 40,
      label: { ...how, size: 23, lineHeight: 25, align: 'left', tone: 'quiet' },
    },
    ...signs.map(light),
  ];
}

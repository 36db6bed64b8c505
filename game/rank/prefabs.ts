/** The rank boards, their menus, and what a place brings. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { list, menu } from '../framework/layout/families';
import { type Box, besidePageButtons } from '../framework/layout/grid';
import { frameOf } from '../framework/layout/item';
import { heard, icons, seen } from '../shop/layout';

type Tag = number | string;

/** A column: the name of its label in a row, its heading, and its share of the width. */
type Column = [name: string, heading: Tag, share: number];

const regional = 2030008;
const allServers = 2030009;

/** The headings of the values; a tier or a title has its emblem before it. */
const headings = {
  arms: ['board_total', 'board_long', 'board_medium', 'board_short', 'board_armour'],
  dungeon: ['board_score'],
  tier: ['board_tier'],
  stars: [1200080, 1200081],
  training: ['board_total', 2030005, 2030006, 2030007],
};

export const prefabs: Record<string, NodeSource> = {
  'ui/equip/EquipRankPanel': () => board(headings.arms, regional),
  'ui/equip/EquipAllServerRankPanel': () => board(headings.arms, allServers),
  'ui/battleTeamRaid/TeamRaidRankPanel': () => board(headings.dungeon, regional),
  'ui/battleTeamRaid/TeamRaidAllServerRankPanel': () => board(headings.dungeon, allServers),
  'ui/battleHegemony/HegemonyRankPanel': () => board(headings.tier, regional, true),
  'ui/battleHegemony/HegemonyAllServerRankPanel': () => board(headings.tier, allServers, true),
  'ui/battleLoneHero/LoneHeroRegionalRankListPanel': () => board(headings.stars, regional, true),
  'ui/battleLoneHero/LoneHeroAllServerRankListPanel': () => board(headings.stars, allServers, true),
  'ui/trainingBase/TrainingRankPanel': trainingBoard,
  'ui/trainingBase/TrainingAllServerRankPanel': trainingBoard,
  'ui/luckyWheel/LuckyWheelRankPanel': () => board([2800020]),
  'ui/battleTower/BattleTowerRankPanel': () => board([2800019], allServers),

  'ui/equip/EquipRankListPanel': () => boardMenu(4),
  'ui/battleTeamRaid/TeamRaidRankListPanel': () => boardMenu(4),
  'ui/battleHegemony/HegemonyRankListPanel': () => boardMenu(4),
  'ui/battleLoneHero/LoneHeroRankListSelectPanel': () => boardMenu(4),
  'ui/trainingBase/TrainingRankListPanel': () => boardMenu(2),

  'ui/equip/EquipRankRewardPanel': () =>
    menu([
      ...range(1, 4).map((week) => ({ name: `week${week}`, plain: true, labels: [], parts: rewardParts })),
      { name: 'demo14', icon: 'check-mark' },
    ]),
};

function boardMenu(items: number): NodeData {
  const pictures = ['position-marker', 'globe', 'backward-time', 'backward-time'];
  return menu(pictures.slice(0, items).map((icon, place) => ({ name: `demo${13 + place}`, icon })));
}

function board(values: Tag[], title?: number, hasEmblem = false): NodeData {
  const isCrowded = values.length > 2;
  const figures = values.map((heading, place): Column => [`value${place + 1}`, heading, isCrowded ? 1 : 1.5]);
  const last = figures.length - 1;
  if (hasEmblem) figures.splice(last, 1, ['emblem', '', 0.8], [figures[last][0], values[last], 2.4]);
  const columns = placed([
    ['rank', 1200078, 1.1],
    ['name', 1200079, 2],
    ...figures,
    ['region', 1200082, 1.8],
  ]);
  const size = isCrowded ? 22 : 26;
  const cells = ({ width, height }: Box): NodeData[] => [
    { name: 'own', x: 4 - width / 2, width: 8, height: height - 20, sprite: { surface: 'accent' } },
    { name: 'badge', x: columns[0].x, width: 56, height: 56, sprite: {} },
    ...columns.flatMap(({ name, x, width }) =>
      name === 'emblem' ? emblem(x) : seen(name, { x, width, height: height - 8 }, { size, align: 'center' }),
    ),
    heard('Label'),
  ];
  const captions = columns.map(({ name, heading, x, width }) =>
    seen(
      name,
      { x, y: 268, width, height: 30 },
      { size: 20, align: 'center', tone: 'quiet', ...(heading && { tag: heading }) },
    ),
  );
  const titles = title
    ? [seen('title', { y: 316, width: besidePageButtons.width - 20 }, { size: 30, tag: title })]
    : [];
  const head: NodeData = { name: 'head', x: besidePageButtons.x, children: [...titles, ...captions] };
  return list({ labels: [], parts: cells }, { slots: 7, outside: [head], above: 96 });
}

/** The columns side by side in a row. */
function placed(columns: Column[]) {
  const { width } = besidePageButtons;
  const unit = (width - 20) / columns.reduce((sum, [, , share]) => sum + share, 0);
  let left = 10 - width / 2;
  return columns.map(([name, heading, share]) => {
    left += share * unit;
    return { name, heading, x: Math.round(left - (share * unit) / 2), width: Math.round(share * unit) - 6 };
  });
}

function emblem(x: number): NodeData[] {
  return [
    { name: 'emblem', x: x - 12, width: 52, height: 52, sprite: {} },
    seen('stars', { x: x + 38, y: -14, width: 44, height: 28 }, { size: 20, tone: 'accent' }),
  ];
}

function trainingBoard(): NodeData {
  const panel = board(headings.training);
  const button = (name: string, x: number, angle: number): NodeData => ({
    ...{ name, x, y: 316, width: 120, height: 48, button: true, sprite: { surface: 'item' } },
    children: [{ name: 'icon', width: 30, height: 30, angle, sprite: { frame: frameOf('plain-arrow') } }],
  });
  panel.children?.push(button('previousPage', 425, -90), button('nextPage', 555, 90));
  return panel;
}

function rewardParts({ width }: Box): NodeData[] {
  return [
    seen(
      'show',
      { x: 60 - width / 2, width: 100, height: 60 },
      { size: 44, align: 'center', tone: 'accent' },
    ),
    seen('title', { x: 320 - width / 2, width: 380, height: 110 }),
    icons('itembg', width / 2 - 250),
    heard('Label7'),
  ];
}

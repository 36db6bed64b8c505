/** Before and after a battle for hegemony; its seasons and tiers. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { range } from '../config/rows';
import { list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import * as item from '../lobby/layout/items';
import { matching, nothing, pointsRows } from '../lobby/layout/panels';
import { card, figures, line, picture, places, sheet, unseen } from '../lobby/layout/parts';

export const prefabs: Record<string, NodeSource> = {
  'ui/battleHegemony/HegemonyMainPanel': () =>
    menu(
      [
        card('rule', (box) => [sheet(box), paragraph(box)]),
        card('demo14', (box) => [sheet(box), paragraph(box)]),
        card('seasonData', (box) => [unseen('Label'), ...standing('tier', box)], false),
        card('reward', (box) => seasonReward(30 - box.width / 2, box), false),
        item.boards,
        item.loadout,
        item.startInHours('demo17'),
      ],
      { rows: ['rule', 'demo14', 'seasonData', 'reward', 'demo15 demo16', 'demo17'] },
    ),
  'ui/battleHegemony/HegemonyMatchingPanel': () => matching('crown'),
  'ui/battleHegemony/HegemonyReJoinPanel': nothing,
  'ui/battleHegemony/HegemonyVictoryPanel': () =>
    menu([item.outcome('crown'), card('demo14', report), item.pointsLog], {
      rows: ['demo13', 'demo14', 'demo14', 'demo15'],
    }),
  'ui/battleHegemony/HegemonyPointsDetailListPanel': () => pointsRows(12, 2, 0),
  'ui/battleHegemony/HegemonyHistoricalDataPanel': () =>
    list({ labels: [], parts: pastSeason }, { first: 'season1', slots: 2, columns: 2 }),
  'ui/battleHegemony/HegemonyRankDetailPanel': () =>
    list(
      {
        labels: [],
        parts: (box) => [...emblem(60 - box.width / 2, 0), ...seasonReward(200 - box.width / 2, box)],
      },
      { first: 'reward1' },
    ),
};

function paragraph({ width, height }: Box): NodeData {
  return line('Label', { width: width - 60, height: height - 16 }, { size: 26 });
}

/** A tier's emblem, and its stars beside it. */
function emblem(x: number, y: number): NodeData[] {
  const count = line('count', { x: 46, width: 56 }, { size: 24 });
  return [
    picture('emblem', 'image/battle/RankPlist#rank1', x, y, 76),
    { ...picture('star', 'round-star', x + 60, y, 26), children: [count] },
  ];
}

/** The player's tier, whose name stands in the line `name`, and his way to the next one. */
function standing(name: string, { width }: Box, y = 0): NodeData[] {
  return [
    ...emblem(60 - width / 2, y),
    line(name, { x: 350 - width / 2, y, width: 300, height: 50 }, { size: 34 }),
    line('merit', { x: width / 2 - 250, y: y + 18, width: 440 }, { size: 24, align: 'right', tone: 'quiet' }),
    { name: 'bar', x: width / 2 - 250, y: y - 20, width: 440, height: 18, progress: { share: 0 } },
  ];
}

function seasonReward(left: number, { width }: Box): NodeData[] {
  return [unseen('Label'), line('caption', { x: left + 230, width: 460 }), ...places(3, width / 2 - 240, -6)];
}

function report(box: Box): NodeData[] {
  const change = line('LabelChange', { y: 135, width: box.width - 60 }, { tone: 'accent' });
  return [sheet(box), change, ...standing('LabelTier', box, 60), ...figures(4, box.width, -85)];
}

/** The season's number, then eleven captions, each with its value. */
function pastSeason({ width, height }: Box): NodeData[] {
  const top = height / 2 - 60;
  return [
    line('Label', { x: -95, y: top, width: 210, height: 50 }, { size: 36, tone: 'accent' }),
    ...emblem(width / 2 - 150, top),
    ...range(0, 10).flatMap((row) => {
      const box = { y: top - 85 - row * 49, width: width - 50 };
      return [
        line(`LabelCaption${row}`, box, { size: 24, tone: 'quiet', tag: 2600006 + row }),
        line(`LabelValue${row}`, box, { size: 24, align: 'right' }),
      ];
    }),
  ];
}

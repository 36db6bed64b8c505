/** The Lone Hero's screens, from the first to victory and defeat. */
import type { LabelData, NodeData, NodeSource } from '../../platform/platform';
import { list, menu, notice } from '../framework/layout/families';
import { type Box, beside } from '../framework/layout/grid';
import { frameOf, type Item, unseen } from '../framework/layout/item';

/**
 * Each key is the path by which a panel is opened, with `ui/` before it: `StageResult.back` goes
 * to `battleLoneHero/LoneHeroMainPanel`. The strings in `rows` refer to the items by `name`, so an
 * item that is renamed must be renamed there too. The values are functions, so a tree is built
 * only when it is asked for.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/battleLoneHero/LoneHeroMainPanel': () =>
    menu(
      [
        { name: 'demo13', plain: true, labels: [], parts: (box) => [prose(box)] },
        { name: 'demo15', icon: 'treasure-map', labels: ['Label1', 'Label2'] },
        { name: 'demo14', icon: 'podium' },
        { name: 'demo16', icon: 'ak47' },
      ],
      { heading: 1100013, rows: ['.', 'demo13', 'demo15', 'demo14 demo16'], outside: [standing()] },
    ),

  'ui/battleLoneHero/LoneHeroChapterlListPanel': () => progressList('imageBG'),
  'ui/battleLoneHero/LoneHeroLevelListPanel': () => progressList('imagesBG'),

  'ui/battleLoneHero/LoneHeroLevelDetailPanel': () =>
    menu(
      [
        { name: 'demo13', plain: true, labels: [], parts: (box) => [prose(box)] },
        { name: 'demo17', plain: true, icon: 'crossed-swords' },
        battle('demo14', 'shibing'),
        battle('demo15', 'zhanshi'),
        { name: 'demo16', labels: ['Label1', 'Label2'] },
        { name: 'demo18', labels: ['Label1', 'Label2'] },
      ],
      {
        title: 'title',
        rows: [
          ...Array(3).fill('demo13'),
          'demo17',
          ...Array(2).fill('demo14 demo14 demo14 demo14 demo16'),
          ...Array(2).fill('demo15 demo15 demo15 demo15 demo18'),
        ],
        outside: [tickets()],
      },
    ),

  'ui/battleLoneHero/LoneHeroStartCGPanel': () => notice({ name: 'battleCG', labels: ['stage', 'Label'] }),
  'ui/battleLoneHero/LoneHeroReJoinPanel': () =>
    notice({ name: 'rejoin', tag: 'LoneHeroReJoinPanel_caption' }),

  'ui/battleLoneHero/LoneHeroBattleVictoryPanel': () =>
    menu(
      [
        { name: 'demo13', plain: true, icon: 'laurels-trophy' },
        { name: 'demo14', plain: true, labels: [], parts: conditions },
        { name: 'demo16', plain: true, labels: [], parts: figures },
        { name: 'demo12', plain: true, labels: [], parts: rewards },
        { name: 'demo15', icon: 'fast-forward-button', labels: [], parts: nextStage },
      ],
      { rows: ['demo13', 'demo14', 'demo14', 'demo16', 'demo12', 'demo12', 'demo15', 'demo15'] },
    ),

  'ui/battleLoneHero/LoneHeroBattleDefeatPanel': () =>
    menu(
      [
        { name: 'demo13', plain: true, icon: 'broken-shield' },
        { name: 'demo16', plain: true, labels: [], parts: figures },
        { name: 'demo14', icon: 'lightning-trio' },
        { name: 'demo15', icon: 'shop' },
        { name: 'demo17', icon: 'ak47' },
        { name: 'demo18', icon: 'biceps' },
      ],
      { rows: ['demo13', 'demo16', 'demo14 demo15', 'demo17 demo18'] },
    ),
};

/**
 * Goes through `frameOf` like the icon names do. The same picture marks a won star, the score and
 * the star of a list row.
 */
const star = 'image/battle/battleLoneHero/stars#won';

function text(name: string, x: number, y: number, width: number, label: LabelData): NodeData {
  // The height follows from the font: size 30 gives 78. A label without a size would get height 0,
  // so callers pass one.
  return { name, x, y, width, height: 2.6 * (label.size ?? 0), label };
}

function picture(name: string, x: number, y: number, side: number, icon: string): NodeData {
  return { name, x, y, width: side, height: side, sprite: { frame: frameOf(icon) } };
}

function prose({ width, height }: Box): NodeData {
  // Leaves 20 free on either side of the box.
  return { name: 'Label', width: width - 40, height, label: { size: 32, lineHeight: 46, align: 'left' } };
}

/** A star that is won covers its empty place. */
function starAt(number: number, x: number, y: number, side: number): NodeData[] {
  // Both have the same position and side, and the place comes first. Only the stars are numbered,
  // so code can hide `star2` by name while its faint place remains.
  return [
    { ...picture('place', x, y, side, 'round-star'), opacity: 70 },
    picture(`star${number}`, x, y, side, star),
  ];
}

/** The player's figures at a glance. */
function standing(): NodeData {
  // `x` is the icon's centre, and the text begins 40 to the right of it whatever its width. For
  // `score` the text's centre is -450 + 40 + 65 = -345, so it runs from -410 to -280 and ends
  // before the next icon, which begins at -254.
  const figure = (name: string, icon: string, x: number, y: number, width: number) => [
    picture('icon', x, y, 48, icon),
    text(name, x + 40 + width / 2, y, width, { size: 30, align: 'left' }),
  ];
  return {
    name: 'title',
    x: beside.x,
    y: 210,
    width: beside.width,
    height: 148,
    sprite: { surface: 'panel' },
    children: [
      ...figure('level', 'rank-3', -450, 34, 860),
      ...figure('score', star, -450, -34, 130),
      ...figure('firePower', 'bullet-impacts', -230, -34, 200),
      ...figure('strength', 'biceps', 100, -34, 60),
      ...figure('agility', 'sprint', 240, -34, 60),
      ...figure('focus', 'meditation', 380, -34, 60),
    ],
  };
}

/**
 * Chapters and stages differ only in the name of the picture's node, which has to equal
 * `pictureNode` in the matching `ProgressList`. The other names are the ones `showProgress` fills
 * or looks for: `Label1` to `Label3`, `string`, `star` and `lock`.
 */
function progressList(pictureNode: string): NodeData {
  // Star and lock may overlap at the right edge, because `showProgress` reveals one and hides the
  // other.
  const parts = ({ width }: Box): NodeData[] => [
    text('Label1', -20, 30, 620, { size: 34, align: 'left' }),
    // Only one of these two has words.
    ...['Label3', 'Label2'].map((name) =>
      text(name, -20, -34, 620, { size: 26, align: 'left', tone: 'quiet' }),
    ),
    picture('star', width / 2 - 80, 24, 56, star),
    text('string', width / 2 - 80, -38, 140, { size: 28, align: 'center' }),
    picture('lock', width / 2 - 80, 0, 56, 'padlock'),
  ];
  // A first picture only; `showProgress` paints each row's own over it.
  const icon = { [pictureNode]: 'image/battle/battleLoneHero/bg#Campaign10001' };
  return list({ icon, labels: [], parts }, { heading: 1100013, first: 'demo13', slots: 4 });
}

/** What every clear brings, and beside it what only the first one does. */
function battle(name: string, row: string): Item {
  // With a width of 210, the headings at 74 and 314 begin at -31 and 209, which is 31 left of the
  // centre of the first item below each.
  const header: LabelData = { size: 20, align: 'left', tone: 'quiet' };
  // `place` counts from 0, the names from 1. The extra 24 splits the six into two groups of three:
  // `item1` to `item3` at 0, 72 and 144, `item4` to `item6` at 240, 312 and 384.
  const slot = (place: number) => ({
    name: `item${place + 1}`,
    x: place * 72 + (place < 3 ? 0 : 24),
    y: -18,
  });
  // The three stars come to stand at -360, -312 and -264, with 8 between them. `row` names the
  // node around the six items, since the items themselves have the same names in both battles.
  const parts = (): NodeData[] => [
    text('Label1', -255, 26, 250, { size: 26, align: 'left' }),
    unseen('Label2'),
    ...[1, 2, 3].flatMap((number) => starAt(number, number * 48 - 408, -38, 40)),
    {
      name: row,
      x: -40,
      children: [
        text('always', 74, 42, 210, header),
        text('first', 314, 42, 210, header),
        ...[0, 1, 2, 3, 4, 5].map(slot),
      ],
    },
  ];
  return { name, labels: [], parts };
}

function tickets(): NodeData {
  const count = text('count', 84, 0, 90, { size: 30, align: 'left' });
  return { name: 'rule', x: 590, y: 312, children: [{ name: 'ticket' }, count] };
}

/** Three stars side by side, each above what it is for. */
function conditions({ width }: Box): NodeData[] {
  return [1, 2, 3].flatMap((number) => {
    // Centres of three equal columns: in a box 900 wide they are -300, 0 and 300.
    const x = ((number - 2) * width) / 3;
    return [
      ...starAt(number, x, 40, 72),
      text(`Label${number}`, x, -38, width / 3 - 30, { size: 24, align: 'center' }),
      unseen(`stateLabel${number}`),
    ];
  });
}

function figures({ width }: Box): NodeData[] {
  const label: LabelData = { size: 24, align: 'center', tone: 'quiet' };
  // The same three columns as in `conditions`, but the texts fill them without a gap.
  return [1, 2, 3].map((number) => text(`Label${number}`, ((number - 2) * width) / 3, 0, width / 3, label));
}

function rewards({ width, height }: Box): NodeData[] {
  // The header begins 30 inside the left edge of any box, while the items have fixed places, -170,
  // -60, 50, 160 and 270, that don't follow the width.
  const row = (name: string, y: number): NodeData => ({
    name,
    y,
    children: [
      text('header', 150 - width / 2, 0, 240, { size: 28, align: 'left' }),
      ...[1, 2, 3, 4, 5].map((place) => ({ name: `item${place}`, x: place * 110 - 280 })),
    ],
  });
  // A quarter of the height up and down is the middle of each half: 100 and -100 in a box 400
  // high.
  return [unseen('Label'), row('string1', height / 4), row('string2', -height / 4)];
}

function nextStage({ width }: Box): NodeData[] {
  // Both texts leave 120 free on the left and 20 on the right. The second replaces the height from
  // `text`, 59.8 at size 23, by 96; `height` must stay behind the spread for that.
  return [
    text('Label1', 50, 44, width - 140, { size: 32, align: 'left' }),
    { ...text('Label2', 50, -24, width - 140, { size: 23, align: 'left', tone: 'quiet' }), height: 96 },
  ];
}

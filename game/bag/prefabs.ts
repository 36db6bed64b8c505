/** The base; and the bag: what is in it, what each thing is for, and how many packages to open. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import { type Box, beside } from '../framework/layout/grid';

/** Where a panel puts the icon of a thing, at the top of an item. */
const icon = {
  above: 120,
  parts: ({ height }: Box): NodeData[] => [{ name: 'itemIcon', y: height / 2 - 70 }],
};
const chosen: NodeData = { name: 'Label', label: { size: 72, align: 'center', tone: 'accent' } };
const lines = ['Label1', 'Label2', 'Label3'];

export const prefabs: Record<string, NodeSource> = {
  'ui/bag/GameBattleMenuPanel': () =>
    menu(
      [
        { name: 'equip', icon: 'winchester-rifle' },
        { name: 'bag', icon: 'knapsack' },
        { name: 'task', icon: 'checklist' },
        { name: 'factory', icon: 'factory' },
        { name: 'trainers', icon: 'weight-lifting-up' },
        { name: 'collection', icon: 'medal' },
      ],
      { rows: ['equip', 'bag task collection', 'trainers factory'] },
    ),

  'ui/bag/GameBagItemListPanel': () => list(icon, { slots: 8, columns: 4 }),

  'ui/bag/GameBagSelectItemPanel': () =>
    menu(
      [
        { name: 'ItemMessage', labels: lines, plain: true, ...icon },
        { name: 'choice1', ...icon },
        { name: 'choice2', ...icon },
        { name: 'choice3', ...icon },
      ],
      { rows: ['ItemMessage', 'choice1 choice2 choice3'] },
    ),

  'ui/bag/GameBagSelectSellAndOpenPanel': () =>
    menu(
      [
        { name: 'itemMessage', labels: lines, plain: true, ...icon },
        { name: 'sure', icon: 'open-chest' },
        { name: 'increase1' },
        { name: 'increase10' },
        { name: 'reduce1' },
        { name: 'reduce10' },
      ],
      {
        rows: [
          'itemMessage itemMessage itemMessage',
          'itemMessage itemMessage itemMessage',
          'sure sure sure',
          'reduce1 . increase1',
          'reduce10 . increase10',
        ],
        outside: [{ name: 'chosen', x: beside.x, y: -207, children: [chosen] }],
      },
    ),

  'ui/bag/GameBagMainPanel': () =>
    menu([
      { name: 'itemcommen', icon: 'knapsack', tag: 'GameBagMainPanel_itemcommen' },
      { name: 'itempackage', icon: 'cargo-crate', tag: 'GameBagMainPanel_itempackage' },
      { name: 'itemtime', icon: 'open-chest', tag: 'GameBagMainPanel_itemtime' },
      { name: 'itempiece', icon: 'jigsaw-piece', tag: 'GameBagMainPanel_itempiece' },
      { name: 'throwing', icon: 'grenade', tag: 'GameBagMainPanel_throwing' },
      { name: 'auxiliary', icon: 'first-aid-kit', tag: 'GameBagMainPanel_auxiliary' },
    ]),
};

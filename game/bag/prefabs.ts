/** The base; and the bag: what is in it, what each thing is for, and how many packages to open. */
import type { LabelData, NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import { type Box, beside } from '../framework/layout/grid';
import { arranged, place, words } from '../framework/layout/parts';

/** The panel puts the icon of a thing at the top of an item. */
const icon = arranged(['itemIcon', 'Label'], { itemIcon: place, Label: words(26, { align: 'center' }) });
/**
 * Spread into the entry that describes an item in both package panels. The function about is
 * declared further down, which works because function declarations are hoisted.
 */
const thing = { plain: true, labels: [], parts: about };

/**
 * Each key is 'ui/' followed by the path that panels pass to go. The node names must match, letter
 * for letter, those that a panel shows, finds and lists in its actions: one panel writes
 * ItemMessage, the other itemMessage. The values are functions, so a layout is built only when it
 * is asked for.
 */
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
      { heading: 1100011, rows: ['equip', 'bag task collection', 'trainers factory'] },
    ),

  'ui/bag/GameBagItemListPanel': () => list(icon, { heading: 1100020, slots: 8, columns: 4 }),

  'ui/bag/GameBagSelectItemPanel': () =>
    menu(
      [
        { name: 'ItemMessage', ...thing },
        { name: 'choice1', ...icon },
        { name: 'choice2', ...icon },
        { name: 'choice3', ...icon },
      ],
      { rows: ['ItemMessage', 'choice1 choice2 choice3'] },
    ),

  'ui/bag/GameBagSelectSellAndOpenPanel': () =>
    menu(
      [
        { name: 'itemMessage', ...thing },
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
    menu(
      [
        { name: 'itemcommen', icon: 'knapsack', tag: 'GameBagMainPanel_itemcommen' },
        { name: 'itempackage', icon: 'cargo-crate', tag: 'GameBagMainPanel_itempackage' },
        { name: 'itemtime', icon: 'open-chest', tag: 'GameBagMainPanel_itemtime' },
        { name: 'itempiece', icon: 'jigsaw-piece', tag: 'GameBagMainPanel_itempiece' },
        { name: 'throwing', icon: 'grenade', tag: 'GameBagMainPanel_throwing' },
        { name: 'auxiliary', icon: 'first-aid-kit', tag: 'GameBagMainPanel_auxiliary' },
      ],
      { heading: 1100020 },
    ),
};

/**
 * Holds the large number that the panel writes under 'chosen'. It may stand below the table that
 * uses it, because it is read only when that layout's function runs, after the module has loaded.
 */
const chosen: NodeData = { name: 'Label', label: { size: 72, align: 'center', tone: 'accent' } };

/** Below the icon stand the thing's name, what it is for, and one line more. */
function about({ width, height }: Box): NodeData[] {
  // Turns a distance from the top edge into a y measured from the middle of the box, upwards. In a
  // box 300 high, Label1 begins 115 below the top and is 44 high, so its centre lies at 150 - 115
  // - 22 = 13. The label comes last in the spread, so it could override the centring.
  const line = (name: string, below: number, high: number, label: LabelData): NodeData => ({
    name,
    y: height / 2 - below - high / 2,
    width: width - 20,
    height: high,
    label: { align: 'center', ...label },
  });
  // The lines follow each other without a gap: 115 + 44 = 159, 159 + 68 = 227, and the last ends
  // at 227 + 34 = 261. A change to one height must move all the lines below it, and a box lower
  // than 261 would let the last one stick out.
  return [
    { name: 'itemIcon', y: height / 2 - 65 },
    line('Label1', 115, 44, { size: 34 }),
    line('Label2', 159, 68, { size: 26, tone: 'quiet' }),
    line('Label3', 227, 34, { size: 26, tone: 'quiet' }),
  ];
}

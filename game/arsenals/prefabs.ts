/** The arsenal: its materials, the supplies, and the recipes. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import { arranged, aside, heard, type Part, picture, place, words } from '../framework/layout/parts';

/**
 * One object serves all eight places. ArsenalsDetailPanel finds the icon and the label by these
 * names when it fills a place.
 */
const material: Part = {
  children: [
    { name: 'item_zhiliudianji', x: -66 },
    { name: 'Label1', x: 52, width: 130, height: 80, ...aside() },
  ],
};
/**
 * Gives item1 to item8, which are laid out below in two rows of four. The count must match
 * materialPlaces in ArsenalsDetailPanel.
 */
const materials = [1, 2, 3, 4, 5, 6, 7, 8].map((number) => `item${number}`);

/**
 * The names of the items are the keys by which the panels set texts and bind actions, so they
 * can't be changed here alone. In the detail panel, Label3 stands in none of the arranged rows and
 * so has a size of its own; it carries the progress while an order runs, when the material places
 * are hidden.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/arsenals/ArsenalsMainPanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'wooden-crate' },
        { name: 'demo14', icon: 'grenade' },
        { name: 'demo15', icon: 'first-aid-kit' },
        { name: 'demo16', icon: 'factory' },
      ],
      { heading: 2020001 },
    ),

  'ui/arsenals/ArsenalsBagPanel': () =>
    list(
      arranged(['icon', 'icon', 'name'], { icon: place, name: words(20, { align: 'center' }), Label: heard }),
      { heading: 2020003, first: 'demo13', slots: 18, columns: 6 },
    ),

  'ui/arsenals/ArsenalsListPanel': supplies,
  'ui/arsenals/ArsenalsMakeListPanel': supplies,

  'ui/arsenals/ArsenalsDetailPanel': () =>
    menu(
      [
        {
          name: 'demo13',
          plain: true,
          ...arranged(['arms Label Label Label Label Label Label'], { arms: picture(100), Label: words(38) }),
        },
        {
          name: 'demo14',
          plain: true,
          ...arranged(['Label1', materials.slice(0, 4).join(' '), materials.slice(4).join(' ')], {
            Label1: words(30),
            Label3: {
              ...words(36, { align: 'center', tone: 'accent' }),
              active: true,
              width: 940,
              height: 120,
            },
            Label5: heard,
            ...Object.fromEntries(materials.map((name) => [name, material])),
          }),
        },
        { name: 'demo15', icon: 'anvil' },
        { name: 'demo16', icon: 'factory' },
      ],
      { rows: ['demo13', 'demo14', 'demo14', 'demo14', 'demo15 demo16'] },
    ),
};

/**
 * Used by the player's supplies and by the list of recipes, since both fill their cards through
 * showProduct. That function looks for "icon" and answers texts for Label and Label1, so the card
 * must keep these three names. As a function declaration it can be used in the table above.
 */
function supplies(): NodeData {
  const centred = { align: 'center' } as const;
  const card = arranged(['icon', 'Label', 'Label1'], {
    icon: place,
    Label: words(28, centred),
    Label1: aside(24, centred),
  });
  return list(card, { heading: 2020001, slots: 3, columns: 3 });
}

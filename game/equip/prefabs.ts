/** The loadout, the arms of a slot, one arm with its parts, and their next levels. */
import type { NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import type { Item } from '../framework/layout/item';
import { levelUp } from '../framework/layout/levelUp';
import { arranged, aside, heard, picture, place, wide, words } from '../framework/layout/parts';

/**
 * The names are taken by position, so the order of the list matters: `z3` becomes
 * `image/itemIcon/armsPlist#arms_z3` and is the long one.
 */
const [long, medium, short, armour] = ['z3', 'y3', 'x3', 'xunlian'].map(
  (arm) => `image/itemIcon/armsPlist#arms_${arm}`,
);

const figure = words(28, { align: 'center' });
/**
 * Two rows of six columns: the caption takes two and stands above the total in `string1`, and each
 * picture stands above its own number, from `long` over `string2` to `armour` over `string5`.
 * `Label` has no cell in the rows. It carries the spoken words, since `spokenText` reads only
 * children with "Label" in their names.
 */
const firePower = arranged(
  ['caption caption long medium short armour', 'string1 string1 string2 string3 string4 string5'],
  {
    Label: heard,
    caption: aside(28, { align: 'center', tag: 2070002 }),
    string1: words(52, { align: 'center', tone: 'accent' }),
    long: picture(56, long),
    medium: picture(56, medium),
    short: picture(56, short),
    armour: picture(56, armour),
    string2: figure,
    string3: figure,
    string4: figure,
    string5: figure,
  },
);

/**
 * The picture takes three of the four rows and the name the last. `y` comes after the spread of
 * `place`, so that it wins.
 */
const worn = (name: string): Item => ({
  name,
  ...arranged(['icon', 'icon', 'icon', 'Label'], {
    icon: { ...place, y: 20 },
    Label: words(30, { align: 'center' }),
  }),
});

/**
 * The columns must add up to six in every row: 1 + 3 + 2 at the top, 1 + 5 in the two below. The
 * picture keeps the first column through all three rows.
 */
const part = (name: string): Item => ({
  name,
  ...arranged(
    [`icon ${wide('Label1', 3)} Label4 Label4`, `icon ${wide('Label2', 5)}`, `icon ${wide('Label3', 5)}`],
    {
      icon: place,
      Label1: words(),
      Label4: words(24, { align: 'right' }),
      Label2: aside(),
      Label3: aside(),
    },
  ),
});

/**
 * The names in `rows` must match those of the items, and a name that is repeated gets more room.
 * In the detail panel `flatMap` doubles each row of parts: 3 rows for the weapon and 3 × 2 for the
 * parts make 9, and the dot leaves the cell beside `component5` empty. Both upgrade panels share
 * one layout, but only that of the arm gets the extra `equip` item.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/equip/EquipMainPanel': () =>
    menu(
      [
        { name: 'information', plain: true, ...firePower },
        { name: 'rank', icon: 'podium' },
        { name: 'farrangeweapons', icon: long },
        { name: 'mediumrangeweapons', icon: medium },
        { name: 'shortrangeweapons', icon: short },
        { name: 'combatuniforms', icon: armour },
        { name: 'relation', icon: 'linked-rings' },
      ],
      {
        heading: 1100018,
        rows: [
          'information information information rank',
          'farrangeweapons mediumrangeweapons',
          'shortrangeweapons combatuniforms',
          'relation',
        ],
      },
    ),

  'ui/equip/EquipTallyPanel': () =>
    menu(['weapon1', 'weapon2', 'weapon3', 'arms', 'grenade', 'healing'].map(worn), {
      heading: 1100018,
      rows: ['weapon1 weapon2 weapon3', 'arms grenade healing'],
    }),

  'ui/equip/EquipListPanel': () =>
    list(
      arranged(['icon', 'icon', 'Label', 'Label', 'Label1', 'Label1', 'Label1'], {
        icon: place,
        Label: words(26, { align: 'center' }),
        Label1: aside(24, { lineHeight: 36 }),
      }),
      { heading: 1100018, slots: 3, columns: 3 },
    ),

  'ui/equip/EquipDetailPanel': () =>
    menu(
      [
        {
          name: 'weapon',
          ...arranged(['icon icon Label1 Label1 Label2 Label2 Label2'], {
            icon: place,
            Label1: words(38),
            Label2: aside(24),
          }),
        },
        ...['component1', 'component2', 'component3', 'component4', 'component5'].map(part),
      ],
      {
        heading: 1100018,
        rows: [
          ...Array(3).fill('weapon'),
          ...['component1 component2', 'component3 component4', 'component5 .'].flatMap((row) => [row, row]),
        ],
      },
    ),

  'ui/equip/EquipUpgradePanel': () => levelUp(2100021, { name: 'equip', icon: 'check-mark', tag: 2100022 }),
  'ui/equip/EquipUpgradeComponentPanel': () => levelUp(2100021),
};

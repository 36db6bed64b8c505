/** Relations: their kinds, the sets of one kind, one set, and its levels. */
import type { NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import { arranged, aside, heard, place, wide, words } from '../framework/layout/parts';

/** Four of them fill a row's height, with no gap between them. */
const armLine = { ...aside(22), height: 30 };

/** It stands beneath the icon. */
const level = { ...words(22, { align: 'center' }), height: 30 };

/**
 * The keys are the paths that the panels pass to go(), with "ui/" in front. The names inside must
 * match what the panels fill in or find, such as Label1, icon or demo13/icon, and equip and
 * levelup must match the actions of RelationdetailPanel. Each string is one line of a grid, and a
 * repeated name spans several cells, so the lines of one grid need equally many cells: 7 in
 * RelationMainPanel, 3 on the left and 4 for show4 and show5. Labels marked as heard have no cell
 * in the grid.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/Relation/RelationMainPanel': () =>
    list(
      arranged(
        ['icon show1 show1', 'icon show1 show1', 'icon show3 show3', 'show2 show3 show3'].map(
          (left) => `${left} show4 show4 show5 show5`,
        ),
        {
          icon: place,
          Label1: heard,
          Label2: heard,
          Label3: heard,
          show1: words(26),
          show2: level,
          show3: words(26, { tone: 'accent' }),
          show4: aside(),
          show5: aside(),
        },
      ),
      { heading: 2300001, slots: 4 },
    ),

  'ui/Relation/RelationsuitPanel': () =>
    list(
      arranged(
        [
          ['icon', 'Label1', 'Label3'],
          ['icon', 'Label7', 'Label4'],
          ['icon', 'Label2', 'Label5'],
          ['show5', 'Label2', 'Label6'],
        ].map(([edge, left, right]) => `${edge} ${wide(left, 4)} ${wide(right, 4)}`),
        {
          icon: place,
          Label1: { ...words(24), height: 32 },
          Label2: aside(20),
          Label3: armLine,
          Label4: armLine,
          Label5: armLine,
          Label6: armLine,
          Label7: { ...words(20, { tone: 'accent' }), height: 28 },
          show5: level,
        },
      ),
    ),

  'ui/Relation/RelationdetailPanel': () =>
    menu(
      [
        {
          name: 'demo13',
          plain: true,
          ...arranged(
            [
              'icon Label1 Label1 Label1 Label1',
              'icon Label2 Label2 Label3 Label3',
              'icon Label4 Label4 Label5 Label5',
            ],
            {
              icon: place,
              Label1: words(38),
              Label2: aside(26),
              Label3: aside(26),
              Label4: aside(26),
              Label5: aside(26),
            },
          ),
        },
        { name: 'demo14', icon: 'star-formation', plain: true, labels: ['Label1', 'Label3'] },
        { name: 'demo15', icon: 'layered-armor', plain: true, labels: ['Label1', 'Label2'] },
        { name: 'equip', icon: 'check-mark' },
        { name: 'levelup', icon: 'upgrade' },
      ],
      { rows: ['demo13', 'demo13', 'demo14', 'demo15', 'equip levelup'] },
    ),

  'ui/Relation/RelationLvPanel': () =>
    list(
      arranged(
        [
          'images1 Label1 Label1 Label1 Label1 Label6 Label6 Label6',
          'images1 Label2 Label2 Label2 Label2 Label2 Label2 Label2',
          'show1 Label4 Label4 Label4 Label4 Label4 Label4 Label4',
        ],
        {
          images1: place,
          Label1: words(),
          Label2: aside(),
          Label4: aside(),
          Label5: heard,
          show1: level,
          Label6: words(24, { align: 'right', tone: 'accent' }),
        },
      ),
    ),
};

/** The training base: the two lists, one training, and one track. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { TrainingAdvancedcfg } from '../config/TrainingAdvancedcfg';
import { Trainingcfg } from '../config/Trainingcfg';
import { list, menu } from '../framework/layout/families';
import { type Item, unseen } from '../framework/layout/item';
import { levelUp } from '../framework/layout/levelUp';
import { arranged, aside, heard, type Part, picture, words } from '../framework/layout/parts';
import { trainingPicture } from './trainingsPanel';

/**
 * Builds the node trees of the training base's panels, each one when its function is called. Node
 * names are the tie to the panels, which find, write, paint and reveal by paths laid down here,
 * such as demo15/offer/show1, so a node renamed here must be renamed there too. The items of both
 * lists are shaped by row from a config table, and figures serves the summary row as well as the
 * offer.
 */
const centred = { align: 'center' } as const;

export const prefabs: Record<string, NodeSource> = {
  'ui/trainingBase/TrainingListPanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'weight-lifting-up' },
        { name: 'demo14', icon: 'upgrade' },
        { name: 'rank', icon: 'podium', tag: 2070005 },
      ],
      { heading: 1100021 },
    ),

  'ui/trainingBase/TrainingBaseMainPanel': () =>
    list(row(Object.values(Trainingcfg)), {
      heading: 2030075,
      names: ['demo13', 'demo15', 'demo16', 'demo17', 'demo18'],
    }),

  'ui/trainingBase/TrainingBaseMain1Panel': () =>
    list(row(Object.values(TrainingAdvancedcfg)), { heading: 2030076, first: 'demo13' }),

  'ui/trainingBase/TrainingBaseLvPanel': () => levelUp(2800007),

  'ui/trainingBase/TrainingPanel': () =>
    menu([
      {
        name: 'demo13',
        plain: true,
        ...arranged(
          ['tineng name name show1 show1 show2', 'tineng . . . . .', 'tineng show3 show3 show3 show3 show3'],
          {
            tineng: picture(120),
            name: words(34),
            show1: words(28),
            show2: words(28, { align: 'right' }),
            track: bar('item'),
            jingyantiaojindu: bar('accent'),
            show3: aside(24),
            Label1: heard,
          },
        ),
      },
      {
        name: 'demo14',
        plain: true,
        ...arranged(['Label1 Label3', 'Label2 Label4', 'Label2 Label4'], {
          Label1: aside(26, { tag: 2030035 }),
          Label2: words(),
          Label3: aside(26, { tag: 2030036 }),
          Label4: words(26, { tone: 'accent' }),
        }),
      },
      {
        name: 'demo15',
        plain: true,
        ...arranged([], {
          offer: group(
            figures(980, {
              show1: 'image/icons#upgrade',
              show2: 'image/icons#hourglass',
              price: 'image/itemIcon/numericvaluePlist#numb4',
            }),
          ),
          countdown: group([
            { name: 'show3', y: 44, ...aside(26, { ...centred, tag: 2030039 }) },
            { name: 'show4', y: -20, ...words(64, { ...centred, tone: 'accent' }) },
          ]),
          Label: heard,
        }),
      },
      {
        name: 'demo16',
        icon: { kaishi: trainingPicture('kaishi'), jiasu: trainingPicture('jiasu') },
        // TrainingPanel writes the price twice: into price for the eye, and into Label2, which is
        // not seen.
        parts: () => [
          { name: 'price', x: 280, width: 400, height: 60, ...words(30, { align: 'right', tone: 'accent' }) },
          unseen('Label2'),
        ],
      },
    ]),
};

/** A training with its picture and name, or the levels of all of them. */
function row(kinds: { icon: string }[]): Omit<Item, 'name'> {
  const pictures = kinds.map(({ icon }) => icon);
  // Names run from show1 in table order, and showRow writes the levels to the same names, so
  // levels() must keep the order of the table.
  const levels = Object.fromEntries(
    pictures.map((name, place) => [`show${place + 1}`, trainingPicture(name)]),
  );
  // Only a first picture: showRow paints the right one for each training, and none for the
  // summary.
  return {
    icon: trainingPicture(pictures[0]),
    // Each row carries the display, since the same item may hold a training or the summary;
    // showRow reveals it for the summary and hides it otherwise.
    parts: ({ width }) => [unseen('Label1'), { name: 'display', children: figures(width - 20, levels) }],
  };
}

/** Labels side by side, each below its picture. */
function figures(across: number, pictures: Record<string, string>): NodeData[] {
  return Object.entries(pictures).flatMap(([name, icon], place, all) => {
    const width = across / all.length;
    // The middle is 0: with 800 across and four pictures, each gets 200, and the centres lie at
    // -300, -100, 100 and 300.
    const x = (place + 0.5) * width - across / 2;
    return [
      { name: 'picture', x, y: 22, ...picture(60, icon) },
      { name, x, y: -34, width: width - 14, height: 40, ...words(all.length > 3 ? 22 : 28, centred) },
    ];
  });
}

/**
 * The track and the accent bar share this place and size, so a partly filled jingyantiaojindu can
 * be read against the full length.
 */
function bar(surface: 'item' | 'accent'): Part {
  return { active: true, x: 83, width: 816, height: 20, sprite: { surface } };
}

/**
 * Gathers nodes under one name, so that a single reveal switches them together.
 */
function group(children: NodeData[]): Part {
  return { children };
}

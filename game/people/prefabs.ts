/** The player's settings. */
import type { LabelData, NodeData, NodeSource } from '../../platform/platform';
import { list, menu, question } from '../framework/layout/families';
import { type Box, beside } from '../framework/layout/grid';
import { type Item, unseen } from '../framework/layout/item';
import { chosenMark } from '../framework/layout/parts';

/**
 * Builds the node trees of the settings' panels, each under its path and only when its function is
 * called. Most are menus of named items, some are lists whose rows are filled later, and one is a
 * question. The names tie a tree to its panel class: actions, shown texts and written labels find
 * their item by them, so a name changed here must change there too. Items that need more than an
 * icon and a text hand in a function for their parts, which gets the item's box and returns nodes
 * measured to fit it.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/people/PeopleMainPanel': () =>
    menu(
      [
        { name: 'demo12', icon: 'person' },
        { name: 'demo13', icon: 'globe' },
        { name: 'demo14', icon: 'id-card' },
        { name: 'demo15', icon: 'house-keys' },
        { name: 'demo16', icon: 'sound-on' },
        { name: 'demo17', icon: 'settings-knobs' },
      ],
      { heading: 'MainTopMenu_settings' },
    ),

  'ui/people/PeopleGenderPanel': () =>
    menu(
      [
        { name: 'demo14', icon: 'male', parts: chosenMark },
        { name: 'demo15', icon: 'female', parts: chosenMark },
      ],
      { title: 'title' },
    ),

  'ui/people/PeopleRegionalPanel': () => list({}, { slots: 21, columns: 3, title: 'title' }),

  'ui/people/PeopleNamePanel': () =>
    menu(
      [
        { name: 'name', labels: [], plain: true, parts: presentName },
        { name: 'random', icon: 'rolling-dices' },
        { name: 'sure', icon: 'check-mark' },
      ],
      { heading: 1300003, rows: ['name', 'name', 'random sure', '.'] },
    ),

  'ui/people/PeopleAccountPanel': () =>
    menu(
      [
        { name: 'demo14', icon: 'exit-door' },
        { name: 'demo15', icon: 'trash-can' },
        { name: 'demo16', icon: 'scroll-unfurled' },
        { name: 'demo17', icon: 'cloud-upload' },
      ],
      { heading: 1300004 },
    ),

  'ui/people/PeopleAudioPanel': () =>
    menu(
      [
        { name: 'demo14', icon: 'speedometer' },
        { name: 'demo15', icon: 'talk' },
        { name: 'demo16', icon: 'musical-notes' },
        { name: 'demo17', icon: 'sound-on' },
        { name: 'demo18', icon: 'night-sleep' },
      ],
      { heading: 1300005 },
    ),

  'ui/people/PeopleAudioSettingsPanel': () =>
    menu(
      [
        { name: 'demo13', labels: [], plain: true, parts: value },
        { name: 'demo2', tag: 'PeopleAudioSettingsPanel_up1' },
        { name: 'demo3', tag: 'PeopleAudioSettingsPanel_up10' },
        { name: 'demo4', tag: 'PeopleAudioSettingsPanel_down1' },
        { name: 'demo5', tag: 'PeopleAudioSettingsPanel_down10' },
      ],
      { rows: ['demo13', 'demo13', 'demo2 demo3', 'demo4 demo5'], title: 'title' },
    ),

  'ui/people/PeopleOtherPanel': () => menu([switched('demo13'), switched('demo14')], { heading: 1300066 }),

  'ui/people/PeopleAgreementPanel': () =>
    menu(
      [
        { name: 'demo14', icon: 'scroll-unfurled' },
        { name: 'demo15', icon: 'padlock' },
      ],
      { heading: 1300017 },
    ),

  'ui/people/PeopleTextPanel': () =>
    list({ labels: [], plain: true, parts: page }, { slots: 1, heading: 1300017 }),

  'ui/people/PeopleChangeTouchPanel': () =>
    menu([{ name: 'demo14', icon: { open: 'human-ear', close: 'semi-closed-eye' } }], {
      title: 'title',
      rows: ['. . .', '. demo14 .', '. demo14 .', '. . .'],
      outside: [{ name: 'mode', x: beside.x, y: -240, label: { size: 34 } }],
    }),

  'ui/people/ChangeTouchConfirmPanel': () => question('itemdetails', ['confirm', 'jujue']),

  'ui/people/PeopleSkinPanel': () =>
    menu([{ name: 'demo13', icon: 'kevlar-vest', tag: 'PeopleSkinPanel_uniform' }]),
  'ui/people/PeopleSkinOperationPanel': () => menu([{ name: 'demo13', icon: 'check-mark', tag: 1300035 }]),
};

/** What the next name costs, and the name itself. */
function presentName({ width }: Box): NodeData[] {
  // Takes the width from the surrounding box, so a long name has the item's full breadth.
  const line = (name: string, y: number, label: LabelData): NodeData => ({
    name,
    y,
    width,
    height: 60,
    label,
  });
  // The lines stand 80 and 70 apart and are 60 high, which leaves gaps of 20 and 10 between them.
  // PeopleNamePanel writes to all three names at first, and to Label3 alone when a new name is
  // drawn.
  return [
    line('Label1', 100, { size: 28, tone: 'quiet' }),
    line('Label2', 20, { size: 28, tone: 'quiet' }),
    line('Label3', -50, { size: 52, tone: 'accent' }),
  ];
}

/** One line for the ear; the eye has the number. */
function value(): NodeData[] {
  // PeopleAudioSettingsPanel fills all three together after each step: Label with the whole
  // phrase, number with the bare value, and unit with the phrase without its number.
  return [
    unseen('Label'),
    { name: 'number', y: 20, label: { size: 96, tone: 'accent' } },
    { name: 'unit', y: -70, label: { size: 28, tone: 'quiet' } },
  ];
}

/** The voice reads a page's own lines; the eye gets the same words in larger letters. */
function page({ width, height }: Box): NodeData[] {
  // The words are 50 narrower and 30 lower than the sheet, which keeps them off its edges: a sheet
  // of 900 by 600 leaves them 850 by 570. PeopleTextPanel hands both texts over under the names
  // words and Label.
  return [
    { name: 'sheet', width, height, sprite: { surface: 'panel' } },
    {
      name: 'words',
      width: width - 50,
      height: height - 30,
      label: { size: 30, lineHeight: 38, align: 'left' },
    },
    unseen('Label'),
  ];
}

/** Sighted players press the switch itself, or anything beside it. */
function switched(name: string): Item {
  // The place is reckoned from the item's middle towards its right side: in an item 600 wide the
  // switch sits at 210 and reaches from 160 to 260, 40 short of the edge. PeopleOtherPanel looks
  // it up by the name toggle, below the item's own.
  const toggle = ({ width }: Box): NodeData[] => [
    { name: 'toggle', x: width / 2 - 90, width: 100, height: 50, toggle: {} },
  ];
  // Label takes what is switched, and Label1 whether it is on or off; showStates writes both.
  return { name, labels: ['Label', 'Label1'], parts: toggle };
}

/** The player's settings. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { dialog, list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';

export const prefabs: Record<string, NodeSource> = {
  'ui/people/PeopleMainPanel': () =>
    menu([
      { name: 'demo12', icon: 'person' },
      { name: 'demo13', icon: 'globe' },
      { name: 'demo14', icon: 'id-card' },
      { name: 'demo15', icon: 'house-keys' },
      { name: 'demo16', icon: 'sound-on' },
      { name: 'demo17', icon: 'settings-knobs' },
    ]),

  'ui/people/PeopleGenderPanel': () =>
    menu(
      [
        { name: 'demo14', icon: 'male' },
        { name: 'demo15', icon: 'female' },
      ],
      { title: 'title' },
    ),

  'ui/people/PeopleRegionalPanel': () => list({}, { slots: 21, columns: 3, title: 'title' }),

  'ui/people/PeopleNamePanel': () =>
    menu(
      [
        { name: 'name', labels: ['Label1', 'Label2', 'Label3'], plain: true },
        { name: 'random', icon: 'rolling-dices' },
        { name: 'sure', icon: 'check-mark' },
      ],
      { rows: ['name', 'name', 'random sure', '.'] },
    ),

  'ui/people/PeopleAccountPanel': () =>
    menu([
      { name: 'demo14', icon: 'exit-door' },
      { name: 'demo15', icon: 'trash-can' },
      { name: 'demo16', icon: 'scroll-unfurled' },
      { name: 'demo17', icon: 'cloud-upload' },
    ]),

  'ui/people/PeopleAudioPanel': () =>
    menu([
      { name: 'demo14', icon: 'speedometer' },
      { name: 'demo15', icon: 'talk' },
      { name: 'demo16', icon: 'musical-notes' },
      { name: 'demo17', icon: 'sound-on' },
      { name: 'demo18', icon: 'night-sleep' },
    ]),

  'ui/people/PeopleAudioSettingsPanel': () =>
    menu(
      [
        { name: 'demo13', labels: ['number', 'unit'], plain: true, parts: onlySpoken },
        { name: 'demo2', tag: 'PeopleAudioSettingsPanel_up1' },
        { name: 'demo3', tag: 'PeopleAudioSettingsPanel_up10' },
        { name: 'demo4', tag: 'PeopleAudioSettingsPanel_down1' },
        { name: 'demo5', tag: 'PeopleAudioSettingsPanel_down10' },
      ],
      { rows: ['demo13', 'demo13', 'demo2 demo3', 'demo4 demo5'], title: 'title' },
    ),

  'ui/people/PeopleOtherPanel': () => menu([switched('demo13'), switched('demo14')]),

  'ui/people/PeopleAgreementPanel': () =>
    menu([
      { name: 'demo14', icon: 'scroll-unfurled' },
      { name: 'demo15', icon: 'padlock' },
    ]),

  'ui/people/PeopleTextPanel': () => list({ plain: true }, { slots: 1 }),

  'ui/people/PeopleChangeTouchPanel': () =>
    menu([{ name: 'demo14', icon: { open: 'sonic-shout', close: 'eyeball' } }], { title: 'title' }),

  'ui/people/ChangeTouchConfirmPanel': () =>
    dialog([
      { name: 'itemdetails' },
      { name: 'confirm', icon: 'check-mark' },
      { name: 'jujue', icon: 'cancel' },
    ]),

  'ui/people/PeopleSkinPanel': () =>
    menu([{ name: 'demo13', icon: 'kevlar-vest', tag: 'PeopleSkinPanel_uniform' }]),
  'ui/people/PeopleSkinOperationPanel': () => menu([{ name: 'demo13', icon: 'check-mark', tag: 1300035 }]),
};

/** A line for the ear alone; the eye has the number. */
function onlySpoken(): NodeData[] {
  return [{ name: 'Label', active: false, label: {} }];
}

function switched(name: string) {
  const toggle = ({ width }: Box): NodeData[] => [
    { name: 'toggle', x: width / 2 - 80, width: 90, height: 50, toggle: {} },
  ];
  return { name, labels: ['Label', 'Label1'], parts: toggle };
}

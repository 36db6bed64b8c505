/** The collection room: its two lists, and the page of a collector's piece. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import { arranged, aside, picture, words } from '../framework/layout/parts';

const centred = { align: 'center' } as const;

export const prefabs: Record<string, NodeSource> = {
  'ui/collectionroom/CollectionroommailPanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'revolver' },
        { name: 'demo14', icon: 'medal' },
      ],
      { heading: 1100024 },
    ),

  'ui/collectionroom/CollectionWeaponListPanel': () => showcases(2800006, 'item1', 'Label1', 'Label2'),
  'ui/collectionroom/CollectionmedalListPanel': () => showcases(2800001, 'medal1', 'Label2', 'Label1'),

  'ui/collectionroom/CollectionWeaponMessagePanel': () =>
    menu(
      [
        { name: 'demo13', icon: 'present', plain: true, labels: ['Label1', 'Label2'] },
        { name: 'demo14', icon: 'crossed-swords', plain: true, labels: ['Label1', 'Label2'] },
        { name: 'audio', icon: 'speaker' },
        { name: 'equip', icon: 'check-mark' },
      ],
      { title: 'title' },
    ),
};

/** Three things side by side, each with its name on top; its labels are read in the order of their numbers. */
function showcases(heading: number, first: string, name: string, about: string): NodeData {
  const looks = { [name]: words(30, centred), [about]: aside(24, centred) };
  const showcase = arranged(['icon', 'icon', name, about, 'Label3'], {
    icon: picture(170),
    Label1: looks.Label1,
    Label2: looks.Label2,
    Label3: words(26, { ...centred, tone: 'accent' }),
  });
  return list(showcase, { heading, first, slots: 3, columns: 3 });
}

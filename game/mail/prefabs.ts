/** Mails: the list, and one mail with what it brings. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu } from '../framework/layout/families';
import type { Box } from '../framework/layout/grid';
import { arranged, aside, picture, wide, words } from '../framework/layout/parts';

export const prefabs: Record<string, NodeSource> = {
  'ui/message/MailListPanel': () =>
    list(
      arranged([`icon ${wide('Label1', 8)}`, `icon ${wide('Label2', 5)} ${wide('Label3', 3)}`], {
        icon: picture(56, 'image/message/mailPlist#weilingqu'),
        Label1: words(32),
        Label2: aside(24),
        Label3: aside(24, { align: 'right' }),
      }),
      { title: 'title' },
    ),

  'ui/message/MailDetailPanel': () =>
    menu(
      [
        { name: 'title', plain: true },
        { name: 'content', plain: true },
        { name: 'items', plain: true, labels: [], parts: attachments },
        { name: 'claim', icon: 'open-chest' },
        { name: 'copy', icon: 'files' },
      ],
      { rows: ['title title', 'content content', 'content content', 'items items', 'claim copy'] },
    ),
};

/** Up to four things side by side. The eye finds the amount on the icon, the ear needs a line that has both. */
function attachments({ width, height }: Box): NodeData[] {
  return [1, 2, 3, 4].flatMap((place): NodeData[] => {
    const x = (place - 2.5) * (width / 4);
    const below = { x, y: 22 - height / 2, width: width / 4 - 10, height: 34 };
    return [
      { name: `itemIcon${place}`, x, y: 16 },
      { name: `name${place}`, ...below, active: false, label: {} },
      { name: `Label${place}`, ...below, active: false, label: {} },
    ];
  });
}

/** The older help pages. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list, menu, page } from '../framework/layout/families';
import { besidePageButtons, titleOf } from '../framework/layout/grid';
import { arrowButton } from '../framework/layout/menus';

/** A list whose own page buttons stand above it. */
const pages = () =>
  list({}, { title: 'title', outside: [pageButton('prePage', 180), pageButton('nextPage', 0)] });

/** The block that is copied for each text of a page. */
const textBlocks = () => page('demo13', 'Label1');

/**
 * The four lists share one layout, whose `prePage` and `nextPage` are the names that HelpList
 * looks for. The two text pages share another, whose `Label1` is what TextBlocks writes to.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/help/NewbiehelpMainPanel': () =>
    menu([
      { name: 'operationInstruction', icon: 'gamepad', text: '操作说明' },
      { name: 'audioDemo', icon: 'sound-waves', text: '音效演示' },
      { name: 'faq', icon: 'uncertainty', text: '常见问题' },
      { name: 'mailFeedback', icon: 'envelope', text: '邮件反馈' },
    ]),
  'ui/help/NewbiehelpInstructionsPanel': pages,
  'ui/help/NewbiehelpAudioPanel': pages,
  'ui/help/NewbiehelpAudioPlaybackPanel': pages,
  'ui/help/NewbiehelpFaqPanel': pages,
  'ui/help/HelpMainPanel': textBlocks,
  'ui/help/NewbiehelpFaqDetailPanel': textBlocks,
};

/**
 * Sets a button of width 90 inside the right end of the title, as high as the title itself.
 */
function pageButton(name: string, angle: number): NodeData {
  const { x, y, width, height } = titleOf(besidePageButtons);
  // Angle 0 is the next page, at the very edge; the other moves 100 to the left, which leaves a
  // gap of 10 between them.
  const place = angle === 0 ? 0 : -100;
  return arrowButton(name, { x: x + width / 2 - 45 + place, y, width: 90, height }, 36, angle);
}

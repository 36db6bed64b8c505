/** The menus around a panel: the top bar, the return item, the page buttons, the guide, and the frame of the focus. */
import type { Node } from '../../platform/platform';
import { JumpManager } from '../Manager/core/JumpManager';

/** The frame lies above all panels and menus, and above whatever lies above them. */
const frameOrder = 9999;
const dimmed = 70;

/** All panels share them, but for battles: there a panel brings its own. */
export function menusOf(panel: Node) {
  const shared = JumpManager.getInstance();
  return {
    top: shared.getTopMenu(),
    guide: shared.getGuidePage(),
    back: shared.getReturnMenu() ?? panel.find('MainReturnMenu'),
    pages: shared.getChagePage() ?? panel.find('MainChangePage'),
    frame: shared.getRangeNode() ?? panel.find('MainRangeIcon'),
  };
}

/** The frame stays as it is: it shows when an item gets the focus. */
export function arrangeMenus(panel: Node, wanted: Record<'top' | 'back' | 'pages', boolean>): void {
  const menus = menusOf(panel);
  if (menus.frame) menus.frame.drawOrder = Math.max(frameOrder, panel.drawOrder + 1);
  for (const name of ['top', 'back', 'pages'] as const) {
    const menu = menus[name];
    if (menu) menu.active = wanted[name];
  }
}

export function hideFrame(panel: Node): void {
  const { frame } = menusOf(panel);
  if (frame) frame.active = false;
}

/** The eye sees whether there is more before and behind this page. */
export function dimPageButtons(panel: Node, list: { hasPage(by: 1 | -1): boolean }): void {
  const { pages } = menusOf(panel);
  for (const [name, by] of [
    ['prePage', -1],
    ['nextPage', 1],
  ] as const) {
    const button = pages?.find(name);
    if (button) button.opacity = list.hasPage(by) ? 255 : dimmed;
  }
}

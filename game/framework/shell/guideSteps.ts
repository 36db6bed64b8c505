/** Which step of the new player's guides comes next, and how he gets there. */
import { Label } from '../../../platform/platform';
import type { GuideRow } from '../../config/guidecfg';
import { globalData } from '../../Manager/core/globalData';
import { JumpManager } from '../../Manager/core/JumpManager';
import { UIManager } from '../../Manager/core/UIManager';
import { userDataModel } from '../../net/userDataModel';
import { getStringByTag } from '../../texts/stringGet';

/** The page of steps that wait for an item of the top bar: these can be taken on every panel. */
export const topBar = 'MainTopMenu';

/** The step after the given one, or after the one finished last. Those that lead nowhere yet are passed over. */
export function stepAfter(id?: number): GuideRow | null {
  let step = userDataModel.getNextGuideInfo(id);
  while (step && !leadsOn(step)) step = userDataModel.getNextGuideInfo(step.id);
  return step;
}

/** An item has to open something, and a text may only speak of items of its panel that do. */
function leadsOn({ id, page, path, button }: GuideRow): boolean {
  const panels = UIManager.getInstance();
  const next = userDataModel.getNextGuideInfo(id);
  if (page !== topBar && !panels.has(path)) return false;
  if (button) return !next || panels.has(next.path);
  return next?.page !== page || leadsOn(next);
}

/** Tells blind players how to find the item of the top bar that the next step waits for; the others see a pointer. */
export function wayFrom({ id }: GuideRow): string {
  const next = stepAfter(id);
  if (!globalData.GlobalData_TouchExplor || next?.page !== topBar) return '';
  const item = JumpManager.getInstance().getTopMenu()?.find(`Layout/${next.button}/Label`)?.component(Label);
  return getStringByTag('MainGuidePage_way', { num1: item?.text ?? '' });
}

/** One instruction. */
import type { IllustrateRow } from '../config/illustratecfg';
import { getStringByTag } from '../texts/stringGet';
import { TextBlocks } from './textBlocks';

/**
 * Shows `des` and then `audiodes` as two blocks; going back is a method because the list needs its
 * `type` again.
 */
export class HelpMainPanel extends TextBlocks {
  argsPanelData({ des, audiodes }: IllustrateRow): void {
    this.showTexts([getStringByTag(des), getStringByTag(audiodes)]);
  }

  back(): void {
    this.go('help/NewbiehelpInstructionsPanel', { type: 1 });
  }
}

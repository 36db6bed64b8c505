/** One question with its answer, which nobody has written yet. */
import { TextBlocks } from './textBlocks';

export class NewbiehelpFaqDetailPanel extends TextBlocks {
  argsPanelData(): void {
    this.showTexts(['111111111', '222222222', '333333333']);
  }

  back = 'help/NewbiehelpFaqPanel';
}

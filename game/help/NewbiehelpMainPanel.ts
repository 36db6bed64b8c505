/** The first page of the help. */
import { touch } from '../framework/touch';

/**
 * Leads to three help pages; the instructions need a `type`, and HelpMainPanel sends the same 1 on
 * its way back.
 */
export class NewbiehelpMainPanel extends touch {
  argsPanelData(): void {
    this.show();
  }

  actions = {
    operationInstruction: () => this.go('help/NewbiehelpInstructionsPanel', { type: 1 }),
    audioDemo: () => this.go('help/NewbiehelpAudioPanel'),
    faq: () => this.go('help/NewbiehelpFaqPanel'),
  };

  back = 'main/GameMainPanel';
}

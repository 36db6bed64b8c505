/** The agreement, page by page. */
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { pagesOf } from './pages';

/**
 * Shows one page to a row, with the line breaks kept for the voice and taken out for the eye,
 * whose larger letters need other breaks.
 */
export class PeopleTextPanel extends touch<string> {
  argsPanelData(): void {
    this.showRows(pagesOf(getStringByTag(1300037)), (page) => ({
      Label: page,
      words: page.replaceAll('\n', ''),
    }));
  }

  back = 'people/PeopleAgreementPanel';
}

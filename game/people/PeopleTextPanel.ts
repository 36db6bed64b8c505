import { getStringByTag } from '../texts/stringGet';
import { pagesOf } from './pages';
import { SettingsPanel } from './settingsPanel';

/** The agreement, page by page. */
export class PeopleTextPanel extends SettingsPanel<string> {
  argsPanelData(): void {
    this.showRows(pagesOf(getStringByTag(1300037)), (page) => page);
  }

  back = 'people/PeopleAgreementPanel';
}

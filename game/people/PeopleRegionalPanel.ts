/** Where the player is from, for others and for the boards. */
import { type RegionRow, regionalcfg } from '../config/regionalcfg';
import { userDataHandler } from '../net/userDataHandler';
import { getStringByTag } from '../texts/stringGet';
import { ProfilePanel } from './profilePanel';

export class PeopleRegionalPanel extends ProfilePanel<RegionRow> {
  argsPanelData(): void {
    this.awaitChange(() => getStringByTag(1300009));
    this.write('title', 1300002);
    this.showRows(Object.values(regionalcfg), (region) => region.describe);
  }

  /** Nobody chooses a city: the region stands for it. */
  onRow({ id }: RegionRow): void {
    this.askServer(() => userDataHandler.C2S_CHANGE_AREA_REQUEST(id, id));
  }
}

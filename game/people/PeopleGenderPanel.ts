/** Whether the player is addressed as a man or a woman. */
import { userDataHandler } from '../net/userDataHandler';
import { getStringByTag } from '../texts/stringGet';
import { ProfilePanel } from './profilePanel';

const male = 1;
const female = 2;

export class PeopleGenderPanel extends ProfilePanel {
  argsPanelData(): void {
    this.awaitChange(({ sex }) => getStringByTag(1300051) + getStringByTag(sex === male ? 1300007 : 1300008));
    this.write('title', 1300001);
    this.show({ demo14: 1300007, demo15: 1300008 });
  }

  actions = { demo14: () => this.choose(male), demo15: () => this.choose(female) };

  private choose(sex: number): void {
    this.askServer(() => userDataHandler.C2S_CHANGE_SEX_REQUEST(sex));
  }
}

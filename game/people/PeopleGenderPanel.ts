/** Whether the player is addressed as a man or a woman. */
import { globalData } from '../Manager/core/globalData';
import { userDataHandler } from '../net/userDataHandler';
import { getStringByTag } from '../texts/stringGet';
import { ProfilePanel } from './profilePanel';
import { Sex, sexNames } from './sexes';

/**
 * Marks the present sex and asks the server for the one that is chosen. Choosing changes nothing
 * on the panel itself: the answer, awaited since the panel was filled, is spoken and leads back to
 * the settings.
 */
const { male, female } = Sex;

export class PeopleGenderPanel extends ProfilePanel {
  argsPanelData(): void {
    this.awaitChange(
      ({ sex }) => getStringByTag(1300051) + getStringByTag(sexNames[sex === male ? male : female]),
    );
    this.write('title', 1300001);
    const sex = globalData.GlobalData_S2C_USER_INFO_RESPONSE?.sex;
    this.reveal('demo14/chosen', sex === male);
    this.reveal('demo15/chosen', sex === female);
    this.show({ demo14: sexNames[male], demo15: sexNames[female] });
  }

  actions = { demo14: () => this.choose(male), demo15: () => this.choose(female) };

  private choose(sex: Sex): void {
    this.askServer(() => userDataHandler.C2S_CHANGE_SEX_REQUEST(sex));
  }
}

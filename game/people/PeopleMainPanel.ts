/** The player's own settings. */
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { touch } from '../framework/touch';

/**
 * Notes the visit for the daily tasks and achievements, then shows six items that each open a
 * panel of their own.
 */
export class PeopleMainPanel extends touch {
  argsPanelData(): void {
    taskDataModel.noteVisit(Visit.settings);
    this.show({
      demo12: 1300001,
      demo13: 1300002,
      demo14: 1300003,
      demo15: 1300004,
      demo16: 1300005,
      demo17: 1300066,
    });
  }

  actions = {
    // These names have to agree with the texts shown above and with the items in prefabs, or an
    // item would lose its text or its action.
    demo12: () => this.go('people/PeopleGenderPanel'),
    demo13: () => this.go('people/PeopleRegionalPanel'),
    demo14: () => this.go('people/PeopleNamePanel'),
    demo15: () => this.go('people/PeopleAccountPanel'),
    demo16: () => this.go('people/PeopleAudioPanel'),
    demo17: () => this.go('people/PeopleOtherPanel'),
  };

  back = 'main/GameMainPanel';
}

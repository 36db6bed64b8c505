/** The training base: basic trainings, or the advanced tracks. */
import { touch } from '../framework/touch';

export class TrainingListPanel extends touch {
  argsPanelData(): void {
    this.show({ demo13: 2030075, demo14: 2030076 });
  }

  actions = {
    demo13: () => this.go('trainingBase/TrainingBaseMainPanel'),
    demo14: () => this.go('trainingBase/TrainingBaseMain1Panel'),
    rank: () => this.go('trainingBase/TrainingRankListPanel'),
  };

  back = 'bag/GameBattleMenuPanel';
}

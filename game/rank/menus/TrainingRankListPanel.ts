/*
 * Names the two training boards, and the training base panel to return to.
 */
import { BoardMenu } from '../boardMenu';

export class TrainingRankListPanel extends BoardMenu {
  protected regional = 'trainingBase/TrainingRankPanel';
  protected allServers = 'trainingBase/TrainingAllServerRankPanel';
  back = 'trainingBase/TrainingBaseMainPanel';
}

/*
 * Training board across all servers; its flag makes `backup` in TrainingBoard return
 * `trainVersion`.
 */
import { TrainingBoard } from '../trainingBoard';

export class TrainingAllServerRankPanel extends TrainingBoard {
  protected isGlobal = true;
}

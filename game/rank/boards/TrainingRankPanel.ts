/*
 * Training board of one region; its flag makes `backup` in TrainingBoard return
 * `trainVersionArea`.
 */
import { TrainingBoard } from '../trainingBoard';

export class TrainingRankPanel extends TrainingBoard {
  protected isGlobal = false;
}

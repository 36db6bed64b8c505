/** The eight basic trainings, four on a page. */
import { Trainingcfg, type TrainingRow } from '../config/Trainingcfg';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { trainedLevel } from './trainingBonuses';
import { allKinds } from './trainingKinds';
import { type ListPlace, summary, TrainingsPanel } from './trainingsPanel';

/**
 * Shows the basic trainings in two halves, each led by its own summary row, and calls
 * showItemlistPage whenever the server sends the list.
 */
export class TrainingBaseMainPanel extends TrainingsPanel<TrainingRow> {
  argsPanelData(place?: ListPlace): void {
    const kinds = Object.values(Trainingcfg);
    this.hear(S2CMsgDefine.S2C_TRAINING_LIST_RESPONSE, this.showItemlistPage);
    // With five rows on a page, selectP 1 and selectI 2 lead to row 1 * 5 + 2 = 7, the sixth
    // training; row 5 is the second summary.
    this.showTrainings([summary, ...kinds.slice(0, 4), summary, ...kinds.slice(4)], place ?? {});
  }

  protected levels() {
    const levels = allKinds.map(trainedLevel);
    return {
      seen: levels.map((num1) => getStringByTag(2030030, { num1 })),
      heard: getStringByTag(
        2030002,
        Object.fromEntries(levels.map((level, kind) => [`num${kind + 1}`, level])),
      ),
    };
  }

  protected open({ type }: TrainingRow, place: ListPlace): void {
    // The table counts from 1, so type 3 becomes kind 2.
    this.go('trainingBase/TrainingPanel', { type: allKinds[type - 1], ...place });
  }
}

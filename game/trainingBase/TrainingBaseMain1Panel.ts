/** The two advanced tracks. */
import { type TrackRow, TrainingAdvancedcfg } from '../config/TrainingAdvancedcfg';
import { getStringByTag } from '../texts/stringGet';
import { trainersHandler } from './trainersHandler';
import { type ListPlace, summary, TrainingsPanel } from './trainingsPanel';

/**
 * Lists the advanced tracks below one summary row, and hands a chosen track's id on together with
 * the list place.
 */
const tracks = Object.values(TrainingAdvancedcfg);

export class TrainingBaseMain1Panel extends TrainingsPanel<TrackRow> {
  argsPanelData(place?: ListPlace): void {
    this.showTrainings([summary, ...tracks], place ?? {});
  }

  protected levels() {
    // A track of which nothing is known reads as level 1. Both seen texts take their number as
    // num1, so the second level is passed under that name.
    const [num1, num2] = tracks.map(({ id }) => trainersHandler.trackLevel(id));
    return {
      seen: [getStringByTag(2030067, { num1 }), getStringByTag(2030068, { num1: num2 })],
      heard: getStringByTag(2030070, { num1, num2 }),
    };
  }

  protected open({ id }: TrackRow, place: ListPlace): void {
    this.go('trainingBase/TrainingBaseLvPanel', { id, ...place });
  }
}

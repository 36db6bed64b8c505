/** What the two lists of the training base share: rows that lead to one training, below a row that sums all up. */
import type { Node } from '../../platform/platform';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { type Texts, touch } from '../framework/touch';

/** Where the player stood in a list; the panel behind it brings that back. */
export interface ListPlace {
  selectP?: number;
  selectI?: number;
}

export const summary = 'summary';

export function trainingPicture(name: string): string {
  return `image/trainingbase/trainingbasePlist#${name}`;
}

export abstract class TrainingsPanel<Training extends { name: number; icon: string }> extends touch<
  Training | typeof summary
> {
  /** Each level for the eye, and all in one sentence for the ear. */
  protected abstract levels(): { seen: string[]; heard: string };

  protected abstract open(training: Training, place: ListPlace): void;

  override onLoad(): void {
    super.onLoad();
    taskDataModel.noteVisit(Visit.trainings);
  }

  onRow(row: Training | typeof summary): void {
    if (row === summary) this.selectItem();
    else this.open(row, { selectP: this.selectPage, selectI: this.selectIdx });
  }

  back = 'trainingBase/TrainingListPanel';

  protected showTrainings(
    rows: (Training | typeof summary)[],
    { selectP = 0, selectI = 0 }: ListPlace,
  ): void {
    const perPage = this.find('Layout')?.children.length ?? 0;
    this.showRows(rows, (row, item) => this.showRow(row, item), selectP * perPage + selectI);
  }

  private showRow(row: Training | typeof summary, item: Node): Texts {
    this.reveal(item.find('display'), row === summary);
    this.paint(item.find('icon'), row === summary ? '' : trainingPicture(row.icon));
    if (row !== summary) return { Label: row.name, Label1: '' };
    const { seen, heard } = this.levels();
    this.write(
      item.find('display'),
      Object.fromEntries(seen.map((level, place) => [`show${place + 1}`, level])),
    );
    return { Label: '', Label1: heard };
  }
}

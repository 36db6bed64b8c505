/** One page of the guide book. */
import type { IllustrateRow } from '../config/illustratecfg';
import { Visit } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { touch } from '../framework/touch';

/** Pages whose reading is an achievement. */
const achievements: Record<number, number> = { 10001: Visit.pageOnLeftSide, 10009: Visit.pageOnMenus };

interface Reading {
  instruct: IllustrateRow;
  /** Where the focus was in the list. */
  preIdx: number;
}

export class IllustrateTextPanel extends touch {
  private reading!: Reading;

  argsPanelData(reading: Reading): void {
    const { id, items, des } = reading.instruct;
    this.reading = reading;
    this.write('show1', items);
    if (achievements[id]) taskDataModel.noteVisit(achievements[id]);
    this.show({ demo13: des });
  }

  back(): void {
    const { instruct, preIdx } = this.reading;
    this.go('illustrate/IllustrateListPanel', { type: instruct.types, Idx: preIdx });
  }
}

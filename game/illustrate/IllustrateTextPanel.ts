/** One page of the guide book. */
import type { IllustrateRow } from '../config/illustratecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { touch } from '../framework/touch';

/** Pages whose reading is an achievement, with the trigger that counts it. */
const achievements: Record<number, number> = { 10001: 8, 10009: 9 };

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
    const trigger = achievements[id];
    if (trigger) taskDataModel.checkAndTriggerAchievement(trigger, trigger);
    this.show({ demo13: des });
  }

  back(): void {
    const { instruct, preIdx } = this.reading;
    this.go('illustrate/IllustrateListPanel', { type: instruct.types, Idx: preIdx });
  }
}

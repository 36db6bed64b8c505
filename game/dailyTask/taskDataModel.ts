/** What the player has achieved and what still waits to be collected. */
export const taskDataModel = {
  /** The first achievement of a group that the server has told of; 0 before that. */
  getAchieveTriggerId(_group: number): number {
    return 0;
  },

  /** Reports what a new value has achieved. */
  checkAndTriggerAchievement(_id: number, _value: number, _mode = 1): void {},

  isHasReward(): boolean {
    return false;
  },

  isHasDailyReward(): boolean {
    return false;
  },
};

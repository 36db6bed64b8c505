/** What the player has achieved and what still waits to be collected. */
import { InvitationTaskTimecfg } from '../config/InvitationTaskTimecfg';
import { heartbeatHandler } from '../net/heartbeatHandler';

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

  /** The day on which inviting others is rewarded just now; -1 when it isn't. */
  chooseInviteActivity(): number {
    const now = heartbeatHandler._stime;
    const days = Object.values(InvitationTaskTimecfg);
    return days.find((day) => day.start_time < now && now < day.end_time)?.id ?? -1;
  },
};

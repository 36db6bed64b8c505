/** What the server reports at the end of each battle, and what the battle adds for the result panel. */
import type { ItemAmount } from '../bag/itemKinds';

export interface RaidReport {
  bosskillnum: number;
  monsterkillnum: number;
  /** Seconds, as in all reports. */
  time: number;
  score: number;
}

export const LogType = { won: 1, lost: 2 } as const;

/** One fight with another player, and the points that it has brought or cost. */
export interface LogEntry {
  type: number;
  name: string;
  score: number;
}

export interface SurvivalLogEntry extends LogEntry {
  resourcesList: { type: number; id: number; sum: number }[];
}

export interface SurvivalReport extends RaidReport {
  logList: SurvivalLogEntry[];
}

export interface BossReport {
  bosskillnum: number;
}

export interface TowerReport {
  /** 1 the floor is cleared, 0 it isn't. */
  result: number;
  time: number;
}

export interface HegemonyReport {
  /** Merit points won, or lost when below 0. */
  zhanxun: number;
  killnum: number;
  attScore: number;
  time: number;
  /** Anything but 0 is a victory. */
  result: number;
  logList: LogEntry[];
}

/** What a result panel is opened with. */
export type Rewarded<Report> = Report & { reward?: readonly ItemAmount[] };

/** The tasks that come anew every day. */
import { byId, type Triples, triples } from './rows';

export interface TaskDailyRow extends Triples {
  /**
   * The hundreds don't give the type: 601 has type 7.
   */
  id: number;
  /** What is counted. */
  type: number;
  /**
   * Tasks of one type differ by this: 401 to 405 need 1 to 5 of type 4.
   */
  need: number;
  des: number;
}

/** The one type that the client counts itself. */
export const minutesOnline = 7;

/**
 * The rewards become parallel lists: '1:3x2000 2:205015x1' gives types 1 and 2, ids 3 and 205015,
 * counts 2000 and 1.
 */
const task = (id: number, type: number, need: number, des: number, rewards: string): TaskDailyRow => ({
  id,
  type,
  need,
  des,
  ...triples(rewards),
});

export const TaskDailycfg: Record<number, TaskDailyRow> = byId([
  task(101, 1, 60, 2126001, '4:300003x2'),
  task(201, 2, 10, 2126002, '1:5x20'),
  task(301, 3, 1, 2126003, '4:300003x2'),
  task(401, 4, 1, 2126004, '1:3x2000 2:205015x1'),
  task(402, 4, 2, 2126007, '1:3x3000 2:205016x1'),
  task(403, 4, 3, 2126008, '1:3x6000 2:205017x1'),
  task(404, 4, 4, 2126009, '1:3x9000 2:205003x1'),
  task(405, 4, 5, 2126010, '1:3x15000 2:205004x1 2:205005x1'),
  task(501, 5, 1, 2126005, '1:3x15000'),
  task(601, 7, 30, 2126006, '1:1x10'),
]);

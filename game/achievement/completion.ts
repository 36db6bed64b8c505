/** When an achievement is complete. The client judges that; the server is told, and pays. */
import { type AchievementRow, Ladder, stepsOf } from '../config/TaskAchievecfg';
import type { TaskRecord } from '../dailyTask/taskRecords';

/** What a value of the guides' ladder is: 1 a step of a guide, 2 a stage. */
export type Mode = 1 | 2;

type RecordOf = (id: number) => TaskRecord;

const done = 1;
/** Stages and levels are reached; everything else adds up. */
const reached = [3, 7];

/** Brings a value into the records, and answers those that it has completed, the lowest first. */
export function feed(step: AchievementRow, value: number, mode: Mode, recordOf: RecordOf): TaskRecord[] {
  if (step.indexid === Ladder.guides) return climb(step, value, mode === 2 ? 'param2' : 'param1', recordOf);
  if (reached.includes(step.type)) return climb(step, value, 'param1', recordOf);
  if (step.type === done) return complete([step], recordOf);
  const record = recordOf(step.id);
  const wasComplete = record.count >= step.param1;
  record.count += value;
  return !wasComplete && record.count >= step.param1 ? [record] : [];
}

/** One value may reach several steps. */
function climb(
  from: AchievementRow,
  value: number,
  mark: 'param1' | 'param2',
  recordOf: RecordOf,
): TaskRecord[] {
  const steps = stepsOf(from.indexid).filter(
    (step) => step.id >= from.id && (step[mark] ?? Infinity) <= value,
  );
  return complete(steps, recordOf);
}

function complete(steps: readonly AchievementRow[], recordOf: RecordOf): TaskRecord[] {
  return steps.flatMap(({ id, param1 }) => {
    const record = recordOf(id);
    if (record.count >= param1) return [];
    record.count = param1;
    return record;
  });
}

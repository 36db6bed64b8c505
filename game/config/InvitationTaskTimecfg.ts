/** The days on which inviting others is rewarded, each from midnight in China. */
import { day } from './numbers';
import { byId, range } from './rows';
import { type EventRow, weeks } from './shops/weeks';

interface InvitationTaskTimeRow extends EventRow {
  id: number;
  start_time: number;
  end_time: number;
}

/** Days that follow each other. */
const run = (first: number, last: number, start: number): InvitationTaskTimeRow[] =>
  range(first, last).map((id) => {
    const start_time = start + (id - first) * day;
    return { id, start_time, end_time: start_time + day };
  });

export const InvitationTaskTimecfg: Record<number, InvitationTaskTimeRow> = byId([
  ...run(101, 108, 1756656000),
  ...run(109, 122, 1762876800),
  ...run(123, 150, 1764777600),
  // From 2026 on, every day is one.
  ...run(151, 150 + 7 * weeks.length, 1767196800).map((row) => ({ ...row, recurs: true })),
]);

/** None in the very second in which a day begins or ends. */
export function invitationDayAt(time: number): InvitationTaskTimeRow | undefined {
  return Object.values(InvitationTaskTimecfg).find((row) => row.start_time < time && time < row.end_time);
}

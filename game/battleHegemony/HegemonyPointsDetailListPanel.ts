/** The fights of a battle for hegemony, with the merit that each has brought or cost. */
import { PointsLog } from '../lobby/pointsLog';
import type { LogEntry } from '../lobby/reports';

export class HegemonyPointsDetailListPanel extends PointsLog<LogEntry> {
  protected readonly resultPanel = 'battleHegemony/HegemonyVictoryPanel';
}

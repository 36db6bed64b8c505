/** The advanced tracks: damage, and health. */
import { byId } from './rows';

export interface TrackRow {
  id: number;
  name: number;
  des: number;
  /** Begins the names of its pictures. */
  icon: string;
}

export const TrainingAdvancedcfg: Record<number, TrackRow> = byId([
  { id: 1, name: 2030064, des: 2030072, icon: 'hurt1' },
  { id: 2, name: 2030065, des: 2030074, icon: 'hurt2' },
]);

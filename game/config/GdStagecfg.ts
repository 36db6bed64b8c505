/** The stages of the Lone Hero, in the order in which they are played. */
import { byId, range } from './rows';

export interface StageRow {
  /** The chapter, then the stage within it with two digits: 1000204 is stage 4 of chapter 2. */
  id: number;
  /** The stages before and after it; 0 at the ends. */
  front_id: number;
  next_id: number;
  name: number;
}

const stagesByChapter = [6, 8, 10, 8, 10, 12, 12, 10, 12, 12];

const ids = stagesByChapter.flatMap((stages, chapter) =>
  range(1, stages).map((stage) => 1000000 + (chapter + 1) * 100 + stage),
);

export const GdStagecfg: Record<number, StageRow> = byId(
  ids.map((id, place) => ({
    id,
    front_id: ids[place - 1] ?? 0,
    next_id: ids[place + 1] ?? 0,
    name: id - 300000,
  })),
);

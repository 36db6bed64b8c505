/** The chapters of the Lone Hero. */
import { byId } from './rows';

export interface ChapterRow {
  /** 10001 is the first; it is how the ids of its stages begin. */
  id: number;
  name: number;
  /** The stage that has to be cleared first; 0 for none. */
  opening_condition: number;
  /** Its first and its last stage; it has every id between them. */
  screening_begin: number;
  screening_finish: number;
  /** Nine for each stage. Nothing reads it: the screens count the six that can be won. */
  star_number: number;
  /** Its picture. */
  Campaign_bg1: string;
}

const stagesByChapter = [6, 8, 10, 8, 10, 12, 12, 10, 12, 12];

export const GdCampaigncfg: Record<number, ChapterRow> = byId(
  stagesByChapter.map((stages, before) => {
    const id = 10001 + before;
    return {
      id,
      name: 740001 + before,
      opening_condition: before === 0 ? 0 : (id - 1) * 100 + stagesByChapter[before - 1],
      screening_begin: id * 100 + 1,
      screening_finish: id * 100 + stages,
      star_number: 9 * stages,
      Campaign_bg1: `Campaign${id}`,
    };
  }),
);

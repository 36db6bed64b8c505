/** The player's manual: pages to read, and groups of the game's own sounds to listen to. */
import { byId, listedNumbers, range } from './rows';

export interface IllustrateRow {
  id: number;
  /** 1 instructions, 2 sounds, 3 questions. */
  types: number;
  /** The tag of the title; rows that share one are one entry of the list. */
  items: number;
  /** The tag of the page; 0 for sounds. */
  des: number;
  /** The tag of the sound; 0 for pages. */
  audio: number;
  /** The tag of the sound's name. */
  audiodes: number;
}

/** First and last id, then the first title and the first page; both go on with the ids. */
const pages = `
10001 10003 2091002 2090002
10004 10004 2091005 2090012
10005 10005 2091006 2090006
10006 10006 2091007 2090005
10007 10008 2091017 2090017
10009 10009 2091001 2090001
10010 10014 2091008 2090007
10015 10016 2091013 2090013
10017 10017 2091016 2090016
10018 10023 2091019 2090019
50001 50019 2095001 2096001
`;

/** First and last id, the title, then the first sound and the first name. */
const sounds = `
20001 20002 2093001 100001 2092001
20003 20006 2093001 100011 2092003
20007 20007 2093001 130000 2092007
20008 20008 2093001 200035 2092008
20009 20009 2093001 150000 2092009
20010 20016 2093001 400001 2092010
20017 20017 2093002 800001 2094001
20028 20040 2093002 820002 2094012
20044 20066 2093002 820018 2094025
20067 20092 2093002 821001 2094048
20099 20102 2093002 821033 2094074
30001 30019 2093003 200001 2094078
30020 30028 2093003 500001 2094097
40001 40036 2093004 110001 2094106
40037 40039 2093004 121007 2094142
`;

export const illustratecfg: Record<number, IllustrateRow> = byId([
  ...listedNumbers(pages).flatMap(([first, last, items, des]) =>
    range(first, last).map((id, step) => ({
      id,
      types: first < 50000 ? 1 : 3,
      items: items + step,
      des: des + step,
      audio: 0,
      audiodes: 0,
    })),
  ),
  ...listedNumbers(sounds).flatMap(([first, last, items, audio, audiodes]) =>
    range(first, last).map((id, step) => ({
      id,
      types: 2,
      items,
      des: 0,
      audio: audio + step,
      audiodes: audiodes + step,
    })),
  ),
]);

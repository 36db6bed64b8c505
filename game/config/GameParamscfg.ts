/** Values that several features share, by row number. */
import { byId, listed } from './rows';

export interface GameParamsRow {
  id: number;
  params: number;
  /** What the value is; nobody reads it but people. */
  res: string;
}

const values = `
2 mystery shop: free refreshes a day
5 mystery shop: paid refreshes after them
10 mystery shop: diamonds for a paid refresh
2 mystery shop: more refreshes with a month card
2 mystery shop: more refreshes with a week card
50 friends at most
5 energy gifts to send a day
5 energy gifts to collect a day
5 energy in a gift
206003 item that renames
86400 seconds between two renamings
86400 seconds between two changes of region
1500 lottery draws a day
200 diamonds for renaming without the item
1000204 last stage before team raids
1000204 last stage before survival
15 turning speed on the battlefield, in per cent
206004 ticket for team raids
206004 ticket for survival
1000204 last stage before hegemony
206006 item that lets a player leave a battlefield
1000204 last stage before the world boss
`;

export const GameParamscfg: Record<number, GameParamsRow> = byId(
  listed(values).map(([params, ...res], place) => ({
    id: place + 1,
    params: Number(params),
    res: res.join(' '),
  })),
);

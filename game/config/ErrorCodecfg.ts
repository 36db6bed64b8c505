/** What the player hears when the server refuses something, by the server's error code. */
import { byId, range } from './rows';

interface ErrorCodeRow {
  id: number;
  text_id: number;
  /** Nothing reads it. */
  type: number;
}

export const ErrorCodecfg: Record<number, ErrorCodeRow> = byId(
  range(0, 73).map((id) => ({ id, text_id: id + (id < 57 ? 900001 : 900006), type: id < 4 ? 0 : 1 })),
);

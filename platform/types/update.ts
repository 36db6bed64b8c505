/** Newer versions of the game's files. */

/** One file of a newer version. */
export interface UpdateEntry {
  path: string;
  md5: string;
  /** Older lists have none; code needs it. */
  sha256?: string;
  compressed: boolean;
  size: number;
}

export type UpdateNews = 'current' | 'newer' | 'progress' | 'asset' | 'finished' | 'error';

/** Looks for a newer version of the game's files and fetches it; `news` hears how that goes. */
export interface Updater {
  readonly ready: boolean;
  readonly searchPaths: string[];
  downloadsAtOnce: number;
  check(): void;
  update(): void;
  accepts: (file: string, entry: UpdateEntry) => Promise<boolean>;
  news: ((kind: UpdateNews, code: number, share: number) => void) | null;
}

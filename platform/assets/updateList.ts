/** The list of a version's files, as it lies beside them on the server, and what may be taken from it. */
import type { UpdateEntry } from '../types';

export interface UpdateList {
  version: string;
  /** The folder on the server in which newer lists and their files lie; it ends with a slash. */
  address: string;
  /** Folders within the version in which files are looked for first. */
  searchPaths: string[];
  files: UpdateEntry[];
}

/** Null when the data is no such list, or when it would lead out of its own folders. */
export function readUpdateList(data: Uint8Array): UpdateList | null {
  let list: Partial<UpdateList> | null;
  try {
    list = JSON.parse(textOf(data));
  } catch {
    return null;
  }
  const { version, address, searchPaths = [], files = [] } = list ?? {};
  if (typeof version !== 'string' || !/^\w[\w.-]*$/.test(version)) return null;
  if (typeof address !== 'string' || !isSecure(address)) return null;
  if (!Array.isArray(searchPaths) || !searchPaths.every(isInside)) return null;
  if (!Array.isArray(files) || !files.every(isEntry)) return null;
  return { version, address, searchPaths, files };
}

function isEntry(entry: Partial<UpdateEntry> | null): entry is UpdateEntry {
  return isInside(entry?.path) && typeof entry?.md5 === 'string' && typeof entry.size === 'number';
}

/** A path that stays below the folder to which it is joined, on every system. */
function isInside(path: unknown): path is string {
  if (typeof path !== 'string' || path === '' || /[\\:\0]/.test(path)) return false;
  return path.split('/').every((part) => part !== '' && part !== '.' && part !== '..');
}

/** Whoever sits between player and server could change what comes any other way; this machine is trusted. */
function isSecure(address: string): boolean {
  return /^(https:\/\/|http:\/\/(127\.0\.0\.1|localhost|\[::1\])(:\d+)?\/).*\/$/.test(address);
}

/** Pictures and sounds can't run, so that they may come without a signature. */
export function isHarmless({ path }: UpdateEntry): boolean {
  return /\.(png|jpe?g|webp|mp3|ogg|wav|m4a)$/i.test(path);
}

function textOf(utf8: Uint8Array): string {
  return decodeURIComponent(Array.from(utf8, (byte) => `%${byte.toString(16).padStart(2, '0')}`).join(''));
}

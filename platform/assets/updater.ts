/**
 * Brings the game's files up to a newer version. Each version has a folder of its own below the storage folder,
 * so that a lost connection never leaves a mixture: the game goes on with the old files until all new ones are there.
 */
import type { Ends } from '../ends';
import type { UpdateEntry, UpdateNews, Updater } from '../types';
import { isHarmless, readUpdateList, type UpdateList } from './updateList';

/** What the game shows after a failure, so that players can tell it to those who help them. */
const failures = {
  noLocalList: 1,
  noServerList: 2,
  badServerList: 3,
  unsigned: 4,
  download: 5,
  changed: 6,
  noRoom: 7,
};

export function createUpdater(
  ends: Ends,
  key: string | undefined,
  manifest: string,
  folder: string,
  compare: (local: string, remote: string) => number,
): Updater {
  const name = manifest.slice(manifest.lastIndexOf('/') + 1);
  const storage = folder.replace(/\/*$/, '/');
  let local: UpdateList | null = null;
  let newer: { list: UpdateList; text: Uint8Array; signed: boolean } | null = null;
  // The version for which there was no room, or that is gone after the restart, as in a private window. Until its next
  // start the game goes on without it, or nobody could play on such a device.
  let unkept = ends.storage.get('updatedTo');
  ends.storage.remove('updatedTo');

  const tell = (kind: UpdateNews, code = 0, share = 0) => updater.news?.(kind, code, share);
  const fail = (failure: keyof typeof failures) => tell('error', failures[failure]);

  /** What an earlier update has left behind counts, unless the game itself has become newer since. */
  async function readLocal(): Promise<UpdateList | null> {
    const [built, kept] = await Promise.all([manifest, storage + name].map((path) => ends.files.read(path)));
    const lists = [built, kept].map((data) => data && readUpdateList(data));
    if (lists[0] && lists[1]) return compare(lists[1].version, lists[0].version) < 0 ? lists[0] : lists[1];
    return lists[0] ?? lists[1];
  }

  async function check(): Promise<void> {
    local ??= await readLocal();
    if (!local) return fail('noLocalList');
    const text = await ends.downloads.fetch(`${local.address}${name}?v=${ends.clock.now()}`);
    if (!text) return fail('noServerList');
    const list = readUpdateList(text);
    if (!list) return fail('badServerList');
    const signature = key
      ? await ends.downloads.fetch(`${local.address}${name}.sig?v=${ends.clock.now()}`)
      : null;
    const signed = !!key && !!signature && (await ends.downloads.isSigned(text, signature, key));
    const isNewer = compare(local.version, list.version) < 0 && list.version !== unkept;
    newer = isNewer ? { list, text, signed } : null;
    tell(newer ? 'newer' : 'current');
  }

  async function update(): Promise<void> {
    if (!newer) return fail('noServerList');
    const { list, text, signed } = newer;
    const allowed = (entry: UpdateEntry) => isHarmless(entry) || (signed && entry.sha256 !== undefined);
    if (!list.files.every(allowed)) return fail('unsigned');
    const waiting = list.files.filter((entry) => !isKnown(entry));
    const total = waiting.length;
    let done = 0;
    let failure: keyof typeof failures | null = null;

    async function work(): Promise<void> {
      for (let entry = waiting.shift(); entry && !failure; entry = waiting.shift()) {
        const problem = await take(entry, list);
        failure ??= problem;
        if (failure) return;
        done += 1;
        tell('asset');
        tell('progress', 0, done / total);
      }
    }
    await Promise.all(Array.from({ length: updater.downloadsAtOnce }, work));
    if (!failure && !(await ends.downloads.write(storage + name, text))) failure = 'noRoom';
    if (failure === 'noRoom') unkept = list.version;
    if (failure) return fail(failure);
    ends.storage.set('updatedTo', list.version);
    local = list;
    newer = null;
    tell('finished', 0, 1);
  }

  function isKnown({ path, md5, sha256 }: UpdateEntry): boolean {
    return !!local?.files.some((old) => old.path === path && old.md5 === md5 && old.sha256 === sha256);
  }

  async function take(
    entry: UpdateEntry,
    { address, version }: UpdateList,
  ): Promise<keyof typeof failures | null> {
    const file = `${storage}${version}/${entry.path}`;
    const earlier = await ends.files.read(file);
    const isThere = earlier && (await isRight(earlier, entry)) && (await updater.accepts(file, entry));
    // Written anew, for without room it can be read, but only until the game ends.
    if (isThere) return (await ends.downloads.write(file, earlier)) ? null : 'noRoom';
    // A cache on the way may still hold an older file by that name.
    const data = await ends.downloads.fetch(`${address}${entry.path}?v=${entry.md5}`);
    if (!data) return 'download';
    if (!(await isRight(data, entry))) return 'changed';
    if (!(await ends.downloads.write(file, data))) return 'noRoom';
    return (await updater.accepts(file, entry)) ? null : 'changed';
  }

  async function isRight(data: Uint8Array, { size, sha256 }: UpdateEntry): Promise<boolean> {
    return data.length === size && (sha256 === undefined || (await ends.downloads.digest(data)) === sha256);
  }

  const updater: Updater = {
    ready: ends.files.exists(manifest),
    get searchPaths() {
      if (!local) return [];
      const own = `${storage}${local.version}/`;
      return [own, ...local.searchPaths.map((path) => `${own}${path}/`)];
    },
    downloadsAtOnce: 4,
    check: () => void check(),
    update: () => void update(),
    accepts: async () => true,
    news: null,
  };
  return updater;
}

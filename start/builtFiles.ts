/** The files that a build brings along on the device, and those that an update has put before them. */
import { compareVersions } from '../game/hot/versions';
import type { Storage } from '../platform/types';

const version = '1.0.0';

/** This build's version, and where newer ones lie: the list against which an update is made. */
export function builtFiles(server: string): Map<string, Uint8Array> {
  const list = { version, address: `${server}/update/`, searchPaths: [], files: [] };
  return new Map([['project.manifest', new TextEncoder().encode(JSON.stringify(list))]]);
}

/**
 * Where newer files are looked for first. What an update has left behind ends with the next newer build, unless that is
 * an update itself: what it shares with earlier ones hasn't come again.
 */
export function updatedFolders(storage: Storage, isUpdate: boolean): string[] {
  const stored: unknown = JSON.parse(storage.get('HotUpdateSearchPaths') ?? '[]');
  if (!Array.isArray(stored)) return [];
  return stored.filter((path) => {
    const updated = /^device\/remote-asset\/([\d.]+)\//.exec(path)?.[1];
    return updated !== undefined && (isUpdate || compareVersions(version, updated) < 0);
  });
}

/** The files on a device, whatever keeps them: those in the search paths come before the ones of the build. */
import type { Files } from '../types';

export function createFiles(
  has: (place: string) => boolean,
  read: (place: string) => Promise<Uint8Array | null>,
): Files {
  const find = (path: string) => {
    const places = files.searchPaths.map((folder) => `${folder.replace(/\/$/, '')}/${path}`);
    return [...places, path].find(has);
  };
  const files: Files = {
    writableFolder: 'device/',
    searchPaths: [],
    exists: (path) => find(path) !== undefined,
    async read(path) {
      const place = find(path);
      return place === undefined ? null : read(place);
    },
  };
  return files;
}

/** Files that an update has brought; the browser keeps them from one visit to the next. */
import type { Downloads } from '../ends';
import { createFiles } from '../ends/files';
import type { Files } from '../types';

/** Asks first what is there, for the game wants to know that at once. */
export async function openFiles(build: string): Promise<{ files: Files; downloads: Downloads }> {
  const cache = await caches.open(`${build}/files`);
  const addressOf = (path: string) => new URL(`/${encodeURI(path)}`, location.origin).href;
  const kept = new Set((await cache.keys()).map(({ url }) => url));

  const files = createFiles(
    (place) => kept.has(addressOf(place)),
    async (place) => {
      const found = await cache.match(addressOf(place));
      return found ? new Uint8Array(await found.arrayBuffer()) : null;
    },
  );
  const downloads: Downloads = {
    async fetch(address) {
      const answer = await fetch(address).catch(() => null);
      return answer?.ok ? new Uint8Array(await answer.arrayBuffer()) : null;
    },
    async write(path, data) {
      try {
        await cache.put(addressOf(path), new Response(data as Uint8Array<ArrayBuffer>));
      } catch {
        return false;
      }
      kept.add(addressOf(path));
      return true;
    },
    async digest(data) {
      const digest = await crypto.subtle.digest('SHA-256', data as Uint8Array<ArrayBuffer>);
      return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
    },
    async isSigned(data, signature, key) {
      const spki = Uint8Array.from(atob(key), (sign) => sign.charCodeAt(0));
      const curve = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
      const known = await crypto.subtle.importKey('spki', spki, curve, false, ['verify']);
      return crypto.subtle.verify(
        curve,
        known,
        signature as Uint8Array<ArrayBuffer>,
        data as Uint8Array<ArrayBuffer>,
      );
    },
  };
  return { files, downloads };
}

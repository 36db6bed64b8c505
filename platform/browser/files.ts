/** Files that an update has brought; the browser keeps them from one visit to the next. */
import type { Downloads } from '../ends';
import { createFiles } from '../ends/files';
import type { Files } from '../types';
import { type Bytes, fetchBytes } from './bytes';

/** Asks first what is there, for the game wants to know that at once. */
export async function openFiles(build: string): Promise<{ files: Files; downloads: Downloads }> {
  const cache = await openCache(`${build}/files`);
  const kept = new Set((await cache?.keys())?.map(({ url }) => url));
  // What the browser doesn't keep lasts as long as the page. Not every browser says so: Safari reports no failure in a
  // private window that has been loaded again.
  const written = new Map<string, Uint8Array>();

  const files = createFiles(
    (place) => written.has(addressOf(place)) || kept.has(addressOf(place)),
    async (place) => {
      const found = await cache?.match(addressOf(place));
      return written.get(addressOf(place)) ?? (found ? new Uint8Array(await found.arrayBuffer()) : null);
    },
  );
  const downloads: Downloads = {
    // Browsers keep what they fetch, and a newer version's file may have the same address as the old one.
    fetch: (address) => fetchBytes(address, { cache: 'no-store' }),
    async write(path, data) {
      written.set(addressOf(path), data);
      try {
        await cache?.put(addressOf(path), new Response(data as Bytes));
        return cache !== null;
      } catch {
        return false;
      }
    },
    async digest(data) {
      const digest = await crypto.subtle.digest('SHA-256', data as Bytes);
      return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
    },
    async isSigned(data, signature, key) {
      const spki = Uint8Array.from(atob(key), (sign) => sign.charCodeAt(0));
      const curve = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
      const known = await crypto.subtle.importKey('spki', spki, curve, false, ['verify']);
      return crypto.subtle.verify(curve, known, signature as Bytes, data as Bytes);
    },
  };
  return { files, downloads };
}

/** Null where the browser refuses, as with all cookies blocked. */
async function openCache(name: string): Promise<Cache | null> {
  try {
    return await caches.open(name);
  } catch {
    return null;
  }
}

/** The browser would take "game.js#.png" for "game.js": an unsigned picture could replace the signed code. */
function addressOf(path: string): string {
  return `${location.origin}/${path.split('/').map(encodeURIComponent).join('/')}`;
}

/** Updates in memory, checked by Node.js. */
import { createHash, createPublicKey, verify } from 'node:crypto';
import type { Downloads } from '../ends';

export function createDownloads(files: Map<string, Uint8Array>, fetch: Downloads['fetch']): Downloads {
  return {
    fetch,
    async write(path, data) {
      files.set(path, data);
      return true;
    },
    digest: async (data) => createHash('sha256').update(data).digest('hex'),
    async isSigned(data, signature, key) {
      // A key that can't be parsed throws here, so the promise rejects instead of answering false.
      const known = createPublicKey({ key: Buffer.from(key, 'base64'), format: 'der', type: 'spki' });
      // Node.js expects DER signatures by default; this encoding takes the two numbers as 64 plain
      // bytes.
      return verify('sha256', data, { key: known, dsaEncoding: 'ieee-p1363' }, signature);
    },
  };
}

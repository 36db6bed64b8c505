/** A newer version of the game's files, for trying out what happens when there is one. */
import { createHash, createPrivateKey, createPublicKey, generateKeyPairSync, sign } from 'node:crypto';
import { existsSync, linkSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import type { Page } from './page';

/** What the game itself is built as, and what is offered in its place. */
const versions = { built: '1.0.0', newer: '1.1.0' };

const changed: Record<string, string> = {
  'texts/english.txt': 'GameSloganPanel1_slogan\tHear everything, fear nothing. Now newer than ever\n',
};

/** Players' devices trust whoever signs with this key, so it is made on this machine and never leaves it. */
const keyFile = 'build/update-key.pem';

function privateKey() {
  try {
    return createPrivateKey(readFileSync(keyFile));
  } catch {
    makeKey();
    return createPrivateKey(readFileSync(keyFile));
  }
}

/** Several processes may need the key for the first time at once: the first to finish has made it. */
function makeKey(): void {
  const own = `${keyFile}.${process.pid}`;
  const key = generateKeyPairSync('ec', { namedCurve: 'P-256' }).privateKey;
  mkdirSync('build', { recursive: true });
  writeFileSync(own, key.export({ format: 'pem', type: 'pkcs8' }), { mode: 0o600 });
  try {
    linkSync(own, keyFile);
  } catch {
    // Memory sticks know no links.
    if (!existsSync(keyFile)) renameSync(own, keyFile);
  }
  rmSync(own, { force: true });
}

/** What a build needs to know of the key. */
export function updateKey(): string {
  return createPublicKey(privateKey()).export({ format: 'der', type: 'spki' }).toString('base64');
}

/** The list of files, its signature, and the files themselves. */
export const update: Page = ({ world, rest }) => {
  const list = Buffer.from(JSON.stringify(describe(world.http, world.settings.update)));
  if (rest === 'project.manifest') return { type: 'application/json', body: list };
  if (rest === 'project.manifest.sig') {
    const signature = sign('sha256', list, { key: privateKey(), dsaEncoding: 'ieee-p1363' });
    return { type: 'application/octet-stream', body: signature };
  }
  return Object.hasOwn(changed, rest) ? { type: 'application/octet-stream', body: changed[rest] } : null;
};

function describe(http: string, newer: boolean) {
  const files = Object.entries(changed).map(([path, text]) => ({
    path,
    md5: digest('md5', text),
    sha256: digest('sha256', text),
    compressed: false,
    size: Buffer.byteLength(text),
  }));
  return {
    version: newer ? versions.newer : versions.built,
    address: `${http}/update/`,
    searchPaths: [],
    files: newer ? files : [],
  };
}

function digest(kind: 'md5' | 'sha256', text: string): string {
  return createHash(kind).update(text).digest('hex');
}

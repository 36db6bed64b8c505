/** The recordings behind voice messages. The server never looks into them, and the oldest make room. */
import { randomBytes } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

export const largestClip = 512 * 1024;
export const mostClips = 200;

/** Whoever knows an id may hear its clip, so nobody must be able to guess one. */
export const clipId = /^[0-9a-f]{32}$/;

export class ClipStore {
  /** The oldest first. */
  private readonly clips = new Map<string, Uint8Array>();

  /** With a folder the clips last from run to run, as the messages do that name them. */
  constructor(private readonly folder?: string) {
    if (!folder || !existsSync(folder)) return;
    const age = (id: string) => statSync(join(folder, id)).mtimeMs;
    const ids = readdirSync(folder).filter((name) => clipId.test(name));
    for (const id of ids.sort((one, other) => age(one) - age(other)))
      this.clips.set(id, readFileSync(join(folder, id)));
  }

  /** Answers its id. Throws when it can't be written, and then no older clip has made room. */
  add(clip: Uint8Array): string {
    const id = randomBytes(16).toString('hex');
    if (this.folder) {
      // Only a whole clip gets its id for a name.
      mkdirSync(this.folder, { recursive: true });
      writeFileSync(join(this.folder, 'new'), clip);
      renameSync(join(this.folder, 'new'), join(this.folder, id));
    }
    this.clips.set(id, clip);
    for (const old of [...this.clips.keys()].slice(0, -mostClips)) {
      this.clips.delete(old);
      if (this.folder) rmSync(join(this.folder, old), { force: true });
    }
    return id;
  }

  get(id: string): Uint8Array | undefined {
    return this.clips.get(id);
  }
}

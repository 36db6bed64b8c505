/** The recordings behind voice messages. The server never looks into them, and the oldest make room. */
import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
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

  /** Answers its id. */
  add(clip: Uint8Array): string {
    const id = randomBytes(16).toString('hex');
    this.clips.set(id, clip);
    const dropped = [...this.clips.keys()].slice(0, -mostClips);
    for (const old of dropped) this.clips.delete(old);
    if (this.folder) {
      mkdirSync(this.folder, { recursive: true });
      writeFileSync(join(this.folder, id), clip);
      for (const old of dropped) rmSync(join(this.folder, old), { force: true });
    }
    return id;
  }

  get(id: string): Uint8Array | undefined {
    return this.clips.get(id);
  }
}

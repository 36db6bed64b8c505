/** The folder in which one server at a time keeps its world. */
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Timer } from '../clock';
import type { World } from '../world';
import { type SavedWorld, savedFormOf, savedWorldIn } from './savedWorld';

export class WorldFolder {
  /** Null where nobody has played yet. */
  readonly saved: SavedWorld | null = null;
  private readonly file: string;
  private readonly lock: string;
  private written = '';
  private kept?: { world: World; looking: Timer };

  /** Takes the folder for this process; throws, with a sentence for the player, when its world isn't to be had. */
  constructor(folder: string) {
    this.file = join(folder, 'world.json');
    this.lock = join(folder, 'in-use');
    mkdirSync(folder, { recursive: true });
    if (!takeLock(this.lock)) {
      throw new Error(`Another game is using the world in ${folder}; end that one, or play with --fresh.`);
    }
    if (!existsSync(this.file)) return;
    this.saved = savedWorldIn(textOf(this.file));
    if (this.saved) return;
    this.close();
    throw new Error(
      `The saved world ${this.file} can't be read; mend it, move it away, or play with --fresh.`,
    );
  }

  /** From now on every change is written. */
  keep(world: World): void {
    this.kept = {
      world,
      looking: world.real.every(world.settings.saveEvery * 1000, () => this.write(world)),
    };
  }

  close(): void {
    this.kept?.looking.cancel();
    if (this.kept) this.write(this.kept.world);
    rmSync(this.lock, { force: true });
  }

  /** Whole, and then renamed into place: a process that is killed leaves the last good world. */
  private write(world: World): void {
    const text = JSON.stringify(savedFormOf(world));
    if (text === this.written) return;
    this.written = text;
    try {
      writeFileSync(`${this.file}.new`, text, { flush: true });
      renameSync(`${this.file}.new`, this.file);
    } catch (error) {
      console.error(`The world can't be saved: ${error}`);
    }
  }
}

/** The lock names its process, for one that was killed can't take it away. */
function takeLock(lock: string): boolean {
  if (!isRunning(Number(textOf(lock)))) rmSync(lock, { force: true });
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (existsSync(lock)) return false;
    throw error;
  }
}

function isRunning(processId: number): boolean {
  try {
    return processId > 0 && process.kill(processId, 0);
  } catch {
    return false;
  }
}

/** Empty for a file that can't be read. */
function textOf(file: string): string {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return '';
  }
}

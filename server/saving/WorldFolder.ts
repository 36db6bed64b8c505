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
  private isFailing = false;
  private kept?: { world: World; looking: Timer };

  /** Takes the folder for this process; throws, with a sentence for the player, when its world isn't to be had. */
  constructor(folder: string) {
    this.file = join(folder, 'world.json');
    this.lock = join(folder, 'in-use');
    if (!take(folder, this.lock)) {
      throw new Error(
        `Another game is using the world in ${folder}; end that one, or play with --fresh. If none runs, delete ${this.lock}.`,
      );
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
      looking: world.real.every(world.settings.saveEvery * 1000, () => this.tryToWrite(world)),
    };
  }

  /** Throws, with a sentence for the player, when the last changes can't be saved. */
  close(): void {
    const { kept } = this;
    this.kept = undefined;
    kept?.looking.cancel();
    try {
      if (kept) this.write(kept.world);
    } catch (error) {
      throw new Error(
        `The world can't be saved, and what has happened since the last save is lost: ${error}`,
      );
    } finally {
      rmSync(this.lock, { force: true });
    }
  }

  /** A full disk is told once, not with every try. */
  private tryToWrite(world: World): void {
    try {
      this.write(world);
      if (this.isFailing) console.error('The world is saved again.');
      this.isFailing = false;
    } catch (error) {
      if (!this.isFailing) console.error(`The world can't be saved; the game keeps trying: ${error}`);
      this.isFailing = true;
    }
  }

  /** Whole, and then renamed into place: a process that is killed leaves the last good world. */
  private write(world: World): void {
    const text = JSON.stringify(savedFormOf(world));
    if (text === this.written) return;
    writeFileSync(`${this.file}.new`, text, { flush: true });
    renameSync(`${this.file}.new`, this.file);
    this.written = text;
  }
}

function take(folder: string, lock: string): boolean {
  try {
    mkdirSync(folder, { recursive: true });
    return takeLock(lock);
  } catch (error) {
    throw new Error(`The world can't be saved; play with --fresh, or mend this: ${error}`);
  }
}

/**
 * A process that is killed can't take its lock away, so the lock names the process: by its number, and by its start,
 * since numbers are given out again.
 */
function takeLock(lock: string): boolean {
  if (!isHeld(lock)) rmSync(lock, { force: true });
  try {
    writeFileSync(lock, `${process.pid} ${startOf(process.pid)}`, { flag: 'wx' });
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'EEXIST') return false;
    throw error;
  }
}

function isHeld(lock: string): boolean {
  const [number, start] = textOf(lock).split(' ');
  const holder = Number(number);
  // Older locks have only the number.
  const isSameProcess = start === undefined ? holder !== process.pid : start === startOf(holder);
  return isSameProcess && isRunning(holder);
}

/** In ticks since the machine started. Only Linux tells it; elsewhere it is empty. */
function startOf(processId: number): string {
  const status = textOf(`/proc/${processId}/stat`);
  // The program's name stands in brackets, and may hold blanks.
  const fieldsAfterName = status.slice(status.lastIndexOf(')') + 2).split(' ');
  return fieldsAfterName[19] ?? '';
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

/**
 * The game keeps its state in its modules, so a second one in the same process needs modules of its own. What a test
 * imports belongs to the first player; all others can only be played and heard.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

type Game = typeof import('./gamePlayer');

let bundle: Promise<string> | undefined;
let copies = 0;

export async function anotherGame(): Promise<Game> {
  bundle ??= bundleGame();
  copies += 1;
  // Each address is loaded anew.
  return import(`${await bundle}?copy=${copies}`);
}

async function bundleGame(): Promise<string> {
  const { build } = await import('esbuild');
  const folder = mkdtempSync(join(tmpdir(), 'another-game-'));
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  const outfile = join(folder, 'game.mjs');
  await build({
    entryPoints: ['play/driver/gamePlayer.ts'],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    target: 'es2022',
  });
  return pathToFileURL(outfile).href;
}

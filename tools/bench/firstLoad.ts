/** How much a browser must fetch before the first panel can speak. */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build } from 'esbuild';
import { pages } from '../pages';

/** The most that it may be, in bytes as they travel. */
export const firstLoadMark = 150_000;

/** In bytes as they travel; fonts don't count, nor do texts, which come in the player's own language. */
export async function firstLoad(): Promise<number> {
  const { metafile, outputFiles } = await build({ ...pages, write: false, metafile: true });
  const { outputs } = metafile;
  const launch = Object.keys(outputs).find(
    (path) => outputs[path].entryPoint === 'start/androidInBrowser.ts',
  );
  const waiting = ['index.html', 'startPage.css', 'startPage.js'].map((name) => `${pages.outdir}/${name}`);
  const needed = new Set(launch ? [...waiting, launch] : waiting);
  // A set takes in what is added on the way.
  for (const path of needed) {
    for (const { kind, path: part } of outputs[path].imports)
      if (kind === 'import-statement') needed.add(part);
  }

  let bytes = 0;
  for (const path of needed) {
    bytes += gzipSync(outputFiles.find((file) => file.path === resolve(path))?.contents ?? '').length;
    const texts = Object.keys(outputs[path].inputs).filter((file) =>
      /^game\/texts\/\w+\.generated/.test(file),
    );
    for (const text of texts) bytes -= gzipSync(readFileSync(text)).length;
  }
  return bytes;
}

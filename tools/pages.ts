/** How the pages are made: the start page first and small, the game in files that follow while it's read. */
import type { BuildOptions } from 'esbuild';
import { updateKey } from '../server/http/update';

export const pages = {
  entryPoints: [
    'start/index.html',
    'start/browser.html',
    'start/developer.html',
    'start/startPage.css',
    'start/chineseType.css',
    'start/startPage.ts',
    'start/soundMaker.ts',
    // With an ending, a browser shows the file instead of saving it.
    { in: 'NOTICE', out: 'NOTICE.txt' },
  ],
  entryNames: '[name]',
  outdir: 'build/pages',
  bundle: true,
  splitting: true,
  format: 'esm',
  target: 'es2022',
  minify: true,
  sourcemap: true,
  define: { UPDATE_KEY: JSON.stringify(updateKey()) },
  loader: { '': 'copy', '.html': 'copy', '.woff2': 'file' },
  logLevel: 'warning',
} satisfies BuildOptions;

/**
 * Takes pictures of every panel and every battle, to look at: `npm run screenshots`. After `--` may stand
 * `--language ru`, `--by-ear` for the frame around the focus, and words that the pictures' names must hold.
 * It names the texts that don't fit.
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { context, stop } from 'esbuild';
import { startServer } from '../server/server';
import { openBrowser } from './browser';
import { freePorts } from './freePorts';
import { pages } from './pages';
import type { Wishes } from './screenshots/looking';

const { values, positionals: words } = parseArgs({
  options: { language: { type: 'string', default: 'en' }, 'by-ear': { type: 'boolean', default: false } },
  allowPositionals: true,
});
const wishes: Wishes = { words, byEar: values['by-ear'] };
// The folder is emptied: what is no language must fail here, and not lead somewhere else.
const folder = `build/screenshots/${new Intl.Locale(values.language).baseName}`;
if (words.length === 0) rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });

/** The game server listens one port above; somebody else may be doing the same beside. */
const port = await freePorts();
const outdir = `build/screenshots/pages-${port}`;
await servePages();
const server = await startServer({
  port: port + 1,
  settings: { phasePace: 0.1, searchTime: 600 },
});
server.run('window open');

const browser = await openBrowser('--mute-audio');
const page = await browser.newPage({ viewport: { width: 1450, height: 700 }, locale: values.language });
let faults = 0;
page.on('pageerror', ({ message, stack }) => {
  faults += 1;
  console.error(stack ?? message);
});
await page.exposeFunction('tellServer', (command: string) => server.run(command));
await page.exposeFunction('takePicture', async (name: string, flaws: string[]) => {
  for (const flaw of flaws) console.log(`${name}, ${flaw.replaceAll('\n', ' ')}`);
  await page.screenshot({ path: `${folder}/${name}.png` });
});
await page.goto(`http://127.0.0.1:${port}/?account=test001`);
// The voice is the player's own matter.
await page.addStyleTag({ content: '.notice { display: none }' });
const missed: string[] = await page.evaluate(
  `import('./gallery.js').then(({ showAll }) => showAll(${JSON.stringify(wishes)}))`,
);
await browser.close();
await stop();
rmSync(outdir, { recursive: true });

writeIndex();
if (missed.length > 0) console.error(`No picture of ${missed.join(', ')}.`);
process.exit(faults + missed.length > 0 ? 1 : 0);

/** Built once, and with the names that make a fault readable. */
async function servePages(): Promise<void> {
  const entryPoints = [...pages.entryPoints, 'tools/screenshots/gallery.ts'];
  await (await context({ ...pages, entryPoints, outdir, minify: false, sourcemap: false })).rebuild();
  await (await context({})).serve({ host: '127.0.0.1', port, servedir: outdir });
}

function writeIndex(): void {
  const figures = readdirSync(folder)
    .filter((file) => file.endsWith('.png'))
    .map((file) => `<figure><img src="${file}"><figcaption>${file}</figcaption></figure>`);
  const style = `body { background: #1e2735; color: #f7f4ec; font: 16px sans-serif }
    figure { display: inline-block; width: 47%; margin: 1% } img { width: 100% }`;
  writeFileSync(`${folder}/index.html`, `<!doctype html><style>${style}</style>${figures.join('\n')}`);
  console.log(`${figures.length} pictures: ${pathToFileURL(`${folder}/index.html`)}`);
}

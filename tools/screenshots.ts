/** Takes pictures of every panel, to look at: `npm run screenshots`, or in another language with `-- ru`. */

import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { stop } from 'esbuild';
import { openBrowser } from './browser';
import { freePorts } from './freePorts';
import { serveGame } from './serve';

const [language = 'en'] = process.argv.slice(2);
const folder = `build/screenshots/${language}`;
/** The game server listens one port above; somebody else may be doing the same beside. */
const port = await freePorts();
const names: string[] = [];

const server = await serveGame(port, {}, 'tools/screenshots/gallery.ts');
const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: 1450, height: 700 }, locale: language });
page.on('pageerror', (error) => console.error(error.message));
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
await page.exposeFunction('takePicture', async (name: string) => {
  await page.screenshot({ path: `${folder}/${name}.png` });
  names.push(name);
});
await page.exposeFunction('endBattle', (isWon: boolean) =>
  server.run(`end test001 ${isWon ? 'win' : 'lose'}`),
);
await page.goto(`http://127.0.0.1:${port}/?account=test001`);
// The voice is the player's own matter.
await page.addStyleTag({ content: '.notice { display: none }' });
await page.evaluate("import('./gallery.js').then(({ showAll }) => showAll())");
await browser.close();

const figures = names.map(
  (name) => `<figure><img src="${name}.png"><figcaption>${name}</figcaption></figure>`,
);
const style = `body { background: #1e2735; color: #f7f4ec; font: 16px sans-serif }
  figure { display: inline-block; width: 47%; margin: 1% } img { width: 100% }`;
writeFileSync(`${folder}/index.html`, `<!doctype html><style>${style}</style>${figures.join('\n')}`);
console.log(`${names.length} pictures: ${pathToFileURL(`${folder}/index.html`)}`);
await stop();
process.exit();

/** Lays out all pictures with their names, at the size at which lists show them: `npm run pictures`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { atlases } from '../game/pictures/atlases';
import { drawingOf } from '../game/pictures/drawing';

const sections: string[] = [];
for (const [path, names] of Object.entries(atlases)) {
  // All drawings of an atlas start at once, and `Promise.all` below returns them in the order of
  // the names. The next atlas waits for them, so the sections keep their order too.
  const figures = names.map(
    async (name) => `<figure>${await drawingOf(`${path}#${name}`)}<figcaption>${name}</figcaption></figure>`,
  );
  sections.push(`<h2>${path}</h2>${(await Promise.all(figures)).join('')}`);
}
const style = `body { background: #1e2735; color: #f7f4ec; font: 13px sans-serif }
  figure { display: inline-block; width: 110px; margin: 6px; text-align: center; vertical-align: top }
  svg { width: 64px; height: 64px } figcaption { overflow-wrap: anywhere }`;
// With `recursive` a folder that is already there is no error, and the write below needs the
// folder.
mkdirSync('build', { recursive: true });
writeFileSync('build/pictures.html', `<!doctype html><style>${style}</style>${sections.join('\n')}`);
console.log(`All pictures: ${pathToFileURL('build/pictures.html')}`);

/**
 * Makes what is derived from the repository's own files: the compiled schemas, the texts by language,
 * the list of icons, and the index through which the game finds its panels, prefabs, scenes and handlers by name.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, statSync, utimesSync } from 'node:fs';
import { globSync, writeChanged } from './files';
import { cutPictures } from './pictures';
import { joinTexts } from './texts';

const generated = 'game/index.generated.ts';

/** Compiles the schemas unless every result is newer than its source. */
function compileSchemas(): void {
  const sources = globSync('game/proto/*.proto');
  const results = sources.map((source) => source.replace(/\.proto$/, '_pb.ts'));
  const changed = (file: string) => (existsSync(file) ? statSync(file).mtimeMs : 0);
  if (sources.every((source, i) => changed(results[i]) >= changed(source))) return;
  execFileSync('node_modules/.bin/buf', ['generate'], { stdio: 'inherit' });
  // The compiler leaves a file alone whose text stays the same.
  for (const result of results) utimesSync(result, new Date(), new Date());
}

/** A file is indexed when it exports something under its own name, or a folder's prefabs or scenes. */
function indexGame(): void {
  const imports: string[] = [];
  const lists: Record<string, string[]> = { components: [], handlers: [], prefabs: [], scenes: [] };
  for (const file of globSync('game/**/*.ts').sort()) {
    if (/\.(test|generated)\.ts$|_pb\.ts$/.test(file)) continue;
    const from = `./${file.slice('game/'.length, -'.ts'.length)}`;
    const name = from.slice(from.lastIndexOf('/') + 1);
    const text = readFileSync(file, 'utf8');
    if (new RegExp(`^export class ${name}(<.*>)? extends `, 'm').test(text)) {
      imports.push(`import { ${name} } from '${from}';`);
      lists.components.push(name);
    } else if (name.endsWith('Handler') && new RegExp(`^export const ${name}\\b`, 'm').test(text)) {
      imports.push(`import { ${name} } from '${from}';`);
      lists.handlers.push(name);
    } else if (name === 'prefabs' || name === 'scenes') {
      if (!new RegExp(`^export const ${name}\\b`, 'm').test(text)) continue;
      const alias = `${name}${lists[name].length}`;
      imports.push(`import { ${name} as ${alias} } from '${from}';`);
      lists[name].push(`...${alias}`);
    }
  }
  const parts = Object.entries(lists).map(
    ([name, entries]) => `export const ${name} = {\n${entries.map((entry) => `  ${entry},\n`).join('')}};\n`,
  );
  const text = `${imports.join('\n')}\n\n${parts.join('\n')}`;
  writeChanged(generated, text);
}

compileSchemas();
await joinTexts();
await cutPictures();
indexGame();

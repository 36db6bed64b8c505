import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { globSync, writeChanged } from './files';

type List = 'components' | 'handlers' | 'prefabs' | 'scenes';

/** Writes the index through which the game finds its panels, handlers, prefabs and scenes by name. */
export function indexGame(): void {
  const imports: string[] = [];
  const lists: Record<List, string[]> = { components: [], handlers: [], prefabs: [], scenes: [] };
  for (const file of globSync('game/**/*.ts').sort()) {
    if (/\.(test|generated)\.ts$|_pb\.ts$/.test(file)) continue;
    const name = basename(file, '.ts');
    const list = listOf(name, readFileSync(file, 'utf8'));
    if (!list) continue;
    const from = `./${file.slice('game/'.length, -'.ts'.length)}`;
    if (list === name) {
      // Every folder may have such a file.
      const alias = `${name}${lists[list].length}`;
      imports.push(`import { ${name} as ${alias} } from '${from}';`);
      lists[list].push(`...${alias}`);
    } else {
      imports.push(`import { ${name} } from '${from}';`);
      lists[list].push(name);
    }
  }
  const parts = Object.entries(lists).map(
    ([name, entries]) => `export const ${name} = {\n${entries.map((entry) => `  ${entry},\n`).join('')}};\n`,
  );
  writeChanged('game/index.generated.ts', `${imports.join('\n')}\n\n${parts.join('\n')}`);
}

/** A file is in the index for what it exports under its own name. */
function listOf(name: string, text: string): List | null {
  const exports = (what: string) => new RegExp(`^export ${what}`, 'm').test(text);
  if (exports(`class ${name}(<.*>)? extends `)) return 'components';
  if (!exports(`const ${name}\\b`)) return null;
  if (name === 'prefabs' || name === 'scenes') return name;
  return name.endsWith('Handler') ? 'handlers' : null;
}

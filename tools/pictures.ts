/** Cuts the game's pictures out of the icon package. */
import { readFileSync } from 'node:fs';
import { icons as drawings } from '@iconify-json/game-icons';
import { globSync, writeChanged } from './files';

/**
 * Lists the icons that the game uses, so that nobody has to: where panels are laid out, every quoted word
 * that names an icon; elsewhere those whose frame is named in full.
 */
export function collectIcons(): void {
  const names = new Set<string>();
  for (const file of globSync('game/**/*.ts')) {
    if (/\.(test|generated)\.ts$/.test(file)) continue;
    const layout = /\/(prefabs|scenes)\.ts$|\/layout\//.test(file);
    const pattern = layout ? /'([\w-]+)'/g : /image\/icons#([\w-]+)/g;
    for (const [, name] of readFileSync(file, 'utf8').matchAll(pattern)) {
      if (name in drawings.icons || name === 'redPoint') names.add(name);
    }
  }
  writeChanged(
    'game/pictures/icons.generated.ts',
    `export const icons = ${JSON.stringify([...names].sort())};\n`,
  );
}

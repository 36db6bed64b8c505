/** Cuts the game's pictures out of the icon package. */
import { mkdirSync, readFileSync } from 'node:fs';
import { globSync, writeChanged } from './files';

// An import would take ten times as long, at the start of every command.
const drawings: Record<string, { body: string }> = JSON.parse(
  readFileSync('node_modules/@iconify-json/game-icons/icons.json', 'utf8'),
).icons;

/**
 * Lists the icons that the game uses, so that nobody has to: where panels are laid out, every quoted word
 * that names an icon; elsewhere those whose frame is named in full.
 */
function collectIcons(): void {
  const names = new Set<string>();
  for (const file of globSync('game/**/*.ts')) {
    if (/\.(test|generated)\.ts$/.test(file)) continue;
    const layout = /\/(prefabs|scenes)\.ts$|\/layout\//.test(file);
    const pattern = layout ? /'([\w-]+)'/g : /image\/icons#([\w-]+)/g;
    for (const [, name] of readFileSync(file, 'utf8').matchAll(pattern)) {
      if (name in drawings) names.add(name);
    }
  }
  const list = JSON.stringify([...names].sort());
  writeChanged('game/pictures/icons.generated.ts', `export const icons: string[] = ${list};\n`);
}

/** Writes the shapes that each atlas needs into a file of its own. */
async function cutAtlases(): Promise<void> {
  const { sketches } = await import('../../game/pictures/atlases');
  const lines = Object.entries(sketches).map(([path, frames]) => {
    const shapes: Record<string, string> = {};
    for (const [frame, { icon }] of Object.entries(frames)) {
      for (const name of icon.replace(/#\d+/, '').split('+')) {
        if (name === '') continue;
        if (!(name in drawings)) throw new Error(`${path}: there is no icon ${name} for ${frame}.`);
        shapes[name] = drawings[name].body.replaceAll(' fill="currentColor"', '');
      }
    }
    const file = `${path.replace('image/', '').replaceAll('/', '-')}.generated`;
    writeChanged(`game/pictures/vectors/${file}.ts`, `export default ${JSON.stringify(shapes)};\n`);
    return `  '${path}': () => import('./vectors/${file}'),\n`;
  });
  writeChanged(
    'game/pictures/vectors.generated.ts',
    `export const vectors: Record<string, () => Promise<{ default: Record<string, string> }>> = {\n${lines.join('')}};\n`,
  );
}

export async function cutPictures(): Promise<void> {
  mkdirSync('game/pictures/vectors', { recursive: true });
  collectIcons();
  await cutAtlases();
}

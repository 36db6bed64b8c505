/** Draws a frame as SVG. The icons come in one file an atlas, when a screen first shows something of it. */
import { type Sketch, sketches } from './atlases';
import { paintings } from './paintings';
import { vectors } from './vectors.generated';

/** Bright enough to stand out from every surface of the game. */
const colours: Record<string, string> = {
  white: 'currentColor',
  grey: '#a9b4c4',
  red: '#ff8f80',
  orange: '#ffb066',
  gold: '#ffd23f',
  green: '#7fe0a0',
  blue: '#7db8ff',
  violet: '#c9a6ff',
  black: '#0b0e14',
};

const loaded: Record<string, Record<string, string>> = {};

/** For a frame that is named "<atlas path>#<frame>"; null when there is none. */
export async function drawingOf(frame: string): Promise<string | null> {
  const cut = frame.indexOf('#');
  const path = frame.slice(0, cut);
  const name = frame.slice(cut + 1);
  if (paintings[path]?.frames.includes(name)) return (await paintings[path].painter()).paint(name);
  const sketch = sketches[path]?.[name];
  return sketch ? draw(sketch, await iconsOf(path)) : null;
}

/** Even a second import of a file takes a turn of its own, and a new screen would be painted once without icons. */
async function iconsOf(atlas: string): Promise<Record<string, string>> {
  loaded[atlas] ??= (await vectors[atlas]()).default;
  return loaded[atlas];
}

function draw({ icon, colour, rim }: Sketch, paths: Record<string, string>): string {
  const [, name, number, over] = /^([^#+]*)(?:#(\d+))?(?:\+(.+))?$/.exec(icon) ?? [];
  const part = (shape: string, scale: number, y = 256) =>
    `<g transform="translate(${256 - 256 * scale} ${y - 256 * scale}) scale(${scale})">${paths[shape]}</g>`;
  const shapes: string[] = [];
  if (rim) {
    const stroke = `fill="none" stroke="${colours[rim]}" stroke-width="20"`;
    shapes.push(`<rect x="14" y="14" width="484" height="484" rx="96" ${stroke}/>`);
  }
  if (number && name) shapes.push(part(name, 0.62, 160));
  else if (over) shapes.push(`<g opacity="0.4">${part(name, 1)}</g>`, part(over, 0.55));
  else if (name) shapes.push(part(name, rim ? 0.76 : 1));
  if (number) {
    const [y, size] = name ? [490, 200] : [410, 440];
    shapes.push(
      `<text x="256" y="${y}" font-size="${size}" font-weight="700" text-anchor="middle">${number}</text>`,
    );
  }
  return `<svg viewBox="0 0 512 512" fill="${colours[colour]}">${shapes.join('')}</svg>`;
}

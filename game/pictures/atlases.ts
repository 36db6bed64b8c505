/** Which frames each atlas holds, and how each of them is drawn. */
import { pictures } from './frames';
import { paintings } from './paintings';

export interface Sketch {
  icon: string;
  colour: string;
  rim?: string;
}

export const sketches: Record<string, Record<string, Sketch>> = Object.fromEntries(
  Object.entries(pictures).map(([path, lines]) => [
    path,
    Object.fromEntries(lines.split('\n').flatMap(read)),
  ]),
);

export const atlases: Record<string, readonly string[]> = Object.fromEntries([
  ...Object.entries(sketches).map(([path, frames]) => [path, Object.keys(frames)]),
  ...Object.entries(paintings).map(([path, { frames }]) => [path, frames]),
]);

function read(line: string): [frame: string, Sketch][] {
  if (line === '') return [];
  const [look, frames] = line.split(': ');
  const [colour, rim] = look.split('+');
  return frames.split(', ').map((frame) => {
    // A frame's own name may hold a blank.
    const blank = frame.lastIndexOf(' ');
    return [frame.slice(0, blank), { icon: frame.slice(blank + 1), colour, ...(rim && { rim }) }];
  });
}

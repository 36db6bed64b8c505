/** How the focused item is told: its words, its frame, its cues. */
import { Label, type Node, type Point } from '../../platform/platform';

/** All that an item's labels say, with the note of a red dot. */
export function spokenText(item: Node): string {
  const lines = item.children.filter((child) => child.name.includes('Label')).map(lineOf);
  const text = lines.join(', \n');
  const dot = item.children.filter((child) => child.haveRedPoint).at(-1);
  if (!dot?.TTSString) return text;
  return dot.TTSPlayType === 1 ? dot.TTSString + text : `${text},${dot.TTSString}`;
}

/** A label that shows a state by its look alone keeps its place, but says nothing. */
function lineOf(label: Node): string {
  return label.name.includes('status0') ? '' : (label.component(Label)?.text ?? '');
}

export function moveFrame(frame: Node, item: Node): void {
  const besideFrame = (point: Point) => frame.parent?.toLocal(item.toWorld(point)) ?? item.toWorld(point);
  const { x, y } = besideFrame({ x: 0, y: 0 });
  const corner = besideFrame({ x: item.width / 2, y: item.height / 2 });
  frame.x = x;
  frame.y = y;
  frame.width = 2 * (corner.x - x);
  frame.height = 2 * (corner.y - y);
  frame.active = true;
}

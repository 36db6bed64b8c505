/** Fields in which one line is typed. The Enter key that ends it comes as a line break. */
import { type EditBox, platform } from '../../platform/platform';

export function lineIn(field: EditBox): string {
  return field.text.replace(/[\r\n]/g, '');
}

/** Whether the line is ended; if so, the field is put away, and the keys belong to the panel again. */
export function takeEnter(field: EditBox): boolean {
  const line = lineIn(field);
  if (line === field.text) return false;
  field.text = line;
  field.leave();
  field.node.active = false;
  platform.view.takeKeys();
  return true;
}

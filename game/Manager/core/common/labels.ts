/** Finds an item of a panel, or a text on it; writes texts. */
import { Label, type Node } from '../../../../platform/platform';

export function getPanelLayoutNode(panel: Node, name: string): Node | null {
  return panel.find(`Layout/${name}`);
}

export function getPanelLayoutLabel(panel: Node, name: string, labelName: string): Label | null {
  return panel.find(`Layout/${name}/${labelName}`)?.component(Label) ?? null;
}

/** Writes into the label at a path; where there is none, nothing happens. */
export function writeLabel(above: Node | null, path: string, text: string): void {
  const label = above?.find(path)?.component(Label);
  if (label) label.text = text;
}

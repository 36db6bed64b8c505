/** Finds an item of a panel, or a text on it. */
import { Label, type Node } from '../../../../platform/platform';

export function getPanelLayoutNode(panel: Node, name: string): Node | null {
  return panel.find(`Layout/${name}`);
}

export function getPanelLayoutLabel(panel: Node, name: string, labelName: string): Label | null {
  return panel.find(`Layout/${name}/${labelName}`)?.component(Label) ?? null;
}

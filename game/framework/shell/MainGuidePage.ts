import { Component, type Node } from '../../../platform/platform';

/** What the guide needs of the panel that it guides through. */
export interface GuidedPanel {
  node: Node;
  ttstype: number;
  list: { slots: readonly Node[]; topItems: readonly Node[]; items: readonly Node[] };
}

export class MainGuidePage extends Component {
  initPanel(_panel: GuidedPanel): void {}
}

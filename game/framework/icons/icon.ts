import { Component } from '../../../platform/platform';

/** A small picture that a panel puts into one of its places, as large as there is room. */
export abstract class Icon extends Component {
  setIconNodeScale(scale: number): void {
    this.node.scaleX = scale;
    this.node.scaleY = scale;
  }

  /** Shows parts of it, or hides them. */
  protected reveal(isShown: boolean, ...names: string[]): void {
    for (const part of this.node.children) if (names.includes(part.name)) part.active = isShown;
  }
}

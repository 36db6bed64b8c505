/** Follows a clip through a picture of its spectrum, which has a cell for each sixtieth of a second. */
import { Component, type Frame, platform, Sprite } from '../../../platform/platform';

const _samplePerRow = 16;

export class MusicVisualizer extends Component {
  /** The cell of this moment; the columns are shares of the picture's width. */
  cell = { row: 0, startCol: 0, endCol: 0 };
  private began = 0;

  follow(spectrum: Frame): void {
    const sprite = this.node.component(Sprite);
    if (sprite) sprite.frame = spectrum;
    this.began = platform.clock.now();
  }

  override update(): void {
    const cell = Math.floor(((platform.clock.now() - this.began) / 1000) * 60);
    const column = cell % _samplePerRow;
    this.cell = {
      row: Math.floor(cell / _samplePerRow),
      startCol: column / _samplePerRow,
      endCol: (column + 1) / _samplePerRow,
    };
  }
}

/** What the lists of chapters and of stages share: a row is locked, or it tells its stars. */
import type { Node } from '../../platform/platform';
import { type Text, type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';

interface Progress {
  name: Text;
  picture: string;
  isOpen: boolean;
  won: number;
  most: number;
}

export abstract class ProgressList<Row> extends touch<Row> {
  /** Says why a row is locked. */
  protected abstract readonly lockNote: number;
  protected abstract readonly pictureNode: string;

  protected showProgress(slot: Node, { name, picture, isOpen, won, most }: Progress): Texts {
    void this.paint(
      slot.find(this.pictureNode),
      `image/battle/battleLoneHero/bg/${picture}${isOpen ? '' : '_un'}`,
    );
    this.reveal(slot.find('star'), isOpen);
    this.reveal(slot.find('lock'), !isOpen);
    return {
      Label1: name,
      Label3: isOpen ? getStringByTag(1500042, { num3: won, num4: most }) : '',
      Label2: isOpen ? '' : this.lockNote,
      string: isOpen ? `(${won}/${most})` : '',
    };
  }
}

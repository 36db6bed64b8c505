/** A page of several texts that share one place: each is there while it has the focus. */
import { touch } from '../framework/touch';

export abstract class TextBlocks extends touch {
  private labelArr: readonly string[] = [];

  showTexts(texts: readonly string[]): void {
    const blocks = this.node.find('Layout');
    const [first, ...others] = blocks?.children ?? [];
    for (const other of others) other.destroyNow();
    for (const _text of texts.slice(1)) blocks?.add(first.clone());
    this.labelArr = texts;
    this.show();
  }

  /** While the focus is elsewhere, on the return item for instance, the last text stays. */
  override selectItem(): void {
    const { focused } = this.list;
    const shown = this.slots.find((block) => block === focused) ?? this.slots.at(-1);
    for (const [place, block] of this.slots.entries()) {
      this.write(block, { Label1: block === shown ? this.labelArr[place] : '' });
    }
    super.selectItem();
  }
}

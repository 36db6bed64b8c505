/** What the panels keep on nodes. */
import type { Node } from '../../platform/platform';

declare module '../../platform/platform' {
  interface NodeProperties {
    /** On an item's button: the item's place in its list. */
    selectIdx?: number;
    /** On a menu's node: its items. */
    touchList?: Node[];
    /** On an item's child that shows a red dot: what is said about it, before (1) or after the item's text. */
    haveRedPoint?: boolean;
    TTSString?: string;
    TTSPlayType?: 1 | 2;
  }
}

/** The medals; those that the player has come first. */
import { itemDataModel } from '../bag/itemDataModel';
import type { Medal } from '../bag/itemKinds';
import { touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';

/**
 * Lists the medals with how many the player has and the total. It sorts a copy, because sort works
 * in place and would reorder the shared medalModel.
 */
export class CollectionmedalListPanel extends touch<Medal> {
  argsPanelData(): void {
    this.showRows([...itemDataModel.medalModel].sort(heldFirst), ({ icon, name, count, total }, item) => {
      this.paint(item.find('icon'), `image/itemIcon/medaliconPlist#${icon}`);
      return {
        Label1: getStringByTag(1400015, { num1: count }),
        Label2: name,
        Label3: getStringByTag(2800002, { num1: total }),
      };
    });
  }

  back = 'collectionroom/CollectionroommailPanel';
}

/**
 * Compares only whether medals are held: counts of 5 and 2 tie, and types, then quality decide,
 * while 3 against 0 gives -1 and puts the held one first.
 */
function heldFirst(one: Medal, other: Medal): number {
  return (
    Math.sign(other.count) - Math.sign(one.count) || one.types - other.types || one.quality - other.quality
  );
}

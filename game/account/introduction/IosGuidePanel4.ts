/*
 * Sets no next page, so a double tap leads nowhere.
 */
import { GuidePage } from './guidePage';

export class IosGuidePanel4 extends GuidePage {
  protected override text = 2130004;
}

/*
 * Gives GuidePage its text, and IosGuidePanel2 to follow it.
 */
import { GuidePage } from './guidePage';

export class IosGuidePanel1 extends GuidePage {
  protected override text = 2130001;
  protected override next = 'account/IosGuidePanel2';
}

/*
 * Gives GuidePage its text, and IosGuidePanel3 to follow it.
 */
import { GuidePage } from './guidePage';

export class IosGuidePanel2 extends GuidePage {
  protected override text = 2130002;
  protected override next = 'account/IosGuidePanel3';
}

/*
 * Ends this chain of pages: a double tap opens the login.
 */
import { GuidePage } from './guidePage';

export class IosGuidePanel3 extends GuidePage {
  protected override text = 2130003;
  protected override next = 'account/LoginPanel';
}

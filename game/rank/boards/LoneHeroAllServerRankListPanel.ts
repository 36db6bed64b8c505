/*
 * Shows the stars of all servers; without rewards, a chosen row only brings the
 * BoardPanel_noRewards text.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class LoneHeroAllServerRankListPanel extends BoardPanel {
  protected kind = boardKinds.stars;
  protected isGlobal = true;
  back = 'battleLoneHero/LoneHeroRankListSelectPanel';
}

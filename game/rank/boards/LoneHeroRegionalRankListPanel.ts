/*
 * Shows the stars of the player's region, read from getGdStarDataArea, and has no rewards to open.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class LoneHeroRegionalRankListPanel extends BoardPanel {
  protected kind = boardKinds.stars;
  protected isGlobal = false;
  back = 'battleLoneHero/LoneHeroRankListSelectPanel';
}

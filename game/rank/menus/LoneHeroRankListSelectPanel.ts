/*
 * Names the regional and the all-server star board of the Lone Hero, and the panel to return to.
 */
import { BoardMenu } from '../boardMenu';

export class LoneHeroRankListSelectPanel extends BoardMenu {
  protected regional = 'battleLoneHero/LoneHeroRegionalRankListPanel';
  protected allServers = 'battleLoneHero/LoneHeroAllServerRankListPanel';
  back = 'battleLoneHero/LoneHeroMainPanel';
}

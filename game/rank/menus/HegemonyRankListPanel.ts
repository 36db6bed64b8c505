/*
 * Names the regional and the all-server hegemony board, and the panel to return to.
 */
import { BoardMenu } from '../boardMenu';

export class HegemonyRankListPanel extends BoardMenu {
  protected regional = 'battleHegemony/HegemonyRankPanel';
  protected allServers = 'battleHegemony/HegemonyAllServerRankPanel';
  back = 'battleHegemony/HegemonyMainPanel';
}

/*
 * Shows the tiers of all servers; the period it is opened with goes into both the request and the
 * reward check.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class HegemonyAllServerRankPanel extends BoardPanel {
  protected kind = boardKinds.tier;
  protected isGlobal = true;
  protected override rewards = { type: 9, source: 'battleHegemony/HegemonyAllServerRankPanel' };
  back = 'battleHegemony/HegemonyRankListPanel';
}

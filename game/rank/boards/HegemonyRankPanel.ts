/*
 * Shows the tiers of the player's region; rewards of type 10 lead back here by the path in source.
 */
import { boardKinds } from '../boardKinds';
import { BoardPanel } from '../boardPanel';

export class HegemonyRankPanel extends BoardPanel {
  protected kind = boardKinds.tier;
  protected isGlobal = false;
  protected override rewards = { type: 10, source: 'battleHegemony/HegemonyRankPanel' };
  back = 'battleHegemony/HegemonyRankListPanel';
}

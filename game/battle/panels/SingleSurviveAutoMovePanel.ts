/*
 * Lists the places that the game data holds for a map and starts the walk to the one chosen.
 * Opening the list stops a walk under way, even if no place is found.
 */
import { platform } from '../../../platform/platform';
import type { PlaceRow } from '../../config/map_partcfg';
import { getStringByTag } from '../../texts/stringGet';
import { GamePVPBattleMap } from '../field/map/GamePVPBattleMap';
import { gameFBDataModel } from '../gameFBDataModel';
import { PanelOverBattle } from './panelOverBattle';

/** The places of the map to which the player can let himself be led. */
export class SingleSurviveAutoMovePanel extends PanelOverBattle<PlaceRow> {
  argsPanelData(mapId: number): void {
    // Without a map id there is nothing to list, and a walk under way isn't stopped.
    if (!mapId) {
      this.dismiss();
      return;
    }
    const places = gameFBDataModel.getAutoMovePosByID(mapId);
    this.offerReturnOnlyToSight();
    this.showRows(places, ({ name }) => ({ Label1: name }));
    if (places.length === 0) this.say(getStringByTag('battle_noPlaces'));
    map()?.stopAutoMove();
  }

  onRow(place: PlaceRow): void {
    this.dismiss();
    map()?.startAutoMove(place);
  }
}

/**
 * Looked up at each call; where the scene has no such map, stopping and starting do nothing.
 */
function map(): GamePVPBattleMap | null | undefined {
  return platform.scenes.root?.find('Canvas')?.component(GamePVPBattleMap);
}

/** The whole game as a start file takes it: everything that is found by name. */
import type { Content } from '../platform/platform';
import { tiledMaps } from './battle/field/map/tiledMaps';
import { components, handlers, prefabs, scenes } from './index.generated';
import { startLaunch } from './launch';
import { useHandlers } from './net/handlers';
import { atlases } from './pictures/atlases';
import { sounds } from './sounds/recipes';
import { getStringByTag } from './texts/stringGet';

export const game: Content = {
  components,
  prefabs,
  scenes,
  tiledMaps,
  atlases,
  sounds,
  textOf: getStringByTag,
};

/** Lets the features hear the server. */
export function takeHandlers(): void {
  useHandlers(handlers);
}

/** For machines on which the whole game is there from the start. */
export function startGame(): void {
  takeHandlers();
  startLaunch();
}

/** The whole game as a start file takes it: everything that is found by name. */
import { type Content, platform } from '../platform/platform';
import { components, handlers, prefabs, scenes } from './index.generated';
import { watchScriptErrors } from './Manager/core/scriptErrors';
import { useHandlers } from './net/handlers';
import { atlases } from './pictures/atlases';
import { sounds } from './sounds/recipes';
import { getStringByTag } from './texts/stringGet';

export const game: Content = { components, prefabs, scenes, atlases, sounds, textOf: getStringByTag };

/** Called by a start file as soon as the platform stands beneath the game. */
export function startGame(): void {
  watchScriptErrors();
  useHandlers(handlers);
  platform.scenes.load('preLoadScene');
}

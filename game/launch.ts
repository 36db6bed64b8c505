/** The game's beginning: what it needs for its first words. Everything else is fetched while they are heard. */
import { type Content, platform } from '../platform/platform';
import { scenes } from './framework/scenes';
import { GameHotUpdatePanel } from './hot/GameHotUpdatePanel';
import { watchScriptErrors } from './Manager/core/scriptErrors';
import { TTSManager } from './Manager/core/TTSManager';
import { atlases } from './pictures/atlases';
import { sounds } from './sounds/recipes';
import { getStringByTag } from './texts/stringGet';

const developmentServer = 1;

export const launch = {
  components: { TTSManager, GameHotUpdatePanel },
  prefabs: {},
  scenes: { preLoadScene: scenes.preLoadScene },
  atlases,
  sounds,
  textOf: getStringByTag,
  async rest() {
    const { game, takeHandlers } = await import('./game');
    takeHandlers();
    return game;
  },
} satisfies Content;

/** Called by a start file as soon as the platform stands beneath the game. */
export function startLaunch(): void {
  watchScriptErrors();
  platform.scenes.load('preLoadScene', () => {
    platform.scenes.preload('GameLoginScene');
    bringOverlay();
  });
}

/** The overlay comes with the rest of the game and stays through every scene; voice messages travel only with it. */
async function bringOverlay(): Promise<void> {
  const hasControls = platform.profile.serverSelect === developmentServer;
  const overlay = await platform.assets.prefab(`prefabs/overlay/${hasControls ? 'developers/' : ''}GMBTN`);
  if (overlay) platform.scenes.keep(overlay.create());
  else platform.clock.after(5000, bringOverlay);
}

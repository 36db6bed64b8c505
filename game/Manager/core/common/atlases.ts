/** Pictures that a panel needs before it can fill its items. */
import { type Atlas, platform } from '../../../../platform/platform';
import { GlobalTTSManager } from '../root';

/** Calls back only when the atlas has loaded. */
export async function startloadAtlas(path: string, done: (atlas: Atlas) => void): Promise<void> {
  const atlas = await platform.assets.atlas(path);
  if (atlas) done(atlas);
  else platform.log(`no atlas ${path}`);
}

/** Calls back once, with the atlases in the order of their paths; a missing one is said aloud instead. */
export async function loadMultipleAtlases(
  paths: readonly string[],
  done: (atlases: Atlas[]) => void,
): Promise<void> {
  const atlases = await Promise.all(paths.map((path) => platform.assets.atlas(path)));
  const missing = paths.filter((_, place) => !atlases[place]);
  for (const path of missing) {
    platform.log(`no atlas ${path}`);
    GlobalTTSManager.TTSShowTipsSpeak(`加载图集报错 pathAtlas：${path}`);
  }
  if (missing.length === 0) done(atlases.filter((atlas) => atlas !== null));
}

/** What an update has brought comes before what the game was built with. */
import { languages } from '../game/texts/languages';
import { useNewerTexts } from '../game/texts/stringGet';
import type { DrawingOf } from '../platform/browser/drawing/looks';
import type { Files } from '../platform/types';

/** The whole game in one script, as `androidInBrowser.ts` bundles it. Only a signed update can bring one. */
export async function newerGame(
  files: Files,
): Promise<{ start(screenReader: boolean): Promise<void> } | null> {
  // This may be that very script.
  const script = import.meta.url.startsWith('blob:')
    ? null
    : await addressOf(files, 'game.js', 'text/javascript');
  return script ? import(script) : null;
}

/** "texts/<language>.txt" holds wordings as the game's own files do. */
export async function takeNewerTexts(files: Files): Promise<void> {
  for (const language of languages) {
    const lines = await textOf(files, `texts/${language}.txt`);
    if (lines) useNewerTexts(language, lines);
  }
}

/** Of two recipes for one sound the first counts. */
export async function withNewerSounds(files: Files, recipes: string): Promise<string> {
  return `${await textOf(files, 'sounds/recipes.txt')}\n[recipes]\n${recipes}`;
}

/** The frame "image/icons#house" is the file "image/icons/house.png". */
export function withNewerPictures(files: Files, drawingOf: DrawingOf): DrawingOf {
  return async (frame) => {
    const picture = await addressOf(files, `${frame.replace('#', '/')}.png`, 'image/png');
    return picture
      ? `<svg viewBox="0 0 1 1"><image href="${picture}" width="1" height="1"/></svg>`
      : drawingOf(frame);
  };
}

async function textOf(files: Files, path: string): Promise<string> {
  return new TextDecoder().decode((await files.read(path)) ?? undefined);
}

async function addressOf(files: Files, path: string, type: string): Promise<string | null> {
  const data = await files.read(path);
  return data && URL.createObjectURL(new Blob([data as Uint8Array<ArrayBuffer>], { type }));
}

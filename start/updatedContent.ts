/** What an update has brought comes before what the game was built with. */
import { languages } from '../game/texts/languages';
import { useNewerTexts } from '../game/texts/stringGet';
import type { Bytes } from '../platform/browser/bytes';
import type { DrawingOf } from '../platform/browser/drawing/looks';
import type { Files } from '../platform/types';

type Reader = Pick<Files, 'read'>;

/** Whether an update has brought this very script. */
export const isUpdate = import.meta.url.startsWith('blob:');

/** The whole game in one script, as `androidInBrowser.ts` bundles it. Only a signed update can bring one. */
export async function newerGame(
  files: Reader,
): Promise<{ start(screenReader: boolean, context: AudioContext): Promise<void> } | null> {
  const script = isUpdate ? null : await addressOf(files, 'game.js', 'text/javascript');
  return script ? import(script) : null;
}

/** "texts/<language>.txt" holds wordings as the game's own files do. */
export async function takeNewerTexts(files: Reader): Promise<void> {
  for (const language of languages) {
    const lines = await textOf(files, `texts/${language}.txt`);
    if (lines) useNewerTexts(language, lines);
  }
}

/** Of two recipes for one sound the first counts. */
export async function withNewerSounds(files: Reader, recipes: string): Promise<string> {
  return `${await textOf(files, 'sounds/recipes.txt')}\n[recipes]\n${recipes}`;
}

/** The frame "image/icons#house" is the file "image/icons/house.png". */
export function withNewerPictures(files: Reader, drawingOf: DrawingOf): DrawingOf {
  // An address holds its picture in memory for as long as the page is open: each frame gets only one.
  const addresses = new Map<string, Promise<string | null>>();
  return async (frame) => {
    const address = addresses.get(frame) ?? addressOf(files, `${frame.replace('#', '/')}.png`, 'image/png');
    addresses.set(frame, address);
    const picture = await address;
    return picture
      ? `<svg viewBox="0 0 1 1"><image href="${picture}" width="1" height="1"/></svg>`
      : drawingOf(frame);
  };
}

async function textOf(files: Reader, path: string): Promise<string> {
  return new TextDecoder().decode((await files.read(path)) ?? undefined);
}

async function addressOf(files: Reader, path: string, type: string): Promise<string | null> {
  const data = await files.read(path);
  return data && URL.createObjectURL(new Blob([data as Bytes], { type }));
}

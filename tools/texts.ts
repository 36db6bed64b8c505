/** Joins the wordings: `game/texts/<block>.<language>` of every feature become one module a language. */
import { readFileSync } from 'node:fs';
import { languages } from '../game/texts/languages';
import { globSync, writeChanged } from './files';

export interface Wording {
  tag: string;
  text: string;
  file: string;
}

/** Every text of a language, in the order of the files. */
export function wordings(language: string): Wording[] {
  const files = globSync(`game/texts/*.${language}`).sort();
  return files.flatMap((file) =>
    readFileSync(file, 'utf8')
      .split('\n')
      .filter((line) => line !== '')
      .map((line) => {
        const [tag, text] = line.split('\t');
        if (!text) throw new Error(`${file}: "${line}" is not a tag, a tab and a text.`);
        return { tag, text, file };
      }),
  );
}

export function joinTexts(): void {
  for (const language of languages) {
    const lines = wordings(language).map(({ tag, text }) => `${tag}\t${text}`);
    writeChanged(
      `game/texts/${language}.generated.ts`,
      `export default ${JSON.stringify(lines.join('\n'))};\n`,
    );
  }
}

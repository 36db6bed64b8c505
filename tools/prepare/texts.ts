/** Joins the wordings: `game/texts/<block>.<language>` of every feature become one module a language. */
import { readFileSync, utimesSync } from 'node:fs';
import { range } from '../../game/config/rows';
import { type Language, languages } from '../../game/texts/languages';
import { fill } from '../../game/texts/placeholders';
import { areCurrent, globSync, writeChanged } from './files';
import { traditionalConverter } from './traditional';

interface Wording {
  tag: string;
  text: string;
  file: string;
}

/** Every text of a language, in the order of the files. */
export function wordings(language: Language): Wording[] {
  const files = globSync(`game/texts/*.${language}`).sort();
  return files.flatMap((file) =>
    readFileSync(file, 'utf8')
      // Editors on Windows may put a mark before the first line, and a carriage return behind each.
      .split(/^\uFEFF|\r?\n/)
      .filter((line) => line !== '')
      .flatMap((line) => {
        const [tag, text] = line.split('\t');
        if (!text) throw new Error(`${file}: "${line}" is not a tag, a tab and a text.`);
        return seriesOf(tag, text, language).map((wording) => ({ ...wording, file }));
      }),
  );
}

/** "701..710" is ten tags; in their text "{#}" counts from 1, "{#20}" from 20, and "{#|star|stars}" is the word for it. */
function seriesOf(tags: string, text: string, language: Language): Omit<Wording, 'file'>[] {
  const [first, last] = tags.split('..').map(Number);
  if (last === undefined) return [{ tag: tags, text }];
  const from = Number(/\{#(\d+)/.exec(text)?.[1] ?? 1);
  const counted = text.replace(/\{#\d*/g, '{count');
  return range(first, last).map((tag, place) => ({
    tag: String(tag),
    text: fill(counted, { count: from + place }, language),
  }));
}

export async function joinTexts(): Promise<void> {
  for (const language of languages) {
    if (language !== 'traditional') write(language, wordings(language));
  }
  await writeTraditional();
}

/** Chinese is worded once, in simplified signs; only what differs by more than signs has a wording of its own. */
async function writeTraditional(): Promise<void> {
  const joined = joinedFile('traditional');
  const sources = ['china', 'traditional'].flatMap((language) => globSync(`game/texts/*.${language}`));
  if (areCurrent([joined], [...sources, 'tools/prepare/traditional.ts'])) return;

  const convert = await traditionalConverter();
  const own = wordings('traditional');
  const worded = new Set(own.map(({ tag }) => tag));
  const others = wordings('china').filter(({ tag }) => !worded.has(tag));
  write('traditional', [...own, ...others.map((wording) => ({ ...wording, text: convert(wording.text) }))]);
  // The file may have stayed as it was, and must still count as new.
  utimesSync(joined, new Date(), new Date());
}

function write(language: string, texts: Wording[]): void {
  const lines = texts.map(({ tag, text }) => `${tag}\t${text}`);
  writeChanged(joinedFile(language), `export default ${JSON.stringify(lines.join('\n'))};\n`);
}

function joinedFile(language: string): string {
  return `game/texts/${language}.generated.ts`;
}

/** Turns tags into the words of the player's language, and into the names of sounds. */
import { whole_soundcfg } from '../config/whole_soundcfg';
import { globalData } from '../Manager/core/globalData';
import { debuglog } from '../Manager/core/log';
import china from './china.generated';
import english from './english.generated';
import type { Language } from './languages';
import { fill, type Values } from './placeholders';

/** English stands in for what a language lacks, and Chinese may be needed before anything can be fetched. */
const columns: Partial<Record<string, Map<string, string>>> = { china: read(china), english: read(english) };

const newer: typeof columns = {};

const others: Record<Exclude<Language, 'china' | 'english'>, () => Promise<{ default: string }>> = {
  arab: () => import('./arab.generated'),
  danish: () => import('./danish.generated'),
  france: () => import('./france.generated'),
  german: () => import('./german.generated'),
  indonesia: () => import('./indonesia.generated'),
  portugal: () => import('./portugal.generated'),
  russian: () => import('./russian.generated'),
  spain: () => import('./spain.generated'),
  traditional: () => import('./traditional.generated'),
  turkey: () => import('./turkey.generated'),
  yuenan: () => import('./yuenan.generated'),
};

/** Fetches the texts of a language. Until they are there, or when they can't be had, English stands in. */
export async function fetchTexts(language: Language): Promise<void> {
  if (language === 'china' || language === 'english') return;
  try {
    columns[language] ??= read((await others[language]()).default);
  } catch {
    debuglog(`the ${language} texts have not come`);
  }
}

/** Wordings that an update has brought; they come before the built ones. */
export function useNewerTexts(language: Language, lines: string): void {
  newer[language] = read(lines);
}

/** Changes the game's language as soon as its texts are there. */
export async function useLanguage(language: Language): Promise<void> {
  await fetchTexts(language);
  globalData.GlobalData_Translate = language;
}

/** The empty text means that no such text exists: mails rely on it to tell a tag from a title of their own. */
export function getStringByTag(tag: number | string | null | undefined, values: Values = {}): string {
  if (!tag) {
    debuglog('getStringByTag: empty tag');
    return '';
  }
  const language = globalData.GlobalData_Translate;
  const own = wordingOf(language, tag);
  if (!own) debuglog(`getStringByTag: no ${language} text ${tag}`);
  const text = own || (wordingOf('english', tag) ?? '');
  return fill(text.replaceAll('\\n', '\n'), values, own ? language : 'english');
}

/** The event behind a sound tag; undefined means that there is none. */
export function getAudioByTag(tag: number | string | null | undefined): string | undefined {
  const row = tag ? whole_soundcfg[Number(tag)] : undefined;
  if (!row) debuglog(`getAudioByTag: no sound ${tag}`);
  return row?.china;
}

function wordingOf(language: string, tag: number | string): string | undefined {
  return newer[language]?.get(String(tag)) ?? columns[language]?.get(String(tag));
}

/** A line a text: tag, tab, text. */
function read(lines: string): Map<string, string> {
  return new Map(
    lines.split('\n').map((line) => {
      const tab = line.indexOf('\t');
      return [line.slice(0, tab), line.slice(tab + 1)];
    }),
  );
}

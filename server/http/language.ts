/** The language in which a page speaks to its reader: his browser's, as in the game. */
import { type Wording, wordings } from './wordings';

export interface Language {
  code: string;
  say(what: keyof Wording, value?: string | number): string;
}

/** The first that there is of those which a browser accepts: "de-CH,de;q=0.9,en;q=0.8". */
export function languageFor(accepted = ''): Language {
  const codes = accepted.toLowerCase().split(',').map(codeOf);
  const code = codes.find((one) => Object.hasOwn(wordings, one)) ?? 'en';
  return { code, say: (what, value = '') => wordings[code][what].split('{}').join(String(value)) };
}

function codeOf(wish: string): string {
  const [language, variety] = wish.trim().split(/[-;]/);
  if (language !== 'zh') return language;
  return ['hant', 'tw', 'hk', 'mo'].includes(variety) ? 'zh-Hant' : 'zh-Hans';
}

/** Which of the browser's voices reads a text. */

export type Reader = Pick<SpeechSynthesisUtterance, 'voice' | 'lang'>;

/** `home` is the language of the player's browser, such as "pt-BR". */
export function createVoices(home: string) {
  // A Linux machine may have 13,000 voices, and looking through them takes as long as a frame.
  const chosen = new Map<string, Reader>();
  const forget = () => chosen.clear();
  speechSynthesis.onvoiceschanged = forget;
  return {
    forget,
    readerOf(language: string): Reader {
      // Indonesian has an older name too, which no voice bears.
      const reader = chosen.get(language) ?? choose(new Intl.Locale(language).toString(), home);
      if (reader.voice) chosen.set(language, reader);
      return reader;
    },
  };
}

function choose(language: string, home: string): Reader {
  /** In this order, each only where it leaves a voice over. */
  const wishes: ((voice: SpeechSynthesisVoice) => boolean)[] = [
    // The machine's own answer soonest, and tell nobody what they read.
    (voice) => voice.localService,
    (voice) => voice.default,
    (voice) => tagOf(voice) === home,
    (voice) => tagOf(voice) === language,
    (voice) => tagOf(voice) === spokenIn(language),
    // Linux has a hundred disguises for each voice, such as "Arabic+Robosoft3".
    (voice) => !voice.name.includes('+'),
    // Not a dialect, such as "en-GB-SCOTLAND".
    (voice) => tagOf(voice).length <= 5,
    // Most American voices of a Mac are jokes.
    (voice) => voice.name.startsWith('Samantha'),
  ];
  const voices = speechSynthesis.getVoices();
  let left = voices.filter((voice) => spokenIn(tagOf(voice)) === spokenIn(language));
  for (const wish of wishes) left = left.some(wish) ? left.filter(wish) : left;
  const [best] = left;
  // Safari calls all its voices default ones. The real one reads if none is named.
  if (best && voices.filter((voice) => voice.default).length > 1) return { voice: null, lang: best.lang };
  // Phones go by the language alone.
  return { voice: best ?? null, lang: spokenIn(home) === spokenIn(language) ? home : language };
}

/** Linux calls Mandarin "cmn", and a new Mac calls the Chinese of Hong Kong "yue-HK". */
function tagOf({ lang }: SpeechSynthesisVoice): string {
  return lang.replace('_', '-').replace(/^(cmn|yue(?=-HK))/, 'zh');
}

function spokenIn(tag: string): string {
  return tag.split('-')[0];
}

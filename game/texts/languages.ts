/** The languages of the game, under the names that configuration and tables use, with their codes. */
export const languageCodes = {
  arab: 'ar',
  china: 'zh-Hans',
  danish: 'da',
  english: 'en',
  france: 'fr',
  german: 'de',
  indonesia: 'id',
  portugal: 'pt-PT', // Plain 'pt' counts zero as one: "0 ponto".
  russian: 'ru',
  spain: 'es',
  traditional: 'zh-Hant',
  turkey: 'tr',
  yuenan: 'vi',
} as const;

export type Language = keyof typeof languageCodes;

export const languages = Object.keys(languageCodes) as Language[];

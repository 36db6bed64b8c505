/** Which column of the text table a phone's language means, and in which voice a column is spoken. */
import type { Language } from '../../../texts/languages';
import { fetchTexts } from '../../../texts/stringGet';
import { globalData } from '../globalData';
import { GlobalTTSManager } from '../root';

const GlobalData_IosLanList: Record<string, Language | undefined> = {
  en: 'english',
  ru: 'russian',
  es: 'spain',
  pt: 'portugal',
  tr: 'turkey',
  id: 'indonesia',
  in: 'indonesia',
  da: 'danish',
  de: 'german',
  fr: 'france',
  vi: 'yuenan',
  ar: 'arab',
};

const scripts: Record<string, Language | undefined> = { Hant: 'traditional', Hans: 'china' };

/** "in-ID" and "de-CN" are the voices that the phone's speech service knows. */
const GlobalData_IosCFiLanList: Record<string, string> = {
  china: 'zh-CN',
  english: 'en-US',
  russian: 'ru-RU',
  spain: 'es-ES',
  portugal: 'pt-PT',
  turkey: 'tr-TR',
  indonesia: 'in-ID',
  danish: 'da-DK',
  german: 'de-CN',
  france: 'fr-FR',
  yuenan: 'vi-VN',
  arab: 'ar-SA',
};

/** Whether the game has texts for a language such as "de-DE". */
export function hasTexts(locale: string): boolean {
  const [language] = locale.split('-');
  return language === 'zh' || language in GlobalData_IosLanList;
}

/** Chooses the text column from the device's language. */
export function initIOSLanguName(): Language {
  const [language, script] = GlobalTTSManager._lancode.split('-');
  const column = (language === 'zh' ? scripts[script] : GlobalData_IosLanList[language]) ?? 'english';
  globalData.GlobalData_Translate = column;
  fetchTexts(column);
  return column;
}

/** The locale in which the texts of a column are spoken. */
export function initIOSCountyFindLan(column: string): string {
  if (column in GlobalData_IosCFiLanList) return GlobalData_IosCFiLanList[column];
  if (GlobalTTSManager._lancode === 'zh-Hant-HK') return 'zh-HK';
  return GlobalTTSManager._lancode === 'zh-Hant-TW' ? 'zh-TW' : 'en-US';
}

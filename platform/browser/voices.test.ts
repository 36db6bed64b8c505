/*
 * Checks which voice `createVoices` picks, on made-up machines. Short lists of names and tags
 * become the voices of a fake `speechSynthesis`, and each case asks a fresh `createVoices` for one
 * reader. The first test looks at the name of the voice, the second at the language that is handed
 * over when no voice is named.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createVoices } from './voices';

/** In lines such as "own* de-DE": a star marks a default voice, and a voice that is online sends the text away. */
function voicesOf(list: string) {
  return list
    .trim()
    .split(/\s*,\s*/)
    .map((each) => {
      // The name is matched lazily, so that a star lands in its own group, and the tag is what
      // follows the last space: "Eddy (English (UK)) en-GB" keeps its inner spaces. A malformed
      // entry fails the test at once.
      const [, name, star, lang] = /^(.*?)(\*?) (\S+)$/.exec(each) ?? assert.fail(each);
      return { name, lang, default: star !== '', localService: !name.startsWith('online') };
    });
}

const linux =
  'Arabic+Robosoft3 ar, Arabic ar, Cantonese yue, Chinese+Andrea cmn, Chinese (Pinyin) cmn-LATN-PINYIN, Chinese cmn, Lancaster en-GB-X-GBCLAN, ' +
  'America+Andy en-US, Caribbean en-029, Britain en-GB, America en-US, Belgium fr-BE, France fr-FR, Latvia ru-LV, Russian ru';
const mac =
  'Polish* pl-PL, Albert en-US, Daniel en-GB, Eddy (English (UK)) en-GB, Samantha en-US, Zarvox en-US, Amélie fr-CA, Thomas fr-FR';
const safari =
  'Albert* en-US, Amélie* fr-CA, Daniel* en-GB, Samantha* en-US, Thomas* fr-FR, Sinji* yue-HK, Meijia* zh-TW';

test('a text is read by the player’s own voice, or else by the plainest of the machine’s', () => {
  // Home, the text's language, the voices, the expected name. With the Mac's list and a Polish
  // home, no English voice is default or Polish; "en-US" leaves Albert, Samantha and Zarvox, and
  // the last wish takes Samantha.
  const cases = [
    ['en-US', 'en-US', 'online en-US, German de-DE, British en_GB', 'British'],
    ['en-US', 'en-US', 'online British en-GB, online American en-US', 'online American'],
    ['en-US', 'en-US', 'German de-DE', undefined],
    ['en-US', 'en-US', 'Lancaster en-GB-X-GBCLAN, Britain en-GB', 'Britain'],
    ['pt-BR', 'pt-PT', 'Joana pt-PT, Luciana pt-BR', 'Luciana'],
    ['en-GB', 'en-US', 'David en-US, Hazel en-GB, George* en-GB', 'George'],
    ['pl-PL', 'en-US', mac, 'Samantha'],
    ['en-GB', 'en-US', mac, 'Daniel'],
    ['ar-SA', 'ar-SA', linux, 'Arabic'],
    ['zh-CN', 'zh-CN', linux, 'Chinese'],
    ['en-AU', 'en-US', linux, 'America'],
    ['en-GB', 'en-US', linux, 'Britain'],
    ['fr', 'fr-FR', linux, 'France'],
    ['ru-RU', 'ru-RU', linux, 'Russian'],
  ] as const;
  for (const [home, language, list, reader] of cases) {
    // Must come before `createVoices`, which sets its handler on this object.
    Object.assign(globalThis, { speechSynthesis: { getVoices: () => voicesOf(list) } });
    assert.equal(
      createVoices(home).readerOf(language).voice?.name,
      reader,
      `${language} in ${home}: ${list}`,
    );
  }
});

test('Safari and phones choose the voice themselves, by the player’s region where it speaks the text’s language', () => {
  // The last column is the voice's own tag where several are default, so "yue-HK" comes back
  // unchanged though it is compared as "zh-HK".
  const cases = [
    ['en-GB', 'en-US', safari, 'en-GB'],
    ['pl-PL', 'en-US', safari, 'en-US'],
    ['fr-BE', 'fr-FR', safari, 'fr-FR'],
    ['zh-HK', 'zh-HK', safari, 'yue-HK'],
    ['pt-BR', 'pt-PT', 'English en-US', 'pt-BR'],
    ['en-US', 'in-ID', 'English en-US', 'id-ID'],
  ] as const;
  for (const [home, language, list, lang] of cases) {
    Object.assign(globalThis, { speechSynthesis: { getVoices: () => voicesOf(list) } });
    assert.deepEqual(createVoices(home).readerOf(language), { voice: null, lang }, `${language} in ${home}`);
  }
});

/*
 * Checks the wordings of all languages against the English ones, and then the lookup, the filling
 * of placeholders and the joining of words with the real texts. The lookups read the current
 * language from `globalData`, so a test awaits `useLanguage` before it asks for words. That
 * language, the newer wordings and the noted log lines are shared and outlast the test that set
 * them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { usePlatform } from '../../platform/current';
import type { Platform } from '../../platform/platform';
import { wordings } from '../../tools/prepare/texts';
import { globalData } from '../Manager/core/globalData';
import { afterNumber, counted, decimal, inSeconds, listed } from './joining';
import { type Language, languages } from './languages';
import { fill } from './placeholders';
import { getAudioByTag, getStringByTag, useLanguage, useNewerTexts } from './stringGet';

/**
 * Collects what the game logs; the last test counts it.
 */
const lines: string[] = [];
// Only the parts of a platform that these tests need are given, hence the cast. It must be in
// place before a lookup has something to log.
usePlatform({
  log: (line: string) => lines.push(line),
  profile: { system: 'other', serverSelect: 0 },
  clock: { now: () => 0 },
} as unknown as Platform);

/** The names in braces, each once. */
const placeholders = (text: string) => [...new Set(text.match(/\{\w*/g))].sort().join();

test('each language has every tag once, with the placeholders of the English text', () => {
  const english = new Map(wordings('english').map(({ tag, text }) => [tag, text]));
  // Faults are gathered over all languages, so one run shows every text that needs work.
  const faults: string[] = [];
  for (const language of languages) {
    const seen = new Map<string, string>();
    for (const { tag, text, file } of wordings(language)) {
      if (seen.has(tag)) faults.push(`${tag} stands in ${seen.get(tag)} and in ${file}`);
      seen.set(tag, file);
      // Only the opening of a placeholder is compared: "{num1|hour|hours}" counts as "{num1", so a
      // language may list as many forms as it needs.
      const original = english.get(tag);
      if (original === undefined) faults.push(`${file}: ${tag} has no English text`);
      else if (placeholders(text) !== placeholders(original))
        faults.push(`${file}: ${tag} has other placeholders`);
    }
    // Traditional Chinese is made from the simplified.
    if (language !== 'traditional') {
      // The loop above finds tags that English lacks; this one finds those that the language
      // lacks.
      for (const tag of english.keys()) if (!seen.has(tag)) faults.push(`${tag} has no ${language} text`);
    }
  }
  assert.deepEqual(faults, []);
});

test('a tag is looked up in the language of the moment, then in English', async () => {
  await useLanguage('danish');
  assert.equal(getStringByTag(1000046), 'Tyskland');
  assert.equal(getStringByTag('1000046'), 'Tyskland');
  // The update brings English wordings only. Danish keeps its own word for 1300040, since the
  // player's language comes before a newer English text, while the tag without a Danish text falls
  // back to English.
  useNewerTexts('english', '1300040\tNever mind\nuntranslated\tOnly in English');
  assert.equal(getStringByTag(1300040), 'Annuller');
  assert.equal(getStringByTag('untranslated'), 'Only in English');
  assert.equal(globalData.GlobalData_Translate, 'danish');
  await useLanguage('china');
  assert.equal(getStringByTag(1300040), '取消');
  await useLanguage('traditional');
  assert.equal(getStringByTag(1000046), '德國');
  assert.equal(getStringByTag(1100006, { num1: 3, num2: 5 }), '體力，3，上限5');
});

test('traditional Chinese means what the simplified does, also where computers use a word otherwise', async () => {
  await useLanguage('traditional');
  // Passing `getStringByTag` itself to map would hand it the index as its values.
  const told = [1300016, 2100003, 900055, 2700009, 1100001].map((tag) => getStringByTag(tag));
  assert.deepEqual(told, ['刪除帳號', '遠程武器', '對方不在線上。', '第1週第1名獎勵：', '主選單']);
});

test('values take the places that bear their names', async () => {
  await useLanguage('english');
  assert.equal(getStringByTag(1100006, { num1: 3, num2: 2.5 }), 'Energy, 3 of 2.5');
  // "$&" would mean the matched text in an ordinary replacement string; it must arrive as it is. A
  // placeholder without a value stays, and a value without a placeholder is ignored.
  assert.equal(getStringByTag(1100006, { num2: '$&', other: 1 }), 'Energy, {num1} of $&');
  assert.match(getStringByTag('1300037'), /^Welcome/);
});

test('a word takes the form that its number asks for, in every language', () => {
  const cases: [Language, words: string, told: string][] = [
    ['english', 'hour|hours', '1 hour, 2 hours, 5 hours, 21 hours'],
    ['russian', 'час|часа|часов', '1 час, 2 часа, 5 часов, 21 час'],
    ['arab', 'صفر|ساعة|ساعتان|ساعات|ساعة|ساعة', '1 ساعة, 2 ساعتان, 5 ساعات, 21 ساعة'],
    ['china', '小时', '1 小时, 2 小时, 5 小时, 21 小时'],
  ];
  for (const [language, words, told] of cases) {
    // The number picks the plural category, and the category's place among those of the language
    // picks the word. Thus 21 takes the first word in Russian, like 1, but the second in English.
    const tell = (num1: number) => fill(`{num1} {num1|${words}}`, { num1 }, language);
    assert.equal([1, 2, 5, 21].map(tell).join(', '), told);
  }
});

test('words, numbers and dates are joined as each language does it', async () => {
  const cases: [Language, told: string][] = [
    ['english', 'A 60, B 40 × 1; 1 second; December 2'],
    ['russian', 'A 60, B 40 × 1; 1 секунда; 2 декабря'],
    ['china', 'A60B 40 × 1; 1秒; 12月2日'],
  ];
  for (const [language, told] of cases) {
    await useLanguage(language);
    // The empty part must vanish without leaving a separator. "B 40" ends in a digit and so gets
    // "× 1", in Chinese too, where "A" and 60 simply run together.
    const goods = listed(['', counted('A', 60), counted('B 40', 1)]);
    assert.equal([goods, inSeconds(1), getStringByTag(1200064, { num1: 12, num2: 2 })].join('; '), told);
  }
});

test('amounts are said as each language says them', async () => {
  const cases: [Language, told: string][] = [
    ['english', '1.5 seconds; 1.50 seconds; 2 seconds; 2 hours; Honour medal; Honour medals; Bandage'],
    ['russian', '1,5 секунды; 1,50 секунды; 2 секунды; 2 часа; медаль почёта; медалей почёта; Бинт'],
    ['arab', '1.5 ثانية; 1.50 ثانية; ثانيتان; ساعتان; من أوسمة الشرف; من أوسمة الشرف; ضمادة'],
    ['china', '1.5秒; 1.50秒; 2秒; 2小时; 荣誉勋章; 荣誉勋章; 绷带'],
  ];
  const [medal, bandage] = [2800004, 12005015];
  for (const [language, told] of cases) {
    await useLanguage(language);
    // `decimal` gives a text, "1,50" in Russian; its comma is turned back into a point before the
    // plural form is chosen.
    const times = [...[1.5, decimal(1.5, 2), 2].map(inSeconds), getStringByTag(1700015, { num1: 2 })];
    // The bandage is not something one pays with, so its name stays the same whatever the number.
    const things = [afterNumber(1, medal), afterNumber(5, medal), afterNumber(5, bandage)];
    assert.equal([...times, ...things].map((text) => text.trim()).join('; '), told);
  }
});

test('a counted name is the name itself where a language has no forms', async () => {
  await useLanguage('china');
  // These are the keys of `means` in joining.ts; a new means of payment has to be added here as
  // well to be checked.
  for (const name of [1, 3, 4, 1700032, 2800004, 2800005, 12005020, 12005021, 12005022, 12005032])
    assert.equal(afterNumber(2, name), getStringByTag(name));
});

test('what has no text or sound is silent, and noted', () => {
  // Earlier tests have logged too. The array is emptied rather than replaced, because the
  // platform's log function keeps writing to this one.
  lines.length = 0;
  for (const tag of [0, '', null, undefined, 77, 'A title of its own']) {
    assert.equal(getStringByTag(tag, { num1: 1 }), '');
    assert.equal(getAudioByTag(tag), undefined);
  }
  // Six tags, each looked up once as a text and once as a sound, leave one note per lookup.
  assert.equal(lines.length, 12);
  assert.equal(getAudioByTag(200003), 'KQ_UI_Deny');
});

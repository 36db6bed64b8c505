import assert from 'node:assert/strict';
import { test } from 'node:test';
import { languageCodes, languages } from '../game/texts/languages';
import { fetchTexts } from '../game/texts/stringGet';
import { wordings } from '../tools/prepare/texts';
import { launch } from './play';

const loneHero = '1100013';

test('the first word is in the language of the phone, though its texts are still on their way', async () => {
  const onSlowLine = { get: () => new Promise<never>(() => {}) };
  const player = await launch({ account: 'test001', language: 'de', ...onSlowLine });
  await player.hears('Das Spiel startet');
  // Whenever these texts come, the language changes, even if the next play has begun.
  await fetchTexts('german');
});

test('a game server that can’t be reached is told in the language of the phone, too', async () => {
  const get = async () => ({ status: 'no answer' as const, body: '' });
  const player = await launch({ account: 'test001', language: 'da', get });
  await fetchTexts('danish');
  await player.hears('Ingen forbindelse');
});

test('a phone of each language hears the main menu in its own words, by its own voice', async () => {
  // Traditional Chinese is made when the game is built.
  for (const column of languages.filter((one) => one !== 'traditional')) {
    const [language] = languageCodes[column].split('-');
    // The words come from a file of their own, which takes real time.
    await fetchTexts(column);
    const player = await launch({ account: 'test001', language, country: 'DE' });
    const { speaker } = player.ends;
    const { speak } = speaker;
    const voices = new Set<string>();
    speaker.speak = (text, how, ended) => {
      voices.add(new Intl.Locale(how.language).language);
      speak(text, how, ended);
    };
    await player.hears(wordings(column).find(({ tag }) => tag === loneHero)?.text ?? column, 10);
    assert.deepEqual([...voices], [language]);
  }
});

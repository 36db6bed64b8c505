/** Fills the places that a text leaves open for names and numbers. */
import { type Language, languageCodes } from './languages';

export type Values = Record<string, number | string>;

/**
 * "{num1}" is the value itself. "{num1|hour|hours}" is the word that goes with it, chosen from the forms that
 * the language has, in the order of `forms`: Russian lists three of them, Arabic all six. In a form, "#" is the number,
 * for a language that leaves it out of some: Arabic says "two days" in one word.
 * "{num1#January|February}" is the first word for 1, the second for 2.
 */
export function fill(text: string, values: Values, language: Language): string {
  return text.replace(/\{(\w+)(?:([|#])([^}]+))?\}/g, (place, name: string, sign?: string, list = '') => {
    if (!Object.hasOwn(values, name)) return place;
    const [value, words] = [values[name], list.split('|')];
    if (sign === '#') return words[Number(value) - 1] ?? String(value);
    const said = typeof value === 'number' ? written(value, language) : value;
    return sign ? wordFor(said, words, language).replace('#', () => said) : said;
  });
}

/** A number with the decimal sign of the language: a German voice takes "1.5" for the first of May. */
export function written(number: number, language: Language, decimals?: number): string {
  const digits = decimals === undefined ? String(number) : number.toFixed(decimals);
  return digits.replace(
    '.',
    () => (0.5).toLocaleString(languageCodes[language], { numberingSystem: 'latn' })[1],
  );
}

const forms = ['zero', 'one', 'two', 'few', 'many', 'other'] as const;

function wordFor(number: string, words: string[], language: Language): string {
  const rules = new Intl.PluralRules(languageCodes[language]);
  const { pluralCategories } = rules.resolvedOptions();
  const own = forms.filter((form) => pluralCategories.includes(form));
  return words[own.indexOf(rules.select(Number(number.replace(',', '.'))))] ?? words[words.length - 1];
}

/** One walk of the long wander. All about it follows from its seed. */
import { BuildChannel } from '../../game/config/buildChannels';
import { fetchTexts } from '../../game/texts/stringGet';
import type { PlayOptions } from '../../play/play';
import { Dice } from '../../play/wandering/dice';
import { type Fault, reached, type Temper, Wanderer } from '../../play/wandering/Wanderer';
import { quick } from '../../server/settings';

/**
 * Travels to the parent process as a message, so it can hold only plain data.
 */
export interface Report {
  who: string;
  gestures: number;
  panels: string[];
  faults: Fault[];
}

/**
 * The keys are for the report, the values are the accounts that log in.
 */
const accounts = { played: 'test001', fresh: 'test051', nameless: 'test095' };
const tempers = {
  curious: { whims: 0.1, fighting: 0.9, cuts: 0.003, events: 0.005 },
  hasty: { whims: 0.4, fighting: 0.95, hurry: 0.6, cuts: 0.01, events: 0.02 },
  unlucky: { whims: 0.1, fighting: 0.95, hurry: 0.2, cuts: 0.05, events: 0.05, delays: 0.02 },
  unanswered: { whims: 0.1, fighting: 0.9, hurry: 0.2, cuts: 0.003, events: 0.01, delays: 0.05 },
  warlike: {
    whims: 0.1,
    fighting: 0.997,
    hurry: 0.5,
    cuts: 0.01,
    events: 0.001,
    delays: 0.003,
    battles: 0.3,
  },
} satisfies Record<string, Temper>;
const builds = {
  phone: {},
  'phone with wallets': { build: { hotUpdataSele: BuildChannel.main } },
  'other phone': { build: { system: 'ios' } },
  desktop: { start: 'page' },
} satisfies Record<string, Partial<PlayOptions>>;
const languages = { en: 'english', zh: 'china', de: 'german', ru: 'russian', ar: 'arab' } as const;

/**
 * Both come as text from the parent process, the seed first.
 */
const [seed, gestures] = process.argv.slice(2).map(Number);
// The wanderer has dice of the same seed.
const dice = new Dice(-seed);
/**
 * Naming a key again puts it into the draw once more: with "played" twice on top of the three
 * accounts, it is three of five entries.
 */
const keyOf = <Table extends object>(table: Table, ...likelier: (keyof Table)[]) =>
  dice.oneOf([...(Object.keys(table) as (keyof Table)[]), ...likelier]);
/**
 * The draws from here on share one row of dice. Another order, a draw more or a new table entry
 * makes the same seed a different walk.
 */
const account = keyOf(accounts, 'played', 'played');
const temper = keyOf(tempers);
const build = keyOf(builds, 'phone', 'phone');
/**
 * English is four of the eight entries.
 */
const language = keyOf(languages, 'en', 'en', 'en');
const screenReader = dice.hits(0.6);
const settings = dice.oneOf([{}, quick]);

// Else the texts would come by the real clock.
await fetchTexts(languages[language]);
/**
 * The game gets the short key, such as "de"; the long name was only for fetching the texts.
 */
const options = { ...builds[build], account: accounts[account], seed, language, screenReader };
const wanderer = await Wanderer.setOut({ ...options, serving: { settings } }, tempers[temper]);
await wanderer.wander(gestures);

/**
 * `who` names all the draws but `settings`, and the parent prints it beside the seed.
 */
const report: Report = {
  who: [temper, account, screenReader ? 'by ear' : 'by sight', build, language].join(', '),
  gestures: wanderer.gestures,
  panels: [...reached(true), ...reached(false)],
  faults: wanderer.faults,
};
// Leaves only once the report has been handed over, since an earlier exit could lose it, and the
// parent would then count the walk as a fault. Started by hand, without a parent, there is no
// `send`, and nothing is reported.
process.send?.(report, () => process.exit());

/** Words and numbers that follow each other. Chinese writes them in one run; in other languages a voice would stumble. */
import { globalData } from '../Manager/core/globalData';
import { written } from './placeholders';
import { getStringByTag } from './stringGet';

type Part = number | string;

/** "60 Diamonds" */
export function spaced(...parts: Part[]): string {
  return joinedBy('joining_words', parts);
}

/** "Gold 2000, Bandage 1" */
export function listed(parts: readonly Part[]): string {
  return joinedBy('joining_list', parts);
}

/** "Entry pass, Z3 blueprint": without numbers between them, names are kept apart in Chinese too. */
export function namesListed(names: readonly string[]): string {
  return joinedBy('joining_names', names);
}

/** "1 hour 30 minutes"; Arabic has an "and" between them. */
export function timesAdded(...times: string[]): string {
  return joinedBy('joining_times', times);
}

/** "Bandage 1"; but one of "Supply crate 40" must not be heard as "Supply crate 401". */
export function counted(name: string, count: number): string {
  return /\d$/.test(name) ? `${name} × ${count}` : spaced(name, count);
}

/** "1 second", "2 seconds": the unit's text is told the number that it follows. */
export function withUnit(number: Part, unit: number): string {
  return getStringByTag('joining_unit', { number, unit: getStringByTag(unit, { num1: number }) });
}

/** "1.5" or "1,5"; with `decimals`, just so many follow the sign. */
export function decimal(number: number, decimals?: number): string {
  return written(number, globalData.GlobalData_Translate, decimals);
}

/** What prices are counted in, by the tags of the names. */
const means: Partial<Record<number, string>> = {
  1: 'diamonds',
  3: 'gold',
  4: 'energy',
  1700032: 'points',
  2800004: 'honourMedals',
  2800005: 'braveryMedals',
  12005020: 'silverTickets',
  12005021: 'goldTickets',
  12005022: 'nameCards',
  12005032: 'treasureTickets',
};

/** A name in the form that it takes behind this number. Only what one pays with is ever told there. */
export function afterNumber(num1: number, name: number): string {
  return getStringByTag(means[name] ? `afterNumber_${means[name]}` : name, { num1 });
}

export function inSeconds(seconds: Part): string {
  return withUnit(seconds, 1900003);
}

function joinedBy(tag: string, parts: readonly Part[]): string {
  const [first = '', ...others] = parts.map(String).filter((part) => part !== '');
  return others.reduce((before, next) => getStringByTag(tag, { before, next }), first);
}

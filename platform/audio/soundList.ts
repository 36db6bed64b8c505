/**
 * Every sound that the game knows, read from its own description: recipes by name, what a word in a name
 * changes, which state of an object an event listens to, how loud and how far each family is heard.
 */
import { changeSound, readRecipe } from './recipe';
import type { Sound } from './sound';

export interface SoundList {
  /** The sound of an event whose object is in these states; null for an unknown name. */
  find(event: string, stateOf: StateOf): FoundSound | null;
  familyOf(event: string): Family;
  /** What an event silences, if that is its work. */
  stopOf(event: string): Stop | null;
  /** Whether some sound listens to this switch and its state, or to this parameter. */
  knows(group: string, state?: string): boolean;
}

/** What a switch or parameter is set to on the object in question. */
type StateOf = (group: string) => string | number | undefined;

export interface FoundSound {
  /** The event with the states that it listens to: equal keys sound alike. */
  key: string;
  sound: Sound;
}

export interface Family {
  /** The parameter that sets its volume. */
  volume: string;
  /** Share of the ordinary loudness. */
  level: number;
  /** Nothing is heard from further away. */
  reach: number;
}

export interface Stop {
  silences: RegExp;
  /** Posted on this object it silences all objects. */
  everywhereFrom: number;
}

interface Listening {
  group: string;
  events: RegExp;
  /** States in order; those of a parameter begin at a figure, and the first one holds until it is set. */
  states: { name: string; from: number }[];
}

export function createSoundList(description: string): SoundList {
  const parts = partsOf(description);
  const recipes = recipesOf(parts.recipes);
  const words = parts.words.map(([name, ...changes]) => ({
    name: new RegExp(name),
    changes: changes.join(' '),
  }));
  const families = parts.families.map(([events, volume, level, reach]) => ({
    events: nameForm(events),
    family: { volume, level: Number(level) / 100, reach: reach ? Number(reach) : Number.POSITIVE_INFINITY },
  }));
  const stops = parts.stops.map(([event, silences, from]) => ({
    event,
    stop: { silences: nameForm(silences), everywhereFrom: Number(from) },
  }));
  const listening = parts.states.map(listeningOf);
  const found = new Map<string, FoundSound | null>();

  function make(key: string): FoundSound | null {
    const recipe = recipes.find(({ name }) => name.test(key));
    if (!recipe) return null;
    const sound = readRecipe(recipe.text);
    for (const { name, changes } of words) {
      const word = key.match(name);
      if (word) changeSound(sound, changes, figureOf(word, name));
    }
    sound.level *= list.familyOf(key).level;
    return { key, sound };
  }

  const list: SoundList = {
    find(event, stateOf) {
      const states = listening
        .filter(({ events }) => events.test(event))
        .map((one) => stateName(one, stateOf));
      const key = [event, ...states].join(':');
      let sound = found.get(key);
      if (sound === undefined) {
        sound = make(key);
        found.set(key, sound);
      }
      return sound;
    },
    familyOf(event) {
      const found = families.find(({ events }) => events.test(event));
      if (!found) throw new Error(`No family of sounds takes ${event}.`);
      return found.family;
    },
    stopOf: (event) => stops.find((one) => one.event === event)?.stop ?? null,
    knows(group, state) {
      const known = listening.filter((one) => one.group === group);
      if (state !== undefined) return known.some(({ states }) => states.some(({ name }) => name === state));
      return known.length > 0 || families.some(({ family }) => family.volume === group);
    },
  };
  return list;
}

type Part = 'recipes' | 'words' | 'states' | 'families' | 'stops';

/** "[part]" begins a part of the description, "#" a remark; all else is lines of words. */
function partsOf(description: string): Record<Part, string[][]> {
  const parts: Record<Part, string[][]> = { recipes: [], words: [], states: [], families: [], stops: [] };
  let lines = parts.recipes;
  for (const line of description.split('\n')) {
    const title = line.match(/^\[(\w+)\]$/)?.[1];
    if (title) lines = parts[title as Part];
    else if (line.trim() && !line.startsWith('#')) lines.push(line.split(/\s+/));
  }
  return parts;
}

/** Indented names follow the beginning that stands above them. */
function recipesOf(lines: string[][]): { name: RegExp; text: string }[] {
  const recipes: { name: RegExp; text: string }[] = [];
  let beginning = '';
  for (const [first, name, ...text] of lines) {
    if (first) beginning = first;
    else recipes.push({ name: nameForm(beginning + name), text: text.join(' ') });
  }
  return recipes;
}

/** "*" is any text; states may follow every name. */
function nameForm(name: string): RegExp {
  return new RegExp(`^${name.replaceAll('*', '.*')}(:.*)?$`);
}

/** What the brackets have caught: a figure, or a word's place in their list. */
function figureOf(word: RegExpMatchArray, name: RegExp): number {
  const caught = word[1];
  if (caught === undefined || /^\d+$/.test(caught)) return Number(caught ?? 0);
  const list = name.source.match(/\((\w+(\|\w+)+)\)/)?.[1] ?? '';
  return list.split('|').indexOf(caught);
}

function listeningOf([group, events, ...states]: string[]): Listening {
  return {
    group,
    events: nameForm(events),
    states: states.map((state) => {
      const [name, from] = state.split('=');
      return { name, from: Number(from) };
    }),
  };
}

function stateName({ group, states }: Listening, stateOf: StateOf): string {
  const value = stateOf(group);
  if (typeof value !== 'number') return value ?? states[0].name;
  const reached = states.filter(({ from }) => from <= value);
  return reached.reduce((best, state) => (state.from > best.from ? state : best), reached[0] ?? states[0])
    .name;
}

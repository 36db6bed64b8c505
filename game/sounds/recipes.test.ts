/*
 * Looks up the events of the sound table, and the names put together from them, in the list built
 * from the recipes, and measures what comes out. The names are gathered once, when the module
 * loads, and the tests pick from them with patterns or ranges of ids. Each test goes through
 * `find`, which turns a name into a sound; most then synthesise it and judge its samples or its
 * spectrogram. Comparisons collect their failures in a list first, so one run names all pairs that
 * are too close.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createSoundList, type FoundSound } from '../../platform/audio/soundList';
import { synthesise } from '../../platform/audio/synthesiser';
import { fromBehind } from '../../platform/browser/sound/behind';
import { difference, type Spectrogram, spectrogramOf } from '../../tools/sounds/spectrogram';
import { whole_soundcfg } from '../config/whole_soundcfg';
import { sounds } from './recipes';

/**
 * Samples a second. Synthesis and spectrogram must be given the same figure, unless a change of
 * pitch is wanted, as in the test of sounds from behind.
 */
const rate = 24000;
const list = createSoundList(sounds);
/**
 * The table lists these beside the events, but they are states of the ground. They are taken out
 * of `events` and come back as the states behind a footstep's colon.
 */
const materials = ['Grass', 'Mud', 'Brick', 'Dirt', 'Concrete', 'Stone', 'Tile', 'Wood', 'Medal', 'Carpet'];
const table = Object.values(whole_soundcfg).map(({ id, china }) => ({ id, event: china.trim() }));
/**
 * Several ids may share an event, so the set keeps each name once. Events that stop others have no
 * sound of their own to look up.
 */
const events = [...new Set(table.map(({ event }) => event))].filter(
  (event) => !materials.includes(event) && !list.stopOf(event),
);

/** States may follow the name: "KQ_PlayerHealth:Hurt". */
function find(name: string): FoundSound {
  // "Play_KQ_Player_Footstep_Level0:Mud" gives the event and the states ["Mud"]. For each group
  // that is asked about, the first state known in it is the answer; a group that knows none, such
  // as the walking direction here, gets undefined.
  const [event, ...states] = name.split(':');
  const found = list.find(event, (group) => states.find((state) => list.knows(group, state)));
  assert.ok(found, `nothing sounds for ${name}`);
  return found;
}

const named = (form: RegExp) => events.filter((event) => form.test(event));
/**
 * Both ends of the range belong to it. This reads the table itself, so unlike `named` it leaves
 * out neither materials nor stopping events.
 */
const tagged = (from: number, to: number) => [
  ...new Set(table.filter(({ id }) => id >= from && id <= to).map(({ event }) => event)),
];
/**
 * The rules add a layer for the endings _1 to _4; _0 is the plain hit.
 */
const hits = (event: string) => [0, 1, 2, 3, 4].map((skill) => `${event}_${skill}`);
/**
 * The digit follows without an underscore, because the rules catch it right behind the name:
 * "KQ_Player_PlaceChange3" gets length*{1-0.2n}, which is 0.4.
 */
const levels = (event: string) => [0, 1, 2, 3, 4].map((level) => `${event}${level}`);

const trained = [
  'Play_KQ_Player_Footstep_Level',
  'KQ_Player_PlaceChange',
  'KQ_Gun_amsr_change',
  'KQ_Gun_amsr_reload',
  ...named(/^KQ_Gun_reload1_amsr_/),
];
const hitEvents = ['KQ_UI_UnderAttack', 'KQ_Hitmarker_3P_P', 'KQ_Hitmarker_3P_V', ...named(/_Hit$/)];

test('every event of the table, and every name that battles put together, has its sound', () => {
  const composed = [...trained.flatMap(levels), ...hitEvents.flatMap(hits)];
  const ofOthers = ['KQ_Gun_change', 'KQ_Gun_reload', ...named(/^KQ_Gun_reload1_(?!amsr)/)];
  // Names without "amsr" are tried at level 1 only, while the trained ones go through all five
  // levels.
  for (const event of [...events, ...composed, ...ofOthers.map((name) => `${name}1`)]) find(event);
  assert.equal(find('KQ_UI_Global_Revive').sound.markers[0]?.label, 'Revive');
  assert.ok(find('KQ_UI_ALLKill_Success').sound.seconds < 2);
});

test('training shortens the sound with the action', () => {
  for (const event of trained) {
    // Sorting from long to short must leave the order as it is; equal neighbours would pass here,
    // so the next check asks for a real difference between the ends.
    const lengths = levels(event).map((name) => find(name).sound.seconds);
    assert.deepEqual(
      [...lengths].sort((a, b) => b - a),
      lengths,
      event,
    );
    // At level 4 the rules leave 1 - 0.14 × 4 = 0.44 of a footstep and 1 - 0.2 × 4 = 0.2 of the
    // others. A step of 0.25 a level would bring the length down to zero.
    assert.ok(lengths[4] < lengths[0] / 2 && lengths[4] > 0, event);
  }
});

test('no sound clips, clicks at its end, or is too soft', () => {
  for (const event of events) {
    const { sound } = find(event);
    // A recipe without layers is silence, which the lower bound of the peak would reject.
    if (sound.layers.length === 0) continue;
    const channels = synthesise(sound, rate);
    // Each channel is reduced rather than spread into Math.max, since that many samples as
    // arguments could overflow the stack.
    const peak = Math.max(
      ...channels.map((channel) => channel.reduce((most, value) => Math.max(most, Math.abs(value)), 0)),
    );
    assert.ok(peak > 0.03 && peak < 0.95, `${event} has its peak at ${peak}`);
    for (const channel of channels) {
      // A loop's end meets its beginning.
      const next = sound.loop ? channel[0] : 0;
      // The limit goes with the peak of both channels together: at a peak of 0.5 the last sample
      // must be less than 0.1 away from what follows it.
      assert.ok(Math.abs(channel[channel.length - 1] - next) < 0.2 * peak, `${event} ends with a click`);
    }
  }
});

/** Sounds that meet in one situation, so that the ear must tell them apart at once. */
const situations: Record<string, string[]> = {
  menus: named(
    /^KQ_UI_(Select|Click|Deny|Menu|Interaction|Message|Activity|Equipment|Broadcast|Acquire|Achievement|Prob)/,
  ),
  draws: named(/^KQ_UI_Raffle/),
  'chat faces': named(/^UI_Emoji/),
  'results of battles': named(/^KQ_UI_(GD|DT|Global_Fail|Global_Win)/),
  'events of a battle': named(
    /^KQ_(UI_(Slay|ALLKill|Skill|Gun|Under|Enemy|DROP|Player|Global_Re)|CLUE|CUE_[FBT])/,
  ).filter((event) => !/_Oneshot/.test(event)),
  'own shots': named(/^KQ_Gun_Distance_.*_(A1|B1|Free)$/),
  'levels of a gun': ['KQ_Gun_Distance_Mid_A1', 'KQ_Gun_Distance_Mid_A4', 'KQ_Gun_Distance_Mid_A10'],
  'shots of others': named(/^KQ_Gun_TPP_Distance_.*_A1$/),
  'steps of enemies': named(/^KQ_Footstep_Enemy/),
  'steps of bosses': named(/^KQ_Footstep_BossA/),
  'waiting enemies': named(/_(Marker|Exist)$/),
  'ends of enemies': named(/^KQ_Enemy_Defeated_[A-Z]+$/),
  'skills of a boss': named(/^KQ_BossB_Skills/),
  cannons: named(/^KQ_PAO_.*_Attack$/),
  machines: named(/^KQ_ZJ_.*_Attack$/),
  'the ground': materials.map((material) => `Play_KQ_Player_Footstep_Level0:${material}`),
  'the first map': tagged(820001, 820040),
  'the second map': tagged(821001, 821037),
  'the third map': tagged(830001, 830013),
  'the fourth map': tagged(840001, 840007),
  'the fifth map': tagged(850001, 850010),
  ...Object.fromEntries(hitEvents.map((event) => [`hits of ${event}`, hits(event)])),
};

/** The share of the time in which they must be different. */
const clear = 0.3;

test('sounds that meet in one situation differ clearly', () => {
  const alike: string[] = [];
  for (const [situation, names] of Object.entries(situations)) {
    const pictures = names.map((name): [string, Spectrogram] => {
      return [name, spectrogramOf(synthesise(find(name).sound, rate), rate)];
    });
    // A pattern that matches nothing, or one name, would leave no pair to compare, and the
    // situation would pass unnoticed.
    assert.ok(names.length > 1, situation);
    pictures.forEach(([name, picture], place) => {
      // Starting behind the current place compares each pair once and no sound with itself.
      for (const [other, otherPicture] of pictures.slice(place + 1)) {
        // A difference of exactly 0.3 is enough. The message rounds, so 0.297 is reported as 30 %
        // and still fails.
        const differs = difference(picture, otherPicture);
        if (differs < clear)
          alike.push(`${situation}: ${name} and ${other} differ by ${Math.round(100 * differs)} %`);
      }
    });
  }
  assert.deepEqual(alike, []);
});

test('no monster sounds from behind as another kind does from ahead', () => {
  // Made at a higher rate than it is played at, a sound is lower and longer.
  const lowered = rate * 2 ** (-fromBehind.cents / 1200);
  const alike: string[] = [];
  for (const doing of [/Footstep/, /_(Marker|Exist)$/, /_Skills_|_Attack$/, /_Defeated_.*[A-Z]{5}$/]) {
    const names = named(doing).filter((event) => !/Player|Item/.test(event));
    // Only the making uses the changed rate; the spectrogram is still read at `rate`. A second of
    // sound made at 48,000 and read at 24,000 lasts two seconds and lies an octave lower.
    const picturesAt = (made: number) =>
      names.map((name) => spectrogramOf(synthesise(find(name).sound, made), rate));
    const ahead = picturesAt(rate);
    picturesAt(lowered).forEach((behind, place) => {
      // All other places are tried, not just the later ones, because A behind against B ahead is
      // another comparison than B behind against A ahead. A monster may resemble itself.
      const others = names.filter((_, other) => other !== place && difference(behind, ahead[other]) < clear);
      alike.push(...others.map((other) => `${names[place]} as ${other}`));
    });
  }
  assert.deepEqual(alike, []);
});

test('a phone’s own loudspeaker, which has no bass, still brings him his heart and every waiting monster', () => {
  const bandsOfBass = 6;
  for (const name of ['KQ_PlayerHealth:Hurt', 'KQ_PlayerHealth:Dying', ...named(/_Marker$/)]) {
    const frames = spectrogramOf(synthesise(find(name).sound, rate), rate);
    // The maximum runs over all frames, so one loud moment above the lowest six bands is enough.
    const loudest = Math.max(...frames.flatMap((bands) => bands.slice(bandsOfBass)));
    assert.ok(loudest > -16, `${name} has ${loudest} dB there`);
  }
});

/*
 * Plays battles in front of a listener and checks what he has heard. A test puts the own player on
 * a fresh field, brings news by a server message or a gesture, often cuts it with other news, and
 * then looks at the transcript. The waits matter: they place a cut within a text, or leave enough
 * quiet for Owed, which looks every 0.1 seconds, and for thrice, which tells at 0, 3 and 6
 * seconds. The last test needs no field and measures the texts themselves.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { speakingTime } from '../../../platform/platform';
import { hasHeard, timesHeard } from '../../../play/driver/transcript';
import { at, monster, player } from '../../../play/onBattle';
import { type Field, onSpot } from '../../../play/onSpot';
import { wordings } from '../../../tools/prepare/texts';
import { PvepMapChangecfg } from '../../config/PvepMapChangecfg';
import { PvpArmscfg } from '../../config/PvpArmscfg';
import { PvpMapChangecfg } from '../../config/PvpMapChangecfg';
import { languages } from '../../texts/languages';

const home = [1500, 1050];
const Players = [player(2, at(300, 300)), player(3, at(300, 400))];
/**
 * The server counts in thousandths, so a heap at 1500, 1100 is sent as 1500000, 1100000. The
 * default item is the one that is read out as Gold 50.
 */
const loot = (ResId: number, x: number, y: number, item: object = { Type: 1, Id: 3, Sum: 50 }) => ({
  Resources: [{ ResId, ResX: x * 1000, ResY: y * 1000, Resources: [item] }],
});
/**
 * Number 7 is the heap that the tests lay down. Player 1 is the own one, so taken(1) is his gain
 * and taken(2) his loss.
 */
const taken = (PlayerId: number) => ({ Picks: [{ PlayerId, ResId: 7 }] });

/** News of others, which cuts what is being said. */
const cut = (field: Field) => field.tell({ Dies: [{ PlayerId: 2, PlayerIdAttack: 3, ReviveNum: 1 }] });

/** His thumb asks, and the server agrees. */
async function takeGun(field: Field, ClipSum = 9): Promise<void> {
  await field.rightZone.slide('left');
  await field.tell({ Changes: [{ PlayerId: 1, WeaponId: 13001, ClipSum }] });
}

test('what he must know is told again as soon as it is quiet, also while he stands, until he has heard it', async () => {
  const [rifle] = Object.values(PvpArmscfg);
  const cases: [what: RegExp, happens: (field: Field) => Promise<unknown>][] = [
    [/^Arena$/, (field) => field.walk(90, 0.1)],
    [/^Gold 50/, (field) => field.tell(loot(7, 1500, 1100)).then(() => field.wait(0.2))],
    [/^Airdrop/, (field) => field.tell(loot(7, 300, 300, { Type: 101, Id: rifle.id }))],
  ];
  for (const [what, happens] of cases) {
    const field = await onSpot(home, { mode: 'hegemony', Players });
    await field.wait(1);
    await happens(field);
    // Nobody has understood it yet.
    await field.wait(0.1);
    // Both cuts come before the text has ended, so neither telling counts as heard.
    await cut(field);
    await field.wait(0.4);
    await cut(field);
    assert.equal(timesHeard(field, what), 0, `${what}, cut`);
    // Long enough for a second repetition to show up, if hearing the text didn't settle the debt.
    await field.wait(15);
    assert.equal(timesHeard(field, what), 1, `${what}`);
  }
});

test('who turns away at once still hears what he has picked up', async () => {
  const field = await onSpot(home, { mode: 'hegemony', Players });
  await field.tell(loot(7, 1500, 1100));
  await field.wait(3);
  await field.tell(taken(1));
  await field.walk(180, 0.5);
  for (const news of [/^Received Gold 50/, /^North-west\. Arena$/]) await field.hears(news);
});

test('what is true no more is not told again', async () => {
  // What ends the truth differs: he turns back, another takes the heap, or he stands 200 from it
  // instead of 50.
  const cases: [
    what: RegExp,
    happens: (field: Field) => Promise<unknown>,
    ends: (field: Field) => unknown,
  ][] = [
    [/^North-west\.$/, (field) => field.walk(180, 0.4), (field) => field.walk(0, 0.4)],
    [/^Gold 50/, (field) => field.tell(loot(7, 1500, 1100)), (field) => field.tell(taken(2))],
    [
      /^Gold 50/,
      (field) => field.tell(loot(7, 1500, 1100)),
      (field) => field.own.legs.standAt({ x: 1500, y: 900 }),
    ],
  ];
  for (const [what, happens, ends] of cases) {
    const field = await onSpot(home, { mode: 'hegemony', Players });
    await field.wait(1);
    await happens(field);
    await field.wait(0.2);
    await cut(field);
    await ends(field);
    await field.wait(10);
    assert.equal(timesHeard(field, what), 0, `${what}`);
  }
});

test('what he presses is answered at once, though he has just turned, and the way that he faces comes next', async () => {
  const cases: [press: typeof cut, answer: RegExp][] = [
    [takeGun, /^Close-range X3, 9 rounds$/],
    [({ rightZone }) => rightZone.stroke('left', 'right'), /^Health/],
  ];
  for (const [press, answer] of cases) {
    const field = await onSpot([1025, 2000], { mode: 'survival', Players });
    await field.wait(1);
    await field.walk(180, 0.4);
    // Too short for the facing to be heard out, so it is still owed when he presses.
    await field.wait(0.1);
    await press(field);
    await field.hears(answer);
    await field.wait(0.7);
    // Leaves the menu; over the field it reloads.
    await field.slide('up');
    // A menu that is shown keeps what is owed waiting, so the facing comes after the slide.
    await field.hears(/^North-west/);
  }
});

test('who has just turned and takes a gun in a fight hears which way he faces before the next name', async () => {
  for (const pauses of [[0.5], [2], [1.2, 2]]) {
    const field = await onSpot([1025, 900]);
    await field.wait(1);
    await field.walk(180, 0.4);
    await field.wait(0.1);
    for (const [rounds, seconds] of pauses.entries()) {
      // The index serves as the number of rounds, so two takings in a row differ: 0, then 1.
      await takeGun(field, rounds);
      await field.wait(seconds);
    }
    await field.tell({ MInits: [monster(5, 1000, 1000)] });
    await field.hears(/^North-west\. Rifleman, unhurt$/);
  }
});

test('on a phone that reports no ends, too, the way that he faces soon follows the gun that he takes', async () => {
  const field = await onSpot([1025, 900]);
  await field.wait(3);
  // Nine reports of a finished text are spoiled in advance, so the game must go on without being
  // told that the gun's text has ended.
  for (let texts = 0; texts < 9; texts += 1) field.machine.host.misreport(/onSpeakCompleted/, []);
  await field.walk(180, 0.4);
  await takeGun(field);
  await field.hears(/^Close-range X3/);
  await field.hears(/^North-west/, 8);
});

test('a name that comes while the menu is open is heard to its end before the way that he faces', async () => {
  const name = 'Rifleman, unhurt';
  for (const seconds of [0.3, 0.6]) {
    const field = await onSpot([1025, 900]);
    await field.wait(1);
    await field.walk(180, 0.4);
    await takeGun(field);
    await field.rightZone.stroke('left', 'right');
    await field.tell({ MInits: [monster(5, 1000, 1000)] });
    await field.wait(seconds);
    // Leaves the menu.
    await field.slide('up');
    // Brings the clock to 0.2 seconds before the name ends: if it took 2 seconds and the menu was
    // left after 0.6, this would wait 1.2.
    await field.wait(speakingTime(name) / 1000 - seconds - 0.2);
    assert.equal(field.said().at(-1), name);
    await field.hears(/^North-west/);
  }
});

test('a name does not cut the way that he faces, but follows it', async () => {
  for (const seconds of [0, 0.1, 0.4]) {
    const field = await onSpot([1025, 900]);
    await field.wait(1);
    await field.walk(180, 0.4);
    await field.wait(seconds);
    await field.tell({ MInits: [monster(5, 1000, 1000)] });
    await field.hears(/^North-west\. Rifleman, unhurt$/);
  }
});

test('news that comes three times comes a fourth time only if he has heard none of them', async () => {
  for (const isCut of [false, true]) {
    const field = await onSpot([1025, 2000], { mode: 'survival', Players, ChangeId: 10001 });
    await field.wait(3);
    field.said();
    await field.tell({ Mapchanges: [{ Tid: 10002 }] });
    // Three rounds of 0.4 and 2.6 seconds keep step with the tellings at 0, 3 and 6, so that a cut
    // comes 0.4 seconds after a telling begins.
    for (let seconds = 0; seconds < 9; seconds += 3) {
      await field.wait(0.4);
      if (isCut) await cut(field);
      await field.wait(2.6);
    }
    await field.wait(15);
    const told = field.said().filter((text) => text.startsWith('The cell is open')).length;
    // When none of the three was heard, the third is owed and comes once more; otherwise nothing
    // is owed.
    assert.equal(told, isCut ? 4 : 3);
  }
});

test('the news of a phase ends with it, so that no gate is called closing once it has closed', async () => {
  const field = await onSpot(home, { mode: 'hegemony', Players });
  await field.wait(3);
  for (const Tid of [10001, 10002, 10003]) {
    await field.tell({ Mapchanges: [{ Tid }] });
    // The cuts fall at 0.4, 3.3 and 6.2 seconds, soon after the three tellings, and the next phase
    // begins while the last news is still owed.
    for (const seconds of [0.4, 2.9, 2.9]) {
      await field.wait(seconds);
      await cut(field);
    }
  }
  await field.wait(30);
  const told = ['Closing in a minute: launch', 'Closed: launch', 'Closing in a minute: front'].map((news) =>
    hasHeard(field, new RegExp(news)),
  );
  // Only the third phase still lasts in the quiet, so only its news is repeated.
  assert.deepEqual(told, [false, false, true]);
});

test('news that comes every three seconds is over before it comes again, in every language', () => {
  const tags = [...Object.values(PvepMapChangecfg), ...Object.values(PvpMapChangecfg)].map(({ play_tts }) =>
    String(play_tts),
  );
  for (const language of languages.filter((one) => one !== 'traditional')) {
    const news = wordings(language).filter(({ tag }) => tags.includes(tag));
    // An empty list would pass the check below without measuring anything.
    assert.ok(news.length > 5);
    // 2700 milliseconds leave 0.3 seconds of quiet before the next telling.
    for (const { text } of news) assert.ok(speakingTime(text) <= 2700, `${language}: ${text}`);
  }
});

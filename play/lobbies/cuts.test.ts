/** A connection that is cut on the way into a battle or out of it costs no entry and no reward, and doubles none. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { levelcfg } from '../../game/config/levelcfg';
import { counterOf } from '../../server/accounts/account';
import { Counter, Kind } from '../../server/goods/goods';
import { panelOf, recordOf, sceneOf, timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { lastSpoken } from '../driver/transcript';
import { modeNames } from '../modes';
import { play } from '../play';
import { noon } from './noon';

/**
 * The plays of both loops and of the helpers run on this one account. Its counters and goods are
 * therefore comparable from one play to the next.
 */
const account = 'test001';

/**
 * Reads the number from the server's record at each call, so what is compared is what the server
 * has booked and not what the client shows.
 */
function counter(player: GamePlayer, id: number): number {
  return counterOf(recordOf(player, account), id);
}

/**
 * Every scene other than the start scene counts as a battle, so the check serves all modes without
 * a list of their scenes.
 */
const isInBattle = (player: GamePlayer) => sceneOf(player) !== 'GameStartScene';

/** What he presses, and how many seconds after that the battle begins. */
const ways: [name: string, buttons: string[], entries: number, seconds: number][] = [
  ['a search for a raid', ['Team raid', 'Find a battle'], Counter.raids, 5],
  ['a raid party', ['Team raid', 'Invite friends', 'Mira', 'Tomas', 'Send the'], Counter.raids, 6],
  ['survival', ['Survival', 'Find a battle'], Counter.survivals, 0],
  ['a search for hegemony', ['Hegemony', 'Find a battle'], Counter.hegemonies, 5],
  ['a party against the boss', ['World boss', 'Challenge', 'Challenge'], Counter.bosses, 0],
];

// Each way gets one play in which he is cut at one moment after another, so a round has to leave
// him where the first button can be pressed again.
for (const [name, buttons, entries, seconds] of ways) {
  test(`${name}: an entry is spent exactly when he comes back to a battle`, async () => {
    const player = await play({ account, serving: noon, screenReader: false });
    const outcomes = new Set<boolean>();
    // A moment is a pair: how many buttons he presses, and how long he then waits before the cut.
    // Two buttons with a battle after 5 seconds give [1, 0] and [2, 0], and the next line adds [2,
    // 3.5], [2, 4.5] and [2, 5.5]. Where the last press starts the battle itself, seconds is 0 and
    // the presses are moments enough.
    const moments = buttons.map((_, before) => [before + 1, 0]);
    if (seconds > 0) moments.push(...[-1.5, -0.5, 0.5].map((off) => [buttons.length, seconds + off]));
    for (const [pressed, waited] of moments) {
      // Taken anew in each round, since an earlier round that led into a battle has already spent
      // an entry.
      const before = counter(player, entries);
      for (const button of buttons.slice(0, pressed)) {
        await player.wait(0.2);
        await player.press(button);
      }
      await player.wait(waited);
      player.server.run(`drop ${account}`);
      // This is longer than the battle needed to begin, so a start that the cut should have
      // prevented would show by now.
      await player.wait(seconds + 2);
      const fights = isInBattle(player);
      // Number(fights) is 1 or 0: with 3 entries before, 2 must be left in a battle and 3 outside
      // one.
      assert.equal(counter(player, entries), before - Number(fights), `${pressed} presses, ${waited} s`);
      // Raid and boss are the modes with a team voice. In survival and hegemony, and wherever no
      // battle came, the channel has to be null.
      assert.equal(player.ends.voice.channel !== null, fights && /raid|boss/.test(name));
      outcomes.add(fights);
      if (!fights) continue;
      // The battle is lost and the line cut once more, which clears away battle and result before
      // the next round presses its first button.
      player.server.run(`end ${account} lose`);
      await player.wait(6);
      player.server.run(`drop ${account}`);
      await player.wait(1);
    }
    // Both outcomes must have occurred. Otherwise a way that never leads into a battle, or always
    // does, would pass without testing the border between them.
    assert.equal(outcomes.size, 2);
  });
}

/** The whole result, as the voice reads it. */
async function resultOf(player: GamePlayer): Promise<string[]> {
  await player.wait(3);
  assert.match(panelOf(player) ?? '', /VictoryPanel$/);
  const said = [];
  // Reads first and slides afterwards, so the item that has the focus when the result opens is the
  // first of the three.
  for (const _item of [1, 2, 3]) {
    said.push(lastSpoken(player));
    await player.slide('right');
  }
  return said;
}

/** The commands, and the frames that pass between them. */
const endings: Record<string, (string | number)[]> = {
  'before the end': ['drop', 1, 'end'],
  'just before the end, unnoticed': ['drop', 'end'],
  'just after the end': ['end', 'drop'],
  'while the result opens': ['end', 2, 'drop'],
  'unnoticed, and again on the way back': ['drop', 'end', 3, 'drop'],
};

async function won(mode: string, steps: (string | number)[]) {
  const player = await play({ account, serving: noon });
  // Taken before the battle but compared after it: floor and battles are read off these objects
  // only in the return line, when the server has booked the end.
  const { held, tower, seasons } = recordOf(player, account);
  // A victory then brings a new tier, or a new level.
  player.server.run(`give ${account} ${Kind.counter} ${Counter.merit} 49`);
  player.server.run(`give ${account} ${Kind.counter} ${Counter.experience} ${levelcfg[12].exp - 1}`);
  player.server.run(`battle ${mode} ${account}`);
  player.server.run(`bots ${account} passive`);
  await player.wait(0.5);
  // Numbers are sixtieths of a second, so 2 waits about 0.033 seconds. Of the words, "end" wins
  // the battle and any other one cuts the line.
  for (const step of steps) {
    if (typeof step === 'number') await player.wait(step / 60);
    else player.server.run(step === 'end' ? `end ${account} win` : `drop ${account}`);
  }
  const said = await resultOf(player);
  return { player, outcome: { said, held, floor: tower.floor, battles: seasons.current.All } };
}

for (const mode of modeNames) {
  test(`${mode}: wherever the end is cut, he hears the same result and has the same goods`, async () => {
    // The uncut run is the yardstick. Every ending gets a fresh play, so no goods of one run can
    // leak into the next, and a reward given twice or lost shows as a difference in held.
    const { outcome: uncut } = await won(mode, ['end']);
    for (const [moment, steps] of Object.entries(endings)) {
      assert.deepEqual((await won(mode, steps)).outcome, uncut, moment);
    }
  });
}

test('a result that he has heard is not told again', async () => {
  const { player } = await won('tower', ['end']);
  await player.wait(3);
  // By now the result has been read out in full. The cut makes the client connect again, and what
  // he hears next must be the main menu.
  player.server.run(`drop ${account}`);
  await player.hears('Lone Hero');
});

test('however long his snapshot takes, the player fights his battle and hears its result', async () => {
  const troubles: Record<string, (player: GamePlayer) => Promise<unknown>> = {
    async late({ line, wait }) {
      await wait(14);
      line.goOn();
    },
    lost: async ({ line }) => line.loseAndGoOn(),
    async 'lost until he connects anew'({ line, server, wait }) {
      line.loseAndGoOn();
      server.run('silent 10070');
      await wait(25);
      server.run('silent 10070');
    },
  };
  for (const [name, trouble] of Object.entries(troubles)) {
    const player = await play({ account: 'test001', serving: noon });
    // The line is held before the battle is ordered, so that what the client asks for at the start
    // is already caught by it.
    player.line.stall('requests');
    player.server.run('battle survival test001');
    await player.wait(1);
    await trouble(player);
    await player.wait(12);
    assert.equal(sceneOf(player), 'GameSSPveScene', name);
    // Being in the right scene is not enough: he must also have sent something of the fight, which
    // shows that the battle really runs.
    assert.ok(timesSent(player, /C2S_PVEP_BATTLE_INFO_SEND/) > 0, name);
    player.server.run('end test001 win');
    await player.hears('The battle is over');
  }
});

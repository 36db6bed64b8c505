/** One player's first day, from his first word to the evening. Nobody helps him, and he has only his ears. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createClock } from '../platform/headless/clock';
import { newFolder } from '../tools/test/newFolder';
import type { GamePlayer } from './driver/gamePlayer';
import { startLocalServer } from './driver/localServer';
import { createTime } from './driver/time';
import { spoken } from './driver/transcript';
import { isShownAround, listensTo, toursHisBase } from './menus/guided';
import { FieldPilot, type Plan } from './pilot/FieldPilot';
import { LanePilot } from './pilot/LanePilot';
import { play } from './play';

const account = 'test091';
/** By the clock on his wall, wherever that hangs. */
const at = (hour: number) => createClock(new Date(2025, 11, 26, hour).getTime());

test('a new player learns the game, plays all of it, and finds everything again in the evening', async (t) => {
  const folder = newFolder(t);
  // His hour passes in seconds, and a disk is slow.
  const player = await play({ account, serving: { folder, clock: at(12), settings: { saveEvery: 60 } } });

  await isShownAround(player);
  await winsStages(player, 1);
  await player.goTo('Main menu');
  await toursHisBase(player);

  // What he was given at the start takes his rifle only so far, and the other battles are still closed.
  await upgradesHisRifle(player, 'Upgraded: Damage 140', 'Upgraded: Damage 210', 'Not enough materials');
  await player.goTo('Main menu', 'Team raid');
  await player.hears('Locked. First clear chapter 2, Stage 4');

  await player.choose('Lone Hero', 'Chapters', 'The Fog,', 'Stage 2', 'Normal battle');
  // One stage above and nine here make the ten that the daily task further down asks for.
  await winsStages(player, 9);
  await player.goTo('Main menu');
  await listensTo(player, 'New battles are open');
  // The upgrade that was refused above goes through now that more stages are won, and continues
  // the steps of 70 from 140 and 210.
  await upgradesHisRifle(player, 'Upgraded: Damage 280');

  await player.goTo('Main menu', 'Team raid', 'Find a battle');
  await fights(player, { others: 'mates' }, /Bosses killed, 5,/);
  // Follows the team battle directly, because the name is taken from the list of recent players.
  // It is needed for the invitation and again for the look at the friend list.
  const mate = await befriendsAMate(player);

  await player.goTo('Main menu', 'World boss', 'Challenge the boss', 'Invite friends', mate);
  await player.choose('Send the invitations');
  await player.wait(4);
  await player.choose('Challenge the boss');
  await fights(player, { others: 'mates' }, /Rewards: .*medal/);

  await player.goTo('Main menu', 'Survival', 'Find a battle');
  // The count may not begin with 0, so a battle without a single kill fails here.
  await fights(player, { others: 'rivals', leavesOn: /cell is open/ }, /Monsters killed, [1-9]/);
  await player.goTo('Main menu', 'Battle tower', 'Fight on this floor');
  await fights(player, { others: 'mates' }, /Rewards: Tower crate/);
  await player.goTo('Main menu', 'Hegemony', 'Find a battle');
  await fights(player, { others: 'rivals', contentFor: 60 }, /Kills, [1-9]/);

  await player.goTo('Base', 'Daily tasks', '10 Lone Hero stages. reward ready');
  await player.hears(/^Received /);
  await player.choose('Confirm');
  await player.focus('Start a training. In progress');
  await player.goTo('Store and events', 'Store', 'Common shop', 'Large parts crate', 'Confirm');
  await player.hears('Bought. Received Large parts crate');
  await player.wait(8);

  const atNoon = await looksOverHisThings(player, mate);
  // The first server has to be finished with the folder before a second one reads it. Whatever was
  // not written by then would be missing in the evening.
  await player.server.stop();

  // A game and a server that know nothing but what lies in the folder.
  const clock = at(19);
  const { server } = await startLocalServer({ folder, clock });
  // Server and player get their time from the same clock, so that both agree that it is evening.
  const again = await play({ account, beside: { server, time: createTime(clock) } });
  await again.hears(/^Lone Hero$/);
  // Twelve texts, three from the top items and nine from the ways through the menus, must be the
  // same word for word.
  assert.deepEqual(await looksOverHisThings(again, mate), atNoon);
  await server.stop();
});

async function winsStages(player: GamePlayer, stages: number): Promise<void> {
  for (let won = 0; won < stages; won += 1) {
    // The caller has already led him into the first stage, so nine stages need eight presses, and
    // he ends on the result of the last.
    if (won > 0) await player.choose('Next stage');
    assert.equal(await new LanePilot(player).fightToTheEnd(), 'Victory');
  }
}

/** He presses once for each answer. */
async function upgradesHisRifle(player: GamePlayer, ...answers: string[]): Promise<void> {
  await player.goTo('Base', 'Loadout', 'Long-range gun', 'Z3 rifle', 'Z3 rifle');
  await player.focus('Upgrade cost');
  // The cost is only there to be read; the button that the double taps press lies one item further
  // right.
  await player.slide('right');
  for (const answer of answers) {
    await player.doubleTap();
    await player.hears(answer);
  }
}

async function fights(player: GamePlayer, plan: Plan, result: RegExp): Promise<void> {
  await player.hears('KQ_UI_Player_Fall', 15);
  // Any of these sentences ends the fight, even a defeat. Whether he did enough is decided by
  // `result`, against the items of the panel that follows.
  await new FieldPilot(player, plan).fightUntil(/^(The battle is over|Victory|Floor cleared|Defeat)/, 1210);
  assert.match(await readsOn(player), result);
}

/** Answers his name. */
async function befriendsAMate(player: GamePlayer): Promise<string> {
  await player.goTo('Friends', 'Requests and recent players', 'Recent players');
  // The end `ale,` fits both Male and Female, so a player of either sex is found. What stands
  // before the first comma is the name: `Ann, Female, ...` gives `Ann`.
  const [name] = (await player.read('ale,')).split(',');
  await player.choose(name, 'Add as a friend');
  await player.hears('Request sent');
  // Leaves the other time to accept, since the name has to be in the friend list later on.
  await player.wait(10);
  return name;
}

/** What the game tells him of all that he has done. */
async function looksOverHisThings(player: GamePlayer, friend: string): Promise<string[]> {
  const told: string[] = [];
  for (const item of ['Settings', 'Gold,', 'Diamonds,']) {
    await player.explore(item);
    told.push(await player.read(item));
  }
  // The last entry of a way is not chosen but read. The third, for example, goes from the main
  // menu to the battle tower and notes the text with `Floor` in it.
  const ways = [
    ['Main menu', 'Lone Hero', 'Chapters', 'Gull Island'],
    ['Main menu', 'Team raid', 'entries left'],
    ['Main menu', 'Battle tower', 'Floor'],
    ['Main menu', 'Hegemony', 'Your tier'],
    ['Base', 'Loadout', 'Fire power'],
    ['Base', 'Bag', 'Tower crate'],
    ['Base', 'Daily tasks', 'Claimed'],
    ['Friends', 'My friends', 'Friend list', friend],
    ['Store and events', 'Store', 'Common shop', 'Bought 1 of 1'],
  ];
  for (const [top, ...items] of ways) {
    await player.goTo(top, ...items.slice(0, -1));
    told.push(await player.read(items[items.length - 1]));
  }
  return told;
}

/** All items up to the way back. */
async function readsOn(player: GamePlayer): Promise<string> {
  // The mark is set before he moves, so that all he passes on the way to `Back` is included.
  const since = player.heard.length;
  await player.focus('Back');
  // Items are joined and line breaks become blanks, because the dot in a pattern such as
  // `/Rewards: .*medal/` does not match a line break.
  return spoken(player, since).join(' ').replace(/\s+/g, ' ');
}

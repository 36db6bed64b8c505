/** What a player hears of a request whose answer is slow, late or lost. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GlobalTTSManager } from '../../game/Manager/core/root';
import { speakingTime } from '../../platform/platform';
import { sceneOf, timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { letTextsWait, speakSlowly } from '../driver/otherVoices';
import { hasHeard, spoken, timesHeard } from '../driver/transcript';
import { noon } from '../lobbies/noon';
import { onPanel } from '../onPanel';
import { play } from '../play';

/**
 * The tests count this notice as well as wait for it: it must come once when the outcome is
 * unknown, and not at all otherwise.
 */
const unknown = /No answer from the server/;

/** He has asked for his rifle's next level, twice, on a line that stands still. */
async function upgrading(): Promise<GamePlayer> {
  const player = await onPanel('equip/EquipMainPanel', { account: 'test001' });
  await player.choose('Long-range gun', 'Z3 rifle', 'Z3 rifle');
  await player.focus('Upgrade cost');
  await player.slide('right');
  // Stalled only now, when the way to the item has been walked. Earlier, the panels on the way
  // might lack their answers.
  player.line.stall();
  await player.doubleTap();
  // The second tap falls while the first request is still open, and must not send another; the
  // tests below therefore expect a count of one.
  await player.doubleTap();
  return player;
}

const upgrades = (player: GamePlayer) => timesSent(player, /C2S_ARMS_UPDATE/);

test('a request is paid once, and what is known of it is told', async (t) => {
  await t.test('slow', async () => {
    const player = await upgrading();
    await player.wait(8);
    player.line.goOn();
    await player.hears('Upgraded');
    // Waits on after the good answer, to catch a notice that a timer left running would still
    // bring.
    await player.wait(30);
    assert.deepEqual([upgrades(player), timesHeard(player, unknown)], [1, 0]);
  });

  await t.test('late', async () => {
    const player = await upgrading();
    await player.hears(unknown, 27);
    // The notice has already been given, yet the answer that arrives afterwards must still be
    // told, without a new request.
    player.line.goOn();
    await player.hears('Upgraded');
    assert.equal(upgrades(player), 1);
  });

  await t.test('lost, and tried again', async () => {
    const player = await upgrading();
    player.line.loseAndGoOn();
    await player.hears(unknown, 27);
    // After the notice the item must be free again: this tap has to get through, though the second
    // one in upgrading() was held back.
    await player.doubleTap();
    await player.hears('Upgraded');
    await player.wait(30);
    assert.deepEqual([upgrades(player), timesHeard(player, unknown)], [1, 1]);
  });

  for (const waits of [false, true]) {
    await t.test(`lost with the connection, on a phone that ${waits ? 'waits' : 'cuts'}`, async () => {
      const player = await upgrading();
      // Set while the request is open and before the connection drops, so it covers the notice and
      // the way back.
      if (waits) letTextsWait(player.ends);
      player.server.run('drop test001');
      player.line.loseAndGoOn();
      await player.hears(unknown);
      await player.wait(30);
      // Searches only from the notice onwards, since the main menu has to come after it and not
      // merely at some time.
      assert.ok(
        hasHeard(
          player,
          /Lone Hero/,
          player.heard.findIndex(({ speech }) => speech?.match(unknown)),
        ),
      );
      // The request was lost, so nothing may sound like success, not even after the new
      // connection.
      assert.deepEqual([timesHeard(player, unknown), timesHeard(player, /Now equipped|Upgraded/)], [1, 0]);
    });
  }
});

test('whoever walks on while he waits hears each item out, however slow his voice, and then that he waits', async () => {
  // A slower voice needs more time for an item: 4.5 seconds are given at speed 50, and 8 at speed
  // 0.
  for (const [speed, seconds] of [
    [50, 4.5],
    [0, 8],
  ]) {
    const player = await onPanel('shop/ShopCommonPanel', { account: 'test001', build: { system: 'ios' } });
    GlobalTTSManager.TTSSetSpeed(speed);
    player.line.stall();
    await player.choose('Scout drone', 'Confirm');
    const before = player.heard.length;
    await player.slide('right');
    await player.wait(seconds);
    await player.key('ArrowRight');
    await player.wait(seconds);
    const heard = spoken(player, before);
    // Exactly two things are spoken, both of them items with a price. A waiting notice that cut in
    // between would raise the first number, and one in place of an item would lower the second.
    assert.deepEqual([heard.length, heard.filter((item) => item.includes('Price')).length], [2, 2]);
    await player.hears('Waiting for the server', 3);
  }
});

test('a voice that is slower than expected is heard out, and one that never reports its end is not waited for long', async () => {
  for (const isLost of [false, true]) {
    const player = await onPanel('shop/ShopCommonPanel', { account: 'test001' });
    GlobalTTSManager.TTSSetSpeed(100);
    speakSlowly(player.ends);
    player.line.stall();
    await player.choose('Scout drone', 'Confirm');
    await player.slide('right');
    const item = await player.hears('Price');
    // Done once the item has begun to sound, so that the missing end is the end of this very item.
    if (isLost) player.machine.host.misreport(/onSpeakCompleted/, []);
    const waiting = await player.hears('Waiting for the server', 12);
    // In both cases the notice must leave more than twice the expected speaking time to the item.
    // The limit of 12 above keeps a lost end from holding it back for good.
    assert.ok(waiting.at - item.at > 2 * speakingTime(item.speech ?? '', 1));
  }
});

test('whoever leaves a long item before its end soon hears that he still waits', async () => {
  const player = await onPanel('trainingBase/TrainingBaseMainPanel', {
    account: 'test001',
    build: { system: 'ios' },
  });
  GlobalTTSManager.TTSSetSpeed(0);
  await player.choose('Strength');
  player.line.stall();
  await player.choose('Start training');
  // He moves on after 1.2 seconds and again after 1.5, at a speed of 0, so both items are left
  // early. The notice must follow the last one soon instead of waiting for its full length.
  await player.wait(1.2);
  await player.slide('left');
  await player.wait(1.5);
  await player.slide('right');
  await player.hears('Waiting for the server', 6);
});

/** The server does what the item asks for, but its answer is lost with the connection. */
async function cutAfter(player: GamePlayer, item: string): Promise<void> {
  await player.focus(item);
  // Only the answers are held, so the request still reaches the server. The drop has to come
  // before the line goes on, or the answer would arrive after all.
  player.line.stall('answers');
  await player.doubleTap();
  player.server.run('drop test001');
  player.line.loseAndGoOn();
}

/** A panel, the way from there to an item, the item, and what the player would hear without the cut. */
const cut: [panel: string, way: string[], item: string, outcome: string][] = [
  ['trainingBase/TrainingBaseMainPanel', ['Strength'], 'Start training', 'Training started'],
  [
    'trainingBase/TrainingBaseMainPanel',
    ['Strength', 'Start training', 'Finish now'],
    'Confirm',
    'Training finished',
  ],
  ['arsenals/ArsenalsMainPanel', [], 'ready to collect', 'Received Grenade 3'],
];

for (const [panel, way, item, outcome] of cut) {
  test(`after a lost connection the outcome is unknown: ${outcome}`, async () => {
    const player = await onPanel(panel, { account: 'test001' });
    // An empty way chooses nothing; the item is then looked for on the panel itself.
    await player.choose(...way);
    await cutAfter(player, item);
    await player.hears(unknown);
    await player.hears('Lone Hero', 10);
    // The server has done the work, but the game can't know it: it must say so once and must not
    // claim the outcome.
    assert.deepEqual([timesHeard(player, unknown), hasHeard(player, outcome)], [1, false]);
  });
}

test('what is asked for while the game reconnects is unknown, whatever the new connection brings', async () => {
  const player = await onPanel('trainingBase/TrainingBaseMainPanel', { account: 'test001' });
  await player.choose('Strength');
  await player.focus('Start training');
  // Here the requests are held, unlike in cutAfter, and the tap comes only after the drop, when
  // the old connection is already gone.
  player.line.stall('requests');
  player.server.run('drop test001');
  await player.wait(0.1);
  await player.doubleTap();
  player.line.goOn();
  await player.hears(unknown);
});

test('a battle to which the next connection leads is not called unknown', async () => {
  const player = await play({ account: 'test001', serving: noon });
  await player.choose('Battle tower');
  await cutAfter(player, 'Fight on this floor');
  await player.hears('Back to the battle', 10);
  // This is the scene that modes.ts gives for the tower. Arriving there answers the question by
  // itself, so the notice would be wrong.
  assert.deepEqual([sceneOf(player), hasHeard(player, unknown)], ['GameWJPveScene', false]);
});

test('a battle may begin late, or not at all, and nobody calls that unknown', async () => {
  const survival = await play({ account: 'test001', serving: noon });
  await survival.choose('Survival');
  survival.line.stall();
  await survival.choose('Find a battle');
  // Longer than the 27 within which an unanswered upgrade is called unknown, so a battle that used
  // the same limit would fail here.
  await survival.wait(40);
  assert.ok(timesHeard(survival, 'Waiting for the server') > 5);
  survival.line.goOn();
  await survival.hears('The battle begins');

  const hero = await play({ account: 'test001' });
  await hero.choose('Lone Hero', 'Chapters', 'The Fog,', 'Stage 2');
  hero.server.run('silent 10035');
  await hero.choose('Normal battle');
  await hero.hears('Waiting for the server');
  hero.server.run('drop test001');
  await hero.hears(/^Lone Hero/, 10);
  await hero.wait(30);
  // Checked last, so that for the second player the 30 seconds after his return count too.
  for (const player of [survival, hero]) assert.ok(!hasHeard(player, unknown));
});

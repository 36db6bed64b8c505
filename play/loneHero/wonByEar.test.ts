/*
 * Plays whole battles through LanePilot, which fights by what it hears, and checks how they end.
 * Most of them begin with enterStage, which also settles whether the arms have been improved; the
 * first goes the way of a new player instead.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GdCampaigncfg } from '../../game/config/GdCampaigncfg';
import { Difficulty } from '../../game/config/GdStagecfg';
import { hasHeard } from '../driver/transcript';
import { isShownAround } from '../menus/guided';
import { LanePilot } from '../pilot/LanePilot';
import { play } from '../play';
import { enterStage } from './campaigner';

test('a new player is led into the first stage, wins it by ear, and is led on', async () => {
  const player = await play({ account: 'test091' });
  await isShownAround(player);
  assert.equal(await new LanePilot(player).fightToTheEnd(), 'Victory');
  await player.hears('KQ_UI_GD_Succes3');
  await player.focus('Keep at least 50% health, \nstar won');
  await player.focus('Enemies defeated: 24');
  await player.focus('First clear: Z3 blueprint:20');
  await player.focus("Stage 2, The cook's rifle. Otto");
  await player.goTo('Main menu');
  await player.hears('Well done! Your weapons can become stronger now');
});

// Makes one test for each chapter in the table, so a new row is tested without a change here. The
// number in the title is the end of the id: 10001 gives chapter 1.
for (const { id, screening_finish } of Object.values(GdCampaigncfg)) {
  test(`the boss of chapter ${id % 100} falls to arms that the stages before him have paid for`, async () => {
    const player = await enterStage(screening_finish);
    assert.equal(await new LanePilot(player).fightToTheEnd(), 'Victory');
    await player.hears('KQ_CUE_Boss_Showup');
  });
}

test('an elite stage can be won, but a boss not by whoever neglects his arms', async () => {
  const elite = await enterStage(1000207, { difficulty: Difficulty.elite });
  assert.equal(await new LanePilot(elite).fightToTheEnd(), 'Victory');
  // Without upgrades the same pilot has to lose to this boss.
  const neglectful = await enterStage(1000310, { upgrades: false });
  assert.equal(await new LanePilot(neglectful).fightToTheEnd(), 'Defeat');
});

test('whoever does nothing loses, and hears it coming', async () => {
  const player = await enterStage(1000101, { upgrades: false });
  for (const sign of [
    'Alarm_Far',
    'mid range',
    'close range',
    'HitBottom',
    /^KQ_PlayerHealth$/,
    /^Defeat$/,
  ]) {
    // Nobody acts here, so each sign may take up to 90 seconds to come.
    await player.hears(sign, 90);
  }
  await player.focus('Recommended fire power: 2000');
  // Marks the place in the log from which battle sounds must be absent: alarms, steps and
  // heartbeat have to end with the battle.
  const since = player.heard.length;
  await player.slide('up');
  await player.hears('Star score 0');
  await player.wait(5);
  assert.ok(!hasHeard(player, /KQ_.*(Alarm|Footstep|Health)/, since));
  await player.choose('Chapters', 'The Fog,', 'Stage 1');
  await player.hears(/^A black fog.* In battle, tap/);
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { userDataModel } from '../../game/net/userDataModel';
import { C2S_SET_GUIDE_REQUEST } from '../../game/proto/MessageAccount_pb';
import { recordOf } from '../driver/backstage';
import { onPanel } from '../onPanel';
import { play } from '../play';
import { goesOnFrom, toursHisBase } from './guided';

test('a guide that is cut short counts once, and the panel speaks again', async () => {
  const player = await onPanel('main/GameMainPanel', {
    before() {
      userDataModel.guideList = [{ id: 1001 }];
    },
  });
  await player.hears('Welcome! This is the main menu');
  await player.wait(1);
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), []);
  await player.slide('right');
  await player.doubleTap();
  await player.hears('Locked');
  await player.wait(30);
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1003 }]);
  await player.slide('right');
  await player.hears('Survival');
});

test('whoever goes elsewhere too early hears the guide again, and whoever does what it says needn’t hear it out', async () => {
  const player = await play({ account: 'test091' });
  await player.choose('Enter the game');
  await player.hears('Welcome!');
  await player.key('Enter');
  await player.hears('Star score');
  await player.key('ArrowUp');
  await player.hears(/Welcome!.* Hold Shift .* press Enter\.$/);
  await player.wait(25);
  await player.goTo('Achievements');
  await player.hears(/until you hear Guide book, then double tap\.$/);
  await player.wait(25);
  await player.goTo('Guide book');
  await player.hears('You are already on it');
  await player.doubleTap();
  await player.hears('Each entry here explains one thing');
});

test('whoever does what the guide says comes to the guide book, and back to the main menu', async () => {
  const player = await play({ account: 'test091' });
  await player.choose('Enter the game');
  let { speech: said = '' } = await player.hears('Welcome!');
  for (let steps = 0; steps < 3 && !said.startsWith('This is the guide book'); steps += 1)
    said = await goesOnFrom(player, said);
  said = await goesOnFrom(player, said);
  assert.match(said, /^Each entry here explains one thing/);
  assert.match(await goesOnFrom(player, said), /^Lone Hero|^It's time for your first battle/);
});

test('whoever starts his first battle during its lesson hears the lesson again', async () => {
  const player = await onPanel('battleLoneHero/LoneHeroMainPanel', {
    account: 'test051',
    before() {
      userDataModel.guideList = [{ id: 1019 }];
    },
  });
  await player.choose('Chapters', 'The Fog,', 'Stage 1');
  await player.hears('In battle, tap');
  await player.slide('right');
  await player.slide('right');
  await player.doubleTap();
  await player.hears('infantry appears', 20);
  assert.equal(userDataModel.getNextGuideInfo()?.id, 1020);
});

test('the tour of the base leads through the loadout, the arsenal and the training', async () => {
  const player = await onPanel('main/GameMainPanel', {
    account: 'test051',
    before() {
      userDataModel.guideList = [{ id: 2001 }];
    },
  });
  await toursHisBase(player);
  const { guides, achievements } = recordOf(player, 'test051');
  assert.deepEqual([guides?.length, guides?.at(-1), achievements?.[162]], [25, 2031, 2031]);
});

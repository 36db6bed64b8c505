/*
 * Checks when the spoken guide begins, is told again or counts as heard, and where it sends the
 * player next. Its progress is a list of guide ids: tests of a single panel put it into
 * userDataModel beforehand, while those that play from the login change it in the server's record
 * between sessions. A session started beside an earlier one meets the record as it was left. The
 * results are read from the speech, from the ids sent to the server and from that record.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { guidecfg } from '../../game/config/guidecfg';
import { userDataModel } from '../../game/net/userDataModel';
import { C2S_SET_GUIDE_REQUEST } from '../../game/proto/MessageAccount_pb';
import { desktopPage } from '../../start/builds';
import { recordOf } from '../driver/backstage';
import { edgesOf } from '../driver/onScreen';
import { hasHeard, lastSpoken } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';
import { listensTo, toursHisBase } from './guided';

test('a guide that is cut short counts once, and the panel speaks again', async () => {
  const player = await onPanel('main/GameMainPanel', {
    before() {
      userDataModel.guideList = [{ id: 1001 }];
    },
  });
  await player.hears('Welcome! This is the main menu');
  await player.wait(1);
  // A second into the speech nothing is reported yet: beginning to listen does not count as having
  // heard.
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), []);
  await player.slide('right');
  await player.doubleTap();
  await player.hears('Locked');
  await player.wait(30);
  // With 1001 already in the list, 1003 is the guide that was speaking. The step and the double
  // tap cut it short, which reports it; the 30 seconds since then would show a second report at
  // the time when the speech would have ended.
  assert.deepEqual(player.server.asked(C2S_SET_GUIDE_REQUEST), [{ tid: 1003 }]);
  await player.slide('right');
  await player.hears('Survival');
});

test('whoever goes elsewhere too early hears the guide again, and whoever does what it says needn’t hear it out', async () => {
  const player = await play({ account: 'test091' });
  await player.choose('Enter the game');
  await player.hears('Welcome!');
  // Takes him off in the middle of the speech, so it has not been heard, and going back has to
  // begin it anew.
  await player.key('Enter');
  await player.hears('Star score');
  await player.key('ArrowUp');
  // Reaches from the first word to the closing full stop, so the repeat has to be the whole speech
  // and not its remainder.
  await player.hears(/Welcome!.* Hold Shift .* press Enter\.$/);
  // Shift stays down through all nine steps, as the guide has just told him, and is released
  // before Enter.
  await player.holdKey('ShiftLeft', async () => {
    for (let steps = 0; steps < 9; steps += 1) {
      await player.key('ArrowLeft');
      await player.wait(0.4);
    }
  });
  await player.key('Enter');
  await player.hears('These are your achievements');
});

test('whoever closes the game on an errand is told it once more, and then hears where he is', async () => {
  const first = await play({ account: 'test091' });
  await first.choose('Enter the game');
  await listensTo(first, 'Welcome!');
  const again = await play({ account: 'test091', beside: first });
  await again.hears(/^Welcome!.* until you hear Achievements/);
  await again.hears('Lone Hero', 20);
  await again.choose('Team raid');
  await again.hears('Locked');
  // Marks what has been told so far. After this the errand may not be spoken again, neither on his
  // return to the main menu nor after the dropped connection.
  const since = again.heard.length;
  await again.goTo('Main menu');
  await again.hears(/^Lone Hero/);
  again.server.run('drop test091');
  await again.hears(/^Lone Hero/, 20);
  assert.ok(!hasHeard(again, /until you hear/, since));

  const account = recordOf(first, 'test091');
  // The list decides what the next session says. Up to 1007 it sends him to the guide book; with
  // 1008 and 1010 added, to his first battle; with just 1001 and 1021 there is no errand left,
  // although the ids between them are missing.
  account.guides = [1001, 1003, 1004, 1005, 1006, 1007];
  const inTheBook = await play({ account: 'test091', beside: first });
  await inTheBook.hears('until you hear Guide book');
  account.guides.push(1008, 1010);
  const sentHere = await play({ account: 'test091', beside: first });
  await sentHere.hears(/^It's time for your first battle/);
  account.guides = [1001, 1021];
  const done = await play({ account: 'test091', beside: first });
  await done.hears(/^Lone Hero$/);
  assert.ok(!hasHeard(done, /until you hear|first battle/));
});

test('whoever closes the game in the middle of the tour is led on from where he is sent again', async () => {
  const first = await play({ account: 'test051' });
  // Leaves the tour in its middle: 2007 counts as heard, 2008 would not. The keys of guidecfg are
  // strings, so they are turned into numbers before they get here.
  const isOnTour = (id: number) => id <= 1021 || (id >= 2001 && id <= 2007);
  recordOf(first, 'test051').guides = Object.keys(guidecfg).map(Number).filter(isOnTour);
  const again = await play({ account: 'test051', beside: first });
  await again.hears('until you hear Base');
  // The connection is lost between the errand and the place it leads to, and arriving there still
  // has to bring the guide's next words.
  again.server.run('drop test051');
  await again.wait(5);
  await again.goTo('Base');
  await again.hears('This is your base');

  const seeing = await play({ account: 'test051', beside: first, screenReader: false });
  const { platform } = seeing.machine;
  // By sight the errand is a mark around the item, so both have to share the same edges. The ?? []
  // keeps two absent nodes from passing as equal, since undefined does not match an empty array.
  assert.deepEqual(edgesOf(platform, 'awaited'), edgesOf(platform, 'battleMenu') ?? []);
  await seeing.press('Base');
  await seeing.wait(1);
  assert.ok(edgesOf(platform, 'goOn'), 'the guide has something to say there');
});

test('a finger that explores the left third of the screen finds all that the guide sends it to', async () => {
  const player = await onPanel('main/GameMainPanel');
  const { touch, platform } = player.machine;
  const { width, height } = platform.view.designSize;
  touch('start', 1, { x: 0, y: 0 });
  await player.wait(0.4);
  // Positions count from the middle of the screen, so this is its left third. At a width of 1200,
  // x runs from -600 up to but not including -200, which gives seven columns, the last at -240.
  for (let x = -width / 2; x < -width / 6; x += 60) {
    for (let y = height / 2; y > -height / 2; y -= 60) {
      touch('move', 1, { x, y });
      // Rests at each point long enough for the item beneath to begin speaking before the finger
      // moves on.
      await player.wait(0.6);
    }
  }
  for (const item of [/^Achievements/, /^Guide book/, /^Main menu/, /^Base/])
    assert.ok(hasHeard(player, item));
});

test('only who has moved unheard while the guide spoke then hears where he is, and not over an answer', async () => {
  // Leaves the player one step to the right of the first chapter while the guide is still
  // speaking. Each call opens a new panel, because the two players go on differently: one waits,
  // the other acts at once.
  const onChapters = async () => {
    const player = await onPanel('battleLoneHero/LoneHeroChapterlListPanel', {
      build: desktopPage,
      before() {
        userDataModel.guideList = [{ id: 1015 }];
      },
    });
    await player.hears('Open the first one');
    await player.slide('right');
    return player;
  };
  const listening = await onChapters();
  await listening.hears('Chapter 2');
  assert.ok(!hasHeard(listening, /already on it/));
  const quick = await onChapters();
  await quick.doubleTap();
  await quick.hears(/^Locked/);
  const still = await onPanel('main/GameMainPanel', {
    before() {
      userDataModel.guideList = [{ id: 1001 }];
    },
  });
  await still.wait(40);
  // He has not moved, so the guide's speech stays the last text even long after its end; reading
  // his item would tell him nothing new.
  assert.match(lastSpoken(still), /^Welcome!/);
});

test('whoever finds his own way to the first battle hears its lesson, and again if he starts meanwhile', async () => {
  const player = await onPanel('battleLoneHero/LoneHeroMainPanel', {
    account: 'test051',
    before() {
      // Only 1003 counts as heard, so he reaches the stage without the errands that would have led
      // him there.
      userDataModel.guideList = [{ id: 1003 }];
    },
  });
  await player.choose('Chapters', 'The Fog,', 'Stage 1');
  await player.hears('In battle, tap');
  await player.slide('right');
  await player.slide('right');
  await player.doubleTap();
  await player.hears('infantry appears', 20);
  // The lesson was heard out of turn, and that may not use up the guides before it: after 1003 the
  // next is still 1004.
  assert.equal(userDataModel.getNextGuideInfo()?.id, 1004);
});

test('the tour of the base leads through the loadout, the arsenal and the training', async () => {
  const player = await onPanel('main/GameMainPanel', {
    account: 'test051',
    before() {
      // Puts him at the start of the tour without the battle that otherwise comes first.
      userDataModel.guideList = [{ id: 2001 }];
    },
  });
  await toursHisBase(player);
  const { guides, achievements } = recordOf(player, 'test051');
  // The tour has to be stored and not just spoken: the server's record ends with 25 guides, the
  // last of them 2031, and achievement 162 stands at that same id.
  assert.deepEqual([guides?.length, guides?.at(-1), achievements?.[162]], [25, 2031, 2031]);
});

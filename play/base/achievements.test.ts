/** What completes an achievement. The client judges that, wherever the player is, and tells the server. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ITEMTYEP, NUMBERTYPE } from '../../game/bag/itemKinds';
import { S2C_GD_STAGE_INFO_RESPONSE } from '../../game/proto/MessageGudan_pb';
import {
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_LEVEL_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../../game/proto/MessageItem_pb';
import { S2C_EMAIL_LIST_RESPONSE, type USEREMAIL } from '../../game/proto/MessageMail_pb';
import { C2S_ACHIEVE_FINISH_REQUEST, S2C_ACHIEVE_INFO_LIST_RESPONSE } from '../../game/proto/MessageTask_pb';
import type { FakeServer } from '../driver/fakeServer';
import type { GamePlayer } from '../driver/gamePlayer';
import { hasHeard, spoken } from '../driver/transcript';
import { onPanel } from '../onPanel';
import { play } from '../play';

/**
 * The sound that must go with a completed achievement, and must be missing where none is
 * completed.
 */
const cue = 'KQ_UI_Probacquire_Success';

/**
 * One row of the table below: where the player is, what happens there, and which achievements the
 * client must then report.
 */
interface Deed {
  /** The achievements that it completes. */
  done: number[];
  /** Without `does`, opening the panel is the deed. */
  panel?: string;
  /**
   * Handed to the panel when it opens, for panels that need to know what to show.
   */
  data?: unknown;
  /**
   * The result is awaited, so a deed may be a plain message from the server or a whole walk
   * through panels.
   */
  does?(player: GamePlayer<FakeServer>): unknown;
}

/**
 * Has the server tell of one stage. The count decides: 1000201 with 1 completes 12 and 149, with 0
 * nothing.
 */
const cleared =
  (Stageid: number, Normalclearnum: number): Deed['does'] =>
  ({ server }) =>
    server.says(S2C_GD_STAGE_INFO_RESPONSE, { Stageid, Normalclearnum });

/**
 * Takes the items first and the player later, so that a row can name its choices before any player
 * exists.
 */
const chooses =
  (...items: string[]): Deed['does'] =>
  (player) =>
    player.choose(...items);

async function claimMail(player: GamePlayer<FakeServer>): Promise<void> {
  // Made anew for each player, because its time comes from that player's own clock. The cast
  // stands for the fields left out.
  const mail = { id: 1, title: 'Hello', expiretime: player.ends.clock.now() } as USEREMAIL;
  player.server.says(S2C_EMAIL_LIST_RESPONSE, { mails: [mail] });
  await player.choose('Hello', 'Claim');
}

/**
 * The new level comes as a changed number here, not as the level message of 'level 11', and the
 * list is opened after it.
 */
async function riseAndLook(player: GamePlayer<FakeServer>): Promise<void> {
  const list = [{ type: ITEMTYEP.DIAMOUD, tid: NUMBERTYPE.LEVEL, count: 6 }];
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { list });
  await player.goTo('Achievements');
}

/**
 * Shared by two rows, which differ only in the page chosen.
 */
const guideBook = { panel: 'illustrate/IllustrateListPanel', data: { type: 1 } };

/**
 * The order within `done` counts, since the reported ids are compared as a list: 'level 11' must
 * report 36 before 37.
 */
const deeds: Record<string, Deed> = {
  settings: { done: [1], panel: 'people/PeopleMainPanel' },
  loadout: { done: [2], panel: 'equip/EquipMainPanel' },
  arsenal: { done: [3], panel: 'arsenals/ArsenalsMainPanel' },
  bag: { done: [4], panel: 'bag/GameBagItemListPanel' },
  'daily tasks': { done: [5], panel: 'dailyTask/dailyTaskPanel' },
  trainings: { done: [6], panel: 'trainingBase/TrainingBaseMainPanel' },
  'store and events': { done: [7], panel: 'shop/MallActivityPanel' },
  'the page on the left side': { done: [8], ...guideBook, does: chooses('Left side of the screen') },
  'the page on menus': { done: [9], ...guideBook, does: chooses('Menus') },
  diamonds: { done: [10], panel: 'diamond/diamondMainPanel' },
  store: { done: [11], panel: 'shop/ShopMainPanel' },
  'a meme': { done: [22], panel: 'message/MessageMemesPanel', data: 1, does: chooses('Boom') },
  'a mail': { done: [23], panel: 'message/MailListPanel', does: claimMail },
  'a training': {
    done: [80],
    panel: 'trainingBase/TrainingPanel',
    data: { type: 0 },
    does: chooses('Start training'),
  },
  'level 11': { done: [36, 37], does: ({ server }) => server.says(S2C_LEVEL_INFO_RESPONSE, { level: 11 }) },
  'a new level, once the list is opened': { done: [36], does: riseAndLook },
  'the end of chapter 1': { done: [12], does: cleared(1000106, 1) },
  'the first stage of chapter 2': { done: [12, 149], does: cleared(1000201, 1) },
  'a stage that is not cleared': { done: [], does: cleared(1000201, 0) },
};

test('each deed completes its achievements at once, and the player hears the cue', async () => {
  // Deeds that need no panel of their own happen on the main one.
  for (const [deed, { done, panel = 'main/GameMainPanel', data, does }] of Object.entries(deeds)) {
    // Each row has its own player and server, so the requests of one deed are not counted for the
    // next.
    const player = await onPanel(panel, {
      data,
      // Sent ahead of the panel, as opening it may already be the deed.
      before(server) {
        server.says(S2C_ACHIEVE_INFO_LIST_RESPONSE);
        server.says(S2C_CURRENCY_INFO_RESPONSE, { energy: 60 });
      },
    });
    await does?.(player);
    await player.wait(0.1);
    const reported = player.server.asked(C2S_ACHIEVE_FINISH_REQUEST).map(({ tid }) => tid);
    // The deed's name is compared with itself only to show in a failure which row it was. The
    // uncleared stage expects no report and no cue.
    assert.deepEqual([deed, reported, hasHeard(player, cue)], [deed, done, done.length > 0]);
  }
});

test('the first look at the list reads its first row once, whatever the server still records', async () => {
  const player = await play({ account: 'test001' });
  // The list opens while the server's answers are held back, so its first row is read before they
  // are in.
  player.line.stall('answers');
  await player.goTo('Achievements');
  // A first reading that is cut any sooner isn't heard.
  await player.wait(1);
  player.line.goOn();
  // Time enough for the late answers to arrive and for a second reading, if they caused one, to be
  // heard.
  await player.wait(20);
  const rows = spoken(player).filter((text) => text.includes('reward ready. Reward'));
  // On a failure the message shows the rows that were read.
  assert.equal(rows.length, 1, rows.join('\n'));
});

test('who speaks in the world chat finds the reward for it', async () => {
  const player = await play({ account: 'test051' });
  await player.goTo('Messages', 'World chat');
  await player.hears('Talk.');
  await player.doubleHold(3);
  // The cue must come while the player is still in the chat, before the list of achievements is
  // opened.
  await player.hears(cue);
  await player.wait(3);
  await player.goTo('Achievements');
  await player.focus('speak in the world chat. reward ready');
});

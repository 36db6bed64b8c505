/** The panels that an ordinary day doesn't show, and what it takes to see them. */
import assert from 'node:assert/strict';
import { BuildChannel } from '../../game/config/buildChannels';
import { gameParam } from '../../game/config/GameParamscfg';
import type { Field } from '../../server/battle/room/Field';
import { hit } from '../../server/battle/room/hits';
import { Room } from '../../server/battle/room/Room';
import { goods } from '../../server/goods/goods';
import { quick } from '../../server/settings';
import { developers } from '../../start/builds';
import { isByEar } from '../driver/onScreen';
import type { PlayOptions } from '../play';
import { waiting } from './gesture';
import { command } from './outsideEvents';
import type { Wanderer } from './Wanderer';

/**
 * The tour splits panels at blanks and wants each name seen, except those closed to the way of
 * playing. The options are spread over its own account, screen reader and seed, so an occasion can
 * replace these, as the new player does with his account. With bringAbout he first comes in;
 * without it he is only sent past the login.
 */
export interface Occasion {
  panels: string;
  options?: Partial<PlayOptions>;
  /** From the main menu on. Without it he only wanders. */
  bringAbout?(wanderer: Wanderer): Promise<void>;
}

const serverSays =
  (...lines: string[]) =>
  async (wanderer: Wanderer) => {
    // NAME is filled in when the gesture is done, with whoever has entered by then, and only at
    // its first place in a line.
    for (const line of lines) await wanderer.make(command(wanderer.player, line));
  };
const [grenade, scout] = [15001, 15003];

/** He has diamonds for whatever is offered: some questions are put only to those who can pay. */
export const ordinaryDay: Omit<Occasion, 'panels'> = {
  options: { serving: { settings: quick } },
  bringAbout: serverSays('give NAME 1 1 1000000'),
};

/**
 * A name listed here is also taken off the ordinary day's tour, so a panel that is moved here is
 * sought by its own occasion alone. The keys become the titles of the tests, which run in this
 * order.
 */
export const rarePanels: Record<string, Occasion> = {
  'a new player': { panels: 'PlayerNewNamePanel1', options: { account: 'test095' } },
  'a phone that logs in on a page': {
    panels: 'IosGuidePanel1 IosGuidePanel2 IosGuidePanel3 LoginPanel',
    options: { build: { system: 'ios' }, serving: { settings: { loginType: 4 } } },
  },
  'an account that is turned away': {
    panels: 'whitePeoplePanel',
    options: { serving: { settings: { loginType: 4, configuration: { iswhite: 1 } } } },
  },
  'a phone with two wallets': {
    panels: 'chooseRechargePanel',
    options: { build: { hotUpdataSele: BuildChannel.main } },
    async bringAbout(wanderer) {
      await wanderer.run('top bar: diamond');
      await wanderer.run('diamondMainPanel: demo13');
    },
  },
  'a developer': {
    panels: 'GmPanel debugNodePanel debugNodeSettingPanel',
    options: { build: developers },
    // Both methods are called apart from their player, so neither may rely on "this".
    async bringAbout({ player }) {
      await player.press('控制台', '增加道具界面');
      await player.wait(0.3);
      await (isByEar() ? player.choose : player.press)('增加道具');
    },
  },
  'an invitation that is accepted in time': {
    panels: 'MessageInviteOperationPanel TeamRaidMatchingTeamPanel ConfirmPanel3',
    async bringAbout(wanderer) {
      await serverSays('invite NAME raid')(wanderer);
      // By ear the errands of a list go by the number of the row, by sight by the name of the
      // button; the first invitation is therefore "row 0" or "item1".
      await inMessages(wanderer, 'system', isByEar() ? 'row 0' : 'item1', 'accept', 'escape');
    },
  },
  'a chat in which much has been said': {
    panels: 'MessageListPanel',
    options: { serving: { settings: { companyEvery: 1 } } },
    // He waits before he opens the messages, so that others have time to fill the chat.
    async bringAbout(wanderer) {
      await wanderer.make(waiting(wanderer.player, 20));
      await inMessages(wanderer, 'world', 'demo13');
    },
  },
  'a scout to lead the way': {
    panels: 'SingleSurviveAutoMovePanel',
    async bringAbout(wanderer) {
      // This occasion sets no account of its own, so he is test001, the tour's default. His arms
      // must be changed before onField starts the battle, for he is to enter it with the scout.
      const { arms } = wanderer.player.server.account('test001') ?? assert.fail();
      [arms[grenade].worn, arms[scout].worn] = [false, true];
      await onField(wanderer, 'survival');
      await wanderer.run('GameSSPveScene: item');
    },
  },
  'a way out of survival': {
    panels: 'SingleSurviveQuickExitPanel',
    async bringAbout(wanderer) {
      const field = await onField(wanderer, 'survival');
      // The item is dropped straight on the server's field, for the first fighter, who is the
      // player. That spares him the search for it; the wait comes before the double tap so that
      // the drop can reach his client.
      field.drop(goods(`2:${gameParam('exitItem')}x1`), field.fighters[0]);
      await wanderer.make(waiting(wanderer.player, 1));
      await wanderer.player.leftZone.doubleTap();
    },
  },
  'a death in survival': { panels: 'SingleSurvivePointsDetailListPanel', bringAbout: fall('survival') },
  'a death in hegemony': { panels: 'HegemonyPointsDetailListPanel', bringAbout: fall('hegemony') },
  'a server that is away': {
    panels: 'GameReConPanel',
    bringAbout: serverSays('refuse on', 'drop NAME', 'refuse off'),
  },
  'a session that is ended': { panels: 'ErrorPanel', bringAbout: serverSays('mute NAME') },
  // Last, for the game doesn't forget it.
  'a ban': { panels: 'BanExitGame', bringAbout: serverSays('ban NAME') },
};

async function inMessages(wanderer: Wanderer, ...items: string[]): Promise<void> {
  await wanderer.run('top bar: message');
  // The place is read anew for each item, because the one before may have opened another panel.
  // With "world" and "demo13" the second is looked for wherever the first has led.
  for (const item of items) await wanderer.run(`${wanderer.place}: ${item}`);
}

/** Starts a battle for him, and answers its field as the server has it. He is its first fighter. */
async function onField(wanderer: Wanderer, mode: string): Promise<Field> {
  await serverSays(`battle ${mode} NAME`)(wanderer);
  // The battle needs a moment to begin: the room is asked for after this wait, and the assertion
  // stops the test if there is none or it is of another kind. The lookup is by test001, so this
  // serves only occasions that keep that account.
  await wanderer.make(waiting(wanderer.player, 1));
  const room = wanderer.player.server.battleOf('test001');
  assert.ok(room instanceof Room);
  return room.course.field;
}

/** A rival fells him: only then has the result a log. */
function fall(mode: string) {
  // Built once for each mode and run later with the wanderer, which lets both deaths share it.
  return async (wanderer: Wanderer) => {
    const field = await onField(wanderer, mode);
    const [him, rival] = field.fighters;
    // The damage is all the hp that he has at this moment: with 100 left, the blow is given as
    // 100. It comes from the second fighter with the weapon in his hand, so it counts as a rival's
    // deed.
    hit(field, rival, him, { weapon: rival.wielded, damage: him.hp, skill: 0, index: 1 });
    // Not until the client has announced the fall is the battle ended as lost; the result then
    // opens, and its button is looked up on the panel in front.
    await wanderer.player.hears('KQ_UI_Global_Revive');
    await serverSays('end NAME lose')(wanderer);
    await wanderer.make(waiting(wanderer.player, 1));
    await wanderer.run(`${wanderer.place}: demo15`);
  };
}

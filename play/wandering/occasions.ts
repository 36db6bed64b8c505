/** The panels that an ordinary day doesn't show, and what it takes to see them. */
import assert from 'node:assert/strict';
import type { Heard } from '../../platform/heard';
import { developers } from '../../start/builds';
import { isByEar } from '../driver/onScreen';
import { FieldPilot } from '../pilot/FieldPilot';
import type { PlayOptions } from '../play';
import { waiting } from './gesture';
import { command } from './happenings';
import type { Wanderer } from './Wanderer';

/**
 * The names in panels are parted by single blanks.
 */
interface Occasion {
  panels: string;
  options?: Partial<PlayOptions>;
  /** From the main menu on. Without it he only wanders. */
  bringAbout?(wanderer: Wanderer): Promise<void>;
}

/**
 * Gives a function instead of acting at once, so the result can stand as bringAbout or be called
 * with a wanderer inside another one. Each command is awaited before the next, which the order
 * needs: new connections are refused before the old one is dropped, and let in again after that.
 */
const serverSays =
  (...lines: string[]) =>
  async (wanderer: Wanderer) => {
    for (const line of lines) await wanderer.make(command(wanderer.player, line));
  };
const [grenade, scout] = [15001, 15003];
/**
 * Shared by the two survival occasions that have to play on until something happens; hegemony sets
 * a pace of its own, 0.05.
 */
const soonAtWar = { serving: { settings: { phasePace: 0.01 } } };

export const occasions: Record<string, Occasion> = {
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
    options: { build: { hotUpdataSele: 1 } },
    async bringAbout(wanderer) {
      await wanderer.run('top bar: diamond');
      await wanderer.run('diamondMainPanel: demo13');
    },
  },
  'a developer': {
    panels: 'GmPanel debugNodePanel debugNodeSettingPanel',
    options: { build: developers },
    // The method is picked first and then called without its player, so choose and press must both
    // work without "this". By ear the item is chosen, by sight it is pressed.
    async bringAbout({ player }) {
      await player.press('控制台', '增加道具界面');
      await player.wait(0.3);
      await (isByEar() ? player.choose : player.press)('增加道具');
    },
  },
  'a scout to lead the way': {
    panels: 'SingleSurviveAutoMovePanel',
    async bringAbout(wanderer) {
      const { arms } = wanderer.player.server.account('test001') ?? assert.fail();
      // The account is changed on the server before the battle is asked for, so that he goes in
      // with the scout in place of the grenade.
      [arms[grenade].worn, arms[scout].worn] = [false, true];
      await serverSays('battle survival NAME')(wanderer);
      await wanderer.make(waiting(wanderer.player, 1));
      await wanderer.run('GameSSPveScene: item');
    },
  },
  'a way out of survival': {
    panels: 'SingleSurviveQuickExitPanel',
    options: soonAtWar,
    async bringAbout(wanderer) {
      await serverSays('battle survival NAME', 'bots NAME passive')(wanderer);
      await wanderer.make(waiting(wanderer.player, 5));
      // The pattern /^/ matches any text, even an empty one, so leavesOn turns nothing down. The
      // fight ends through its test, as soon as the exit panel is the place where he stands.
      await new FieldPilot(wanderer.player, { others: 'mates', leavesOn: /^/ }).fightUntil({
        test: () => wanderer.place === 'SingleSurviveQuickExitPanel',
      });
    },
  },
  'a death in survival': {
    panels: 'SingleSurvivePointsDetailListPanel',
    options: soonAtWar,
    bringAbout: fall('survival'),
  },
  'a death in hegemony': {
    panels: 'HegemonyPointsDetailListPanel',
    options: { serving: { settings: { phasePace: 0.05 } } },
    bringAbout: fall('hegemony'),
  },
  'a server that is away': {
    panels: 'GameReConPanel',
    bringAbout: serverSays('refuse on', 'drop NAME', 'refuse off'),
  },
  'a session that is ended': { panels: 'ErrorPanel', bringAbout: serverSays('mute NAME') },
  // Last, for the game doesn't forget it.
  'a ban': { panels: 'BanExitGame', bringAbout: serverSays('ban NAME') },
};

/** He stands still until a rival has felled him: only then has the result a log. */
function fall(mode: string) {
  return async (wanderer: Wanderer) => {
    await serverSays(`battle ${mode} NAME`)(wanderer);
    let revived: Heard;
    // A revival heard from another side isn't his own: it is passed over and he listens again,
    // until one comes with the side "here". Only then may the battle be ended as lost.
    do revived = await wanderer.player.hears('KQ_UI_Global_Revive', 400);
    while (revived.side !== 'here');
    await serverSays('end NAME lose')(wanderer);
    await wanderer.make(waiting(wanderer.player, 1));
    // The place is read after the wait, when the result has had time to come up, so the errand is
    // looked for on the panel that he has by then.
    await wanderer.run(`${wanderer.place}: demo15`);
  };
}

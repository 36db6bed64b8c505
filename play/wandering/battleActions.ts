/**
 * What a battle owes its player for each thing that he does. Amid the noise nobody can tell which sound answers which
 * gesture, so now and then he rests his thumbs, does one thing, and listens for just that.
 */
import { BattleRole } from '../../game/battle/role/BattleRole';
import { GameBattleController } from '../../game/battleLoneHero/lanes/GameBattleController';
import { network } from '../../game/net/network';
import { Animation, type Platform } from '../../platform/platform';
import type { GamePlayer } from '../driver/gamePlayer';
import { isByEar, isFighting, onScreen } from '../driver/onScreen';
import { since } from './judge';

export interface BattleAction {
  name: string;
  act(player: GamePlayer): Promise<void>;
  /** Comes from where he stands, and at once. A refusal is an answer too. */
  sound?: RegExp;
  /** The voice tells what has come of it, once the server has agreed. */
  isTold?: boolean;
  /** Lights up for those who see. */
  sign?: string;
  /** A panel comes over the battle, and is then judged like any other. */
  opensPanel?: boolean;
}

/** A shot, a dull one, an empty or a hot gun, or the reload that a card begins. */
const shot = /^KQ_(Gun_(?!.*change)|CLUE_Deny)/;
const supply = /Property/;

const everywhere: BattleAction[] = [
  { name: 'a shot', act: ({ rightZone }) => rightZone.tap(), sound: shot },
  { name: 'held fire', act: ({ rightZone }) => rightZone.hold(0.3), sound: shot },
  { name: 'a reload', act: ({ rightZone }) => rightZone.slide('up'), sound: /Gun_.*reload/, sign: 'reload' },
  ...(
    [
      ['left', 'armLast'],
      ['right', 'armNext'],
    ] as const
  ).map(
    ([way, sign]): BattleAction => ({
      name: `a change of guns to the ${way}`,
      act: ({ rightZone }) => rightZone.slide(way),
      sound: /Gun_.*change/,
      isTold: true,
      sign,
    }),
  ),
  { name: 'a throw', act: ({ rightZone }) => rightZone.stroke('down', 'up'), sound: supply, sign: 'grenade' },
  { name: 'a cure', act: ({ rightZone }) => rightZone.stroke('up', 'down'), sound: supply, sign: 'healing' },
];

/** Reaching for loot and for the next target are rightly silent where there is none. */
const onTheField: BattleAction[] = [
  {
    name: 'a roll to the right',
    act: ({ leftZone }) => leftZone.stroke('left', 'right'),
    sound: /Roll/,
    sign: 'jumpRight',
  },
  {
    name: 'a roll to the left',
    act: ({ leftZone }) => leftZone.stroke('right', 'left'),
    sound: /Roll/,
    sign: 'jumpLeft',
  },
  {
    name: 'a turn back',
    act: ({ leftZone }) => leftZone.stroke('up', 'down'),
    sound: /AboutFace/,
    sign: 'turnBack',
  },
  { name: 'the menu', act: ({ rightZone }) => rightZone.stroke('left', 'right'), opensPanel: true },
];

const inTheLanes: BattleAction[] = [
  ...(
    [
      ['left', 'moveLast'],
      ['right', 'moveNext'],
    ] as const
  ).map(
    ([way, sign]): BattleAction => ({
      name: `a step to the ${way}`,
      act: ({ leftZone }) => leftZone.slide(way),
      sound: /PlaceChange/,
      isTold: true,
      sign,
    }),
  ),
  {
    name: 'the question who is nearest',
    act: ({ leftZone }) => leftZone.slide('up'),
    isTold: true,
    sign: 'checkStatus',
  },
];

/** Seconds: busy hands are silent, and none stay so for longer; and for how long he waits for words. */
const [rest, patience] = [1.1, 0.4];

export function actionsIn(platform: Platform): BattleAction[] {
  return [...everywhere, ...(onScreen(platform, BattleRole).length > 0 ? onTheField : inTheLanes)];
}

/** Does it, and answers what the battle still owes him for it. It owes nothing once he has fallen or is cut off. */
export async function owedFor(player: GamePlayer, action: BattleAction): Promise<string | undefined> {
  const { ends, heard, machine, wait } = player;
  const { platform } = machine;
  const fighter = fighterIn(platform);
  const isAble = () => fighter !== undefined && fighterIn(platform) === fighter;
  await wait(rest);
  if (!isAble()) return undefined;

  const start = ends.clock.now();
  await action.act(player);
  await wait(0.1);
  const isSounded = since(heard, start).some(
    ({ sound = '', side }) => side === 'here' && action.sound?.test(sound),
  );
  const isLit = onScreen(platform, Animation).some(({ node }) => node.name === action.sign);
  await wait(patience);
  const isSaid = since(heard, start).some(({ speech }) => speech);

  if (!isAble()) return undefined;
  if (action.opensPanel) return 'no panel opens';
  // The page for desktops has no sounds.
  if (action.sound && !isSounded && !platform.profile.page) return 'nothing sounds';
  if (action.sign && !isLit && !isByEar()) return 'nothing lights up';
  return action.isTold && !isSaid && isByEar() ? 'nothing is said' : undefined;
}

/** Whoever obeys his thumbs at this moment. Each return to a battle brings a new one. */
function fighterIn(platform: Platform): object | undefined {
  if (!isFighting(platform) || network._sock?.state !== 'open') return undefined;
  const fighter = onScreen(platform, BattleRole)[0]?.fighter;
  if (fighter) return fighter.actor.userIsDie ? undefined : fighter;
  return onScreen(platform, GameBattleController).find(({ playerPos }) => playerPos > 0);
}

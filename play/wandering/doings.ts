/** What a player could do at the moment, by ear or by sight. */
import { globalData } from '../../game/Manager/core/globalData';
import type { Node } from '../../platform/platform';
import type { GamePlayer } from '../driver/gamePlayer';
import { frameSeconds } from '../driver/time';
import { buttonsOnScreen, panelInFront } from './onScreen';

type Act = () => Promise<void>;

export interface Doing {
  act: Act;
  /** The item that is chosen by it. */
  chosen?: string;
}

/** Picks one of several ways to do the same. */
type Either = (...ways: Act[]) => Act;

/** Where the player is, as far as it matters for what he could do next. */
export function placeOf({ machine }: GamePlayer): string {
  const front = panelInFront(machine.platform);
  const rows = front?.pageInfoList.length ?? 0;
  // One panel may show several lists, of which each leads elsewhere.
  const panel = `${front?.node.name ?? 'no panel'}${rows > 0 ? ` of ${rows}` : ''}`;
  if (!globalData.GlobalData_TouchExplor) return panel;
  return `${front?.list.inTopBar ? 'top bar' : panel}, ${front?.focusedName}`;
}

/** By names that are the same whenever the same can be done. */
export function doingsOf(player: GamePlayer, either: Either): Record<string, Doing> {
  return globalData.GlobalData_TouchExplor ? byEar(player, either) : bySight(player);
}

const arrows = { right: 'ArrowRight', left: 'ArrowLeft', up: 'ArrowUp' } as const;

function byEar(player: GamePlayer, either: Either): Record<string, Doing> {
  const { slide, key, doubleTap } = player;
  const front = panelInFront(player.machine.platform);
  const panel = front?.node.name;
  const place = placeOf(player);
  const go = (way: keyof typeof arrows) =>
    either(
      () => slide(way),
      () => key(arrows[way]),
    );
  const choose = either(doubleTap, () => key('Enter'));
  const doings: Record<string, Doing> = {
    [`${place}, next`]: { act: go('right') },
    [`${place}, last`]: { act: go('left') },
    [`${place}, choose`]: { act: choose, chosen: front?.focusedName },
    [`${panel}, back`]: { act: go('up') },
    [`${panel}, escape`]: { act: () => key('Escape') },
  };
  for (const item of front?.list.topItems ?? []) {
    doings[`explore ${item.name}`] = { act: () => press(player, item, 0.3) };
  }
  return doings;
}

function bySight(player: GamePlayer): Record<string, Doing> {
  const place = placeOf(player);
  const doings: Record<string, Doing> = {};
  for (const { name, node } of buttonsOnScreen(player.machine.platform)) {
    doings[`${place}, press ${name}`] = { act: () => press(player, node), chosen: name };
  }
  return doings;
}

/** A finger on the middle of something; when it stays for long, it explores. */
async function press({ machine, wait }: GamePlayer, node: Node, seconds = frameSeconds): Promise<void> {
  const at = node.toWorld({ x: 0, y: 0 });
  machine.touch('start', 1, at);
  await wait(seconds);
  machine.touch('end', 1, at);
}

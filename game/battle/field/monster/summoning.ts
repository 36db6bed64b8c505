/** Where a monster appears that another one has called. It is driven by whoever drives its summoner. */
import type { Point } from '../../../../platform/platform';
import { myRandom } from '../../../Manager/core/commonUtils';
import type { playerFBPrefab } from '../player/playerFBPrefab';
import { furthestTowards } from '../walls';
import type { enemyFBPrefab } from './enemyFBPrefab';

/** A summoned monster is driven from this far. */
export const summonedReach = 999;

/** A double changes places with its master; a trap is laid around the player. */
const kinds = { double: 1, trap: 2 };
/** Out of everybody's hearing, until its driver's first move says where it is. */
const nowhere: Point = { x: -9999, y: -9999 };

export function summon(monster: enemyFBPrefab, summoner: enemyFBPrefab, player: playerFBPrefab): void {
  const driver = summoner.node._controlPlayerID;
  const isOurs = driver === player.node.playerId;
  if (isOurs) monster._controlPlayer = player.node;
  else monster._controlOtherPlayer = driver ?? 0;

  const { summoned_type } = monster.monsterInfo;
  if (summoned_type === kinds.trap) {
    const isNear = (summoner.node.pAndmDistance ?? summonedReach) < summonedReach;
    if (isOurs && isNear) monster.jumpTo(around(player.node, 85, player));
    else if (driver === 0) monster.jumpTo(nowhere);
    monster.mind.wait();
  } else if (summoned_type === kinds.double) {
    if (isOurs) confuse(monster, summoner, player);
    else if (driver) monster.jumpTo(nowhere);
  }
}

/** The player loses sight of both for a moment, and may find his lock on the wrong one. */
function confuse(double: enemyFBPrefab, master: enemyFBPrefab, player: playerFBPrefab): void {
  double.jumpTo(around(double.node, 75, player));
  player.closePlayerFOV();
  // The player's timer: his view must open again even if the double is gone by then.
  player.after(0.03, () => player.openPlayerFOV());
  double.after(0.03, () => {
    const { x, y } = double.node;
    double.jumpTo(master.node);
    master.jumpTo({ x, y });
    if (myRandom(0, 4) !== 3) return;
    player._lookEnemyNode = double.node;
    double.selectEnemy(true);
  });
}

/** On the map, and on this side of every wall. */
function around(middle: Point, spread: number, { mapScript }: playerFBPrefab): Point {
  const within = (value: number, size: number) => (value <= 50 ? 55 : value >= size - 50 ? size - 55 : value);
  return furthestTowards(middle, {
    x: within(middle.x + myRandom(-spread, spread), mapScript._curMapSize.x),
    y: within(middle.y + myRandom(-spread, spread), mapScript._curMapSize.y),
  });
}

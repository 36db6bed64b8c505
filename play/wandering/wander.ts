/** Walks through the game without a plan, and notes what no player should meet. */
import type { GamePlayer } from '../driver/gamePlayer';
import { type PlayOptions, play } from '../play';
import { Curiosity } from './curiosity';
import { doingsOf, placeOf } from './doings';
import { tryOut } from './judge';
import { panelInFront } from './onScreen';

const home = 'GameMainPanel';
/** So many gestures away from home are enough. */
const longestOuting = 80;

/** Gives the panels that were seen, and the faults, each once. */
export async function wander(
  options: PlayOptions,
  gestures: number,
): Promise<{ seen: Set<string>; faults: Set<string> }> {
  const curiosity = new Curiosity(options.seed ?? 1);
  const seen = new Set<string>();
  const faults = new Set<string>();
  let player = await play(options);
  let away = 0;
  for (let gesture = 0; gesture < gestures; gesture += 1) {
    if (!(await sitOutBattle(player, options.account, gesture % 2 === 0))) faults.add('a battle has no end');
    const panel = panelOf(player);
    seen.add(panel);
    away = panel === home ? 0 : away + 1;
    const isLong = away > longestOuting;
    if (isLong && !(await findHome(player))) faults.add(`${panel}: there is no way home`);
    if (isLong || player.ends.left) {
      player = await play(options);
      away = 0;
    }
    const doings = doingsOf(player, (...ways) => curiosity.oneOf(ways));
    const doing = curiosity.choose(placeOf(player), Object.keys(doings));
    const fault = await tryOut(player, doings[doing]);
    curiosity.learn(doing, placeOf(player));
    if (fault) faults.add(`${doing}: ${fault}`);
  }
  return { seen, faults };
}

function panelOf({ machine }: GamePlayer): string {
  return panelInFront(machine.platform)?.node.name ?? 'no panel';
}

/** Battles have plays of their own: here the server ends each at once. False when that leads to no panel. */
async function sitOutBattle(player: GamePlayer, account: string, isWon: boolean): Promise<boolean> {
  for (let waited = 0; waited < 10 && !panelInFront(player.machine.platform); waited += 1) {
    player.server.run(`end ${account} ${isWon ? 'win' : 'lose'}`);
    await player.wait(1);
  }
  return panelInFront(player.machine.platform) !== undefined;
}

async function findHome(player: GamePlayer): Promise<boolean> {
  for (let step = 0; step < 12 && panelOf(player) !== home; step += 1) {
    const doings = doingsOf(player, (way) => way);
    const back = Object.entries(doings).find(([name]) => /, (back|press main)$/.test(name));
    await (back?.[1] ?? Object.values(doings).at(-1))?.act();
    await player.wait(0.3);
  }
  return panelOf(player) === home;
}

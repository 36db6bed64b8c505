/** In the page: goes to every panel and into every battle, and has pictures taken there. */
import { touch } from '../../game/framework/touch';
import { game } from '../../game/game';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { platform } from '../../platform/platform';
import { Curiosity } from '../../play/wandering/curiosity';
import { buttonsOnScreen } from '../../play/wandering/onScreen';
import { start } from '../../start/androidInBrowser';
import { battleNames, endBattle, isInBattle, showBattles } from './battles';
import { isDue, look, placeOf, press, rest, until, type Wishes, wishes } from './looking';
import { samples } from './samples';

const presses = 400;
/** These end the game, or make it one for the ear. */
const endings = /^(exitPanel, surePopup|ConfirmPanel1, confirm|ChangeTouchConfirmPanel, confirm)$/;
const beforeTheGame = ['account', 'whitepeople', 'slogan', 'reconnect', 'exitgame'];

/** Answers with what has no picture. */
export async function showAll(given: Wishes): Promise<string[]> {
  Object.assign(wishes, given);
  await start(false);
  await logIn();
  await showBattles();
  if (wishes.words.length === 0) await wander();
  const panels = Object.keys(game.prefabs)
    .map((path) => path.split('/'))
    .filter(([, , name]) => game.components[name]?.prototype instanceof touch);
  for (const [, folder, name] of panels) if (isDue(name)) await open(folder, name);
  return [...battleNames, ...panels.map(([, , name]) => name)].filter(isDue);
}

async function logIn(): Promise<void> {
  await until(() => placeOf() === 'AccountLoginPanel');
  await look();
  press(buttonsOnScreen(platform).find(({ name }) => name === 'sure'));
  await until(() => placeOf() === 'GameMainPanel');
  await look();
}

async function wander(): Promise<void> {
  const curiosity = new Curiosity(1);
  for (let count = 0; count < presses; count += 1) {
    await look();
    if (isInBattle()) await endBattle(count % 2 === 0);
    const here = placeOf();
    const ways = new Map(buttonsOnScreen(platform).map((button) => [`${here}, ${button.name}`, button]));
    const names = [...ways.keys()].filter((name) => !endings.test(name));
    const name = names.length > 0 ? curiosity.choose(here, names) : '';
    press(ways.get(name));
    await rest(80);
    curiosity.learn(name, placeOf());
  }
}

/** Without the way there. */
async function open(folder: string, name: string): Promise<void> {
  const scene = beforeTheGame.includes(folder) ? 'GameLoginScene' : 'GameStartScene';
  SceneManager.getInstance().goLoadScene(scene, `${folder}/${name}`, samples[name]);
  if (await until(() => placeOf() === name, 2)) await look();
}

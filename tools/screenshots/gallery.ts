/** In the page: goes to every panel that a sighted player can reach, and has pictures taken there. */
import { touch } from '../../game/framework/touch';
import { game } from '../../game/game';
import { globalData } from '../../game/Manager/core/globalData';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { type Button, platform } from '../../platform/platform';
import { Curiosity } from '../../play/wandering/curiosity';
import { buttonsOnScreen, panelInFront } from '../../play/wandering/onScreen';
import { start } from '../../start/androidInBrowser';
import { samples } from './samples';

declare global {
  interface Window {
    takePicture(name: string): Promise<void>;
    endBattle(isWon: boolean): Promise<void>;
  }
}

const presses = 500;
/** These end the game, or make it one for the ear. */
const endings = /^(exitPanel, surePopup|ConfirmPanel1, confirm|ChangeTouchConfirmPanel, confirm)$/;
const beforeTheGame = ['account', 'whitepeople', 'slogan', 'reconnect', 'exitgame'];
const taken = new Set<string>();

export async function showAll(): Promise<void> {
  await start(false);
  await logIn();
  await wander();
  for (const path of Object.keys(game.prefabs)) await open(path);
}

async function logIn(): Promise<void> {
  while (placeOf() !== 'AccountLoginPanel') await rest(100);
  await look();
  press(buttonsOnScreen(platform).find(({ name }) => name === 'sure'));
  while (platform.scenes.root?.name !== 'GameStartScene') await rest(100);
}

async function wander(): Promise<void> {
  const curiosity = new Curiosity(1);
  for (let count = 0; count < presses; count += 1) {
    await look();
    const here = placeOf();
    const ways = new Map(buttonsOnScreen(platform).map((button) => [`${here}, ${button.name}`, button]));
    const names = [...ways.keys()].filter((name) => !endings.test(name));
    if (names.length > 0) {
      const name = curiosity.choose(here, names);
      press(ways.get(name));
      await rest(80);
      curiosity.learn(name, placeOf());
    } else await leaveBattle(count % 2 === 0);
  }
}

/** Where nothing can be pressed, a battle may be running. Its picture is taken when enemies have had time to come. */
async function leaveBattle(isWon: boolean): Promise<void> {
  await rest(500);
  const scene = platform.scenes.root?.name;
  if (!scene || panelInFront(platform)) return;
  if (!taken.has(scene)) {
    taken.add(scene);
    await rest(9000);
    await window.takePicture(scene);
  }
  await window.endBattle(isWon);
}

/** For panels to which no way leads from the main menu. */
async function open(path: string): Promise<void> {
  const [, folder, name] = path.split('/');
  const isPanel = game.components[name]?.prototype instanceof touch;
  if (!isPanel || taken.has(name)) return;
  const scene = beforeTheGame.includes(folder) ? 'GameLoginScene' : 'GameStartScene';
  SceneManager.getInstance().goLoadScene(scene, `${folder}/${name}`, samples[name]);
  await rest(500);
  await look();
}

function placeOf(): string {
  return panelInFront(platform)?.node.name ?? 'no panel';
}

function press(button?: Button): void {
  button?.clicks.emit('click', button);
}

/** A picture as players see it, and one with the frame around what has the focus. */
async function look(): Promise<void> {
  const panel = panelInFront(platform);
  const name = panel?.node.name;
  if (!panel || !name || taken.has(name)) return;
  taken.add(name);
  // Its pictures are made now.
  await rest(500);
  platform.scenes.root?.find('Canvas/GameShowTips')?.destroyNow();
  await rest(50);
  await window.takePicture(name);
  showFor(panel, true);
  await rest(200);
  await window.takePicture(`${name}, by ear`);
  showFor(panel, false);
}

function showFor(panel: touch, isBlind: boolean): void {
  globalData.GlobalData_TouchExplor = isBlind;
  panel.initItemList();
  panel.selectItem();
}

function rest(ms: number): Promise<void> {
  return new Promise((done) => setTimeout(done, ms));
}

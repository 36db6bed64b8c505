/** In the page: goes to every panel and into every battle, and has pictures taken there. */
import { illustratecfg } from '../../game/config/illustratecfg';
import { showTips } from '../../game/framework/tips';
import { touch } from '../../game/framework/touch';
import { friendHandler } from '../../game/friend/friendHandler';
import { game } from '../../game/game';
import { JumpManager } from '../../game/Manager/core/JumpManager';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { getStringByTag } from '../../game/texts/stringGet';
import { platform } from '../../platform/platform';
import { buttonsOnScreen } from '../../play/driver/onScreen';
import { start } from '../../start/androidInBrowser';
import { battleNames, showBattles } from './battles';
import { isDue, look, placeOf, press, rest, take, until, type Wishes, wishes } from './looking';
import { makeSamples } from './samples';

const beforeTheGame = ['account', 'whitepeople', 'slogan', 'reconnect', 'exitgame'];
/** These are never seen, or have nothing to list. */
const unseen =
  /^(BlindLogin|(TeamRaid|SingleSurvive|Hegemony)ReJoin|Newbiehelp(Audio|AudioPlayback|Faq))Panel$/;

/** What fills the lists that are empty at first. */
const preparations: Record<string, () => unknown> = {
  FriendSendApplyListPanel: () => friendHandler.C2S_ADD_FRIEND_REQUEST(20015),
  FriendSendEnergyLogPanel: () => friendHandler.C2S_SEND_ENERGY_REQUEST(20001),
  shareTaskPanel: async () => {
    await open('main/GameMainPanel');
    await click('main6');
  },
};

/** Answers with what has no picture. */
export async function showAll(given: Wishes): Promise<string[]> {
  Object.assign(wishes, given);
  await start(false);
  await logIn();
  await showNote();
  await showBattles();
  await showTeams();
  const panels = Object.keys(game.prefabs)
    .map((path) => path.split('/'))
    .filter(([, , name]) => game.components[name]?.prototype instanceof touch && !unseen.test(name))
    .map(([, folder, name]) => ({ name, path: `${folder}/${name}`, isEarly: beforeTheGame.includes(folder) }))
    // The panels before the main menu leave the game, so they come last.
    .sort((one, other) => Number(one.isEarly) - Number(other.isEarly));
  const samples = makeSamples();
  for (const { name, path, isEarly } of panels) {
    if (!isDue(name)) continue;
    await preparations[name]?.();
    await open(path, samples[name], isEarly);
  }
  return [...battleNames, ...panels.map(({ name }) => name)].filter(isDue);
}

async function logIn(): Promise<void> {
  await reach('AccountLoginPanel');
  await click('sure');
  await reach('GameSloganPanel1', 10);
  await reach('GameMainPanel');
}

/** One that is too long for a line. */
async function showNote(): Promise<void> {
  if (!isDue('note')) return;
  await showTips(getStringByTag(illustratecfg[10001].des), false);
  await rest(300);
  await take('note');
}

/** Rooms are there only for who has been invited, and a search must be called off. */
async function showTeams(): Promise<void> {
  for (const [battle, room] of [
    ['raid', 'TeamRaidMatchingTeamPanel'],
    ['boss', 'WorldBossMatchingTeamPanel'],
  ]) {
    if (!isDue(room)) continue;
    await window.tellServer(`invite test001 ${battle}`);
    await rest(300);
    await open('message/MessageSystemListPanel');
    await click('item1');
    await click('accept');
    await reach(room);
    await click('demo14');
    await click('confirm');
  }
  for (const path of ['battleTeamRaid/TeamRaidMatchingPanel', 'battleHegemony/HegemonyMatchingPanel']) {
    if (!isDue(nameOf(path))) continue;
    await open(path);
    await click('return');
  }
}

/** Without the way there. */
async function open(path: string, data?: unknown, isEarly = false): Promise<void> {
  const scene = isEarly ? 'GameLoginScene' : 'GameStartScene';
  if (!isEarly && platform.scenes.root?.name === scene) JumpManager.getInstance().JumpPanelByName(path, data);
  else SceneManager.getInstance().goLoadScene(scene, path, data);
  await reach(nameOf(path), 3);
}

async function reach(name: string, seconds?: number): Promise<void> {
  if (await until(() => placeOf() === name, seconds)) await look();
}

async function click(name: string): Promise<void> {
  const button = () => buttonsOnScreen(platform).find((one) => one.name === name);
  await until(button, 5);
  press(button());
  await rest(300);
}

function nameOf(path: string): string {
  return path.slice(path.indexOf('/') + 1);
}

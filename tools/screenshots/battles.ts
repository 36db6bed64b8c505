/** In the page: goes into each battle, seeks an enemy, and has the picture taken under fire. */
import { distanceBetween } from '../../game/battle/field/geometry';
import { BattleRole } from '../../game/battle/role/BattleRole';
import { playerOpenBattleMenu } from '../../game/battle/role/menu';
import { mapDataModel } from '../../game/battleLoneHero/mapDataModel';
import { startStage } from '../../game/battleLoneHero/startStage';
import { sendEvent } from '../../game/Manager/core/event';
import { UIManager } from '../../game/Manager/core/UIManager';
import { C2SMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import { type Node, platform } from '../../platform/platform';
import { isDue, look, placeOf, rest, take, until } from './looking';

const fieldModes = ['raid', 'survival', 'tower', 'boss', 'hegemony'];
/**
 * The gallery looks through these names at the end for battles that are still due.
 */
export const battleNames = ['lanes', ...fieldModes].map(pictureOf);

function pictureOf(mode: string): string {
  return `battle-${mode}`;
}

/** These can be seen only in their battle, or on the way into it. */
const panelsIn: Partial<Record<string, string[]>> = {
  lanes: ['LoneHeroStartCGPanel'],
  survival: ['GameMapBattleMenuPanel', 'SingleSurviveAutoMovePanel', 'SingleSurviveQuickExitPanel'],
};

/**
 * A battle is entered for its own picture or for a panel inside it: who asks for
 * SingleSurviveQuickExitPanel alone is still led through survival.
 */
export async function showBattles(): Promise<void> {
  const isWanted = (mode: string) => [pictureOf(mode), ...(panelsIn[mode] ?? [])].some(isDue);
  if (isWanted('lanes')) await showLanes();
  for (const mode of fieldModes) if (isWanted(mode)) await showField(mode);
}

async function showLanes(): Promise<void> {
  const [, chapter] = mapDataModel.initChapterInfo();
  const stage = { info: chapter.stageList[4].info, stageDiff: 1 };
  // The panel before the battle stays only while the server doesn't answer.
  const silence = `silent ${C2SMsgDefine.C2S_GD_BATTLE_START_REQUEST}`;
  await window.tellServer(silence);
  startStage(stage);
  await until(() => placeOf() === 'LoneHeroStartCGPanel');
  await look();
  // The same command once more ends the silence, so that this second start gets its answer and
  // leads into the battle.
  await window.tellServer(silence);
  startStage(stage);
  const roads = () => canvas()?.find('monsterNode')?.children ?? [];
  // Counts what stands on all roads together, and waits for at least two.
  await until(() => roads().flatMap(({ children }) => children).length > 1);
  await rest(3000);
  await underFire(pictureOf('lanes'));
  await endBattle();
}

async function showField(mode: string): Promise<void> {
  await window.tellServer(`battle ${mode} test001`);
  await until(() => role()?.fighter);
  if (mode === 'survival') await showPanelsOverBattle();
  await seekEnemy();
  await underFire(pictureOf(mode));
  await endBattle();
}

async function showPanelsOverBattle(): Promise<void> {
  const { fighter, mode } = role() ?? {};
  if (!fighter || !mode) return;
  const panels = UIManager.getInstance();
  const openings = [
    () => playerOpenBattleMenu(fighter),
    () => panels.openPanel('battleSingleSurvive/SingleSurviveAutoMovePanel', mode.link.mapId),
    () => panels.openPanel('battleSingleSurvive/SingleSurviveQuickExitPanel', { pickUp() {} }),
  ];
  // Each panel is removed before the next one opens; if it stayed, the wait for a panel would end
  // at once, on the old one.
  for (const open of openings) {
    open();
    await until(() => placeOf() !== 'no panel');
    await look();
    panels.removeAllPanel();
  }
}

/** He follows the nearest one as he would a team mate. */
async function seekEnemy(): Promise<void> {
  const { fighter, monsterNode, playerNode, rules } = role() ?? {};
  if (!fighter || !monsterNode || !playerNode) return;
  const own = fighter.actor.node;
  const away = (node: Node) => distanceBetween(own, node);
  // Sorted anew at each call, since everybody moves. Where the others are opponents, the players
  // count as enemies too, and the fighter's own node must be left out: at distance 0 it would be
  // the nearest.
  const enemies = () =>
    [...monsterNode.children, ...(rules?.others === 'opponent' ? playerNode.children : [])]
      .filter((node) => node !== own)
      .sort((one, other) => away(one) - away(other));
  // The search also ends when the fighter's node is gone. Otherwise it takes an enemy nearer than
  // 190 whose lock can be seen.
  const isOver = () =>
    !own.isValid || enemies().some((node) => node.find('lock')?.opacity && away(node) < 190);
  // At most eight tries of up to 4 seconds, so about 32 seconds in all. Each try picks the nearest
  // enemy again, as the last one may have fallen or moved away.
  for (let tries = 0; tries < 8 && !isOver(); tries += 1) {
    const [nearest] = enemies();
    if (nearest) sendEvent('autoMoveToPlayer', nearest);
    await until(isOver, 4);
  }
  // Sent even when no enemy was found, so that he doesn't go on walking while the picture is
  // taken.
  sendEvent('stopAutoMove');
}

async function underFire(name: string): Promise<void> {
  const space = (type: string) =>
    document.querySelector('.view')?.dispatchEvent(new KeyboardEvent(type, { code: 'Space', key: ' ' }));
  space('keydown');
  await rest(600);
  // The battle may have ended during the wait. Then there is no picture under this name, rather
  // than one of some other place.
  if (isInBattle()) await take(name);
  space('keyup');
  // Whoever plays by keys is shown a frame on each panel.
  platform.lastInput = 'mouse';
}

async function endBattle(): Promise<void> {
  await window.tellServer('end test001 win');
  // The next battle or panel starts from here, so it isn't enough that the battle is gone: a panel
  // must have taken its place, within 15 seconds.
  await until(() => !isInBattle() && placeOf() !== 'no panel', 15);
}

function isInBattle(): boolean {
  return Boolean(canvas()?.find('RightWarActionPanel'));
}

function canvas(): Node | null | undefined {
  return platform.scenes.root?.find('Canvas');
}

/**
 * Looked up at each call and not kept, because each battle has its own; outside a battle it may be
 * undefined, which the callers must allow for.
 */
function role(): BattleRole | undefined {
  return canvas()?.components.find((one) => one instanceof BattleRole);
}

/** What both builds for the browser have in common: a view, the server's time, and an ear for tests. */
import { showTips } from '../game/framework/tips';
import { launch, startLaunch } from '../game/launch';
import { hasTexts } from '../game/Manager/core/common/languages';
import { drawingOf } from '../game/pictures/drawing';
import { getStringByTag } from '../game/texts/stringGet';
import { assemble } from '../platform/assemble';
import { createClock } from '../platform/browser/clock';
import { createEnds } from '../platform/browser/ends';
import { onTabbingOut } from '../platform/browser/keyboard';
import { run } from '../platform/browser/run';
import { createSoundMaker } from '../platform/browser/sound/soundMaker';
import { createSoundOutput } from '../platform/browser/sound/soundOutput';
import { onMicrophoneQuestion } from '../platform/browser/voice/microphone';
import type { Ends } from '../platform/ends';
import { type Heard, listen } from '../platform/heard';
import type { BuildProfile } from '../platform/platform';
import { builtFiles, updatedFolders } from './builtFiles';
import { sayThatLoadingFailed, sayWhetherItSpeaks } from './notices';
import { isUpdate, newerGame, takeNewerTexts, withNewerPictures, withNewerSounds } from './updatedContent';

declare global {
  interface Window {
    /** What the game has said and sounded of late; tests that play in the browser listen here. */
    heard: readonly Heard[];
  }
}

/** A battle makes many sounds a second, and a player may fight for hours. */
const mostHeard = 10_000;

/** The game server and its web services listen one port above the pages. */
const services = `http://${location.hostname}:${Number(location.port) + 1}`;

/** An older start page, for which this game is an update, hands over no context. */
export async function startInBrowser(
  profile: BuildProfile,
  screenReader: boolean,
  context = new AudioContext(),
): Promise<void> {
  // All of an update is here already. What of it can't run shows now, while the game before it can still go on.
  if (isUpdate) await import('../game/game');
  const view = createView(profile.lan || navigator.language);
  const query = new URLSearchParams(location.search);
  const clock = createClock(await serverTime());
  const ends: Ends = await createEnds({
    build: profile.page ? 'page' : profile.system,
    services,
    view,
    clock,
    sound: createSoundOutput(context, createSoundMaker('soundMaker.js')),
    drawingOf: withNewerPictures({ read: (path) => ends.files.read(path) }, drawingOf),
    screenReader,
    login: loginOf(query),
    onVoice: sayWhetherItSpeaks,
  });
  for (const [path, data] of builtFiles(services)) await ends.downloads.write(path, data);
  ends.files.searchPaths = updatedFolders(ends.storage, isUpdate);
  try {
    const newer = await newerGame(ends.files);
    if (newer) return await newer.start(screenReader, context);
  } catch (error) {
    // It already runs, and two games would talk at once.
    if (window.heard) throw error;
    // This browser may be too old for it. The next update will mend that, if this game goes on.
    console.error(error);
    bringForward(view);
  }
  await takeNewerTexts(ends.files);
  const content = {
    ...launch,
    sounds: await withNewerSounds(ends.files, launch.sounds),
    rest: () => launch.rest().catch(sayThatLoadingFailed),
  };
  // Where the name is typed, the game offers the last one.
  const account = query.get('account');
  if (account) ends.storage.set('11', account);
  const { heard } = listen(ends, mostHeard);
  const machine = assemble(
    { ...profile, configurationHosts: [services, services], cheatService: services },
    ends,
    content,
  );
  // Until he has used anything.
  if (matchMedia('(pointer: coarse)').matches) machine.platform.lastInput = 'finger';
  run(machine, view);
  // By then a screen reader has followed the focus into the game.
  setTimeout(() => document.querySelector('main')?.remove(), 1000);
  onTabbingOut(view, (backwards) => tell(backwards ? 'keyboard_backByTab' : 'keyboard_backByShiftTab'));
  onMicrophoneQuestion((takesKeys) => tell(takesKeys ? 'keyboard_backByEscape' : 'microphone_asked'));
  startLaunch();
  window.heard = heard;
  loadChineseType();
}

function createView(language: string): HTMLElement {
  const view = document.createElement('div');
  view.className = 'view';
  view.tabIndex = 0;
  view.role = 'application';
  view.lang = hasTexts(language) ? language : 'en';
  bringForward(view);
  return view;
}

/**
 * The keys belong to the game, whatever screen reader runs beside it. Orca gives them up only to an application without
 * a name within another one, and only where the pressed button is still there when the focus leaves it.
 */
function bringForward(view: HTMLElement): void {
  const game = document.createElement('div');
  game.role = 'application';
  game.ariaLabel = 'Game';
  game.append(view);
  for (const part of document.querySelectorAll('body > :not(main), main > :not(.ways)')) part.remove();
  // In a small window, or a strongly magnified one, the buttons beneath the game would scroll, and narrow it.
  document.body.style.overflow = 'hidden';
  document.body.append(game);
}

/** Tab lies beside Q, the browser may ask in the middle of a fight, and a battle goes on meanwhile. */
function tell(tag: string): void {
  void showTips(getStringByTag(tag), true);
}

/** The Chinese fonts' list of files alone is larger than the start page, so it comes after everything else. */
function loadChineseType(): void {
  const link = document.createElement('link');
  link.rel = 'stylesheet';
  link.href = 'chineseType.css';
  document.head.append(link);
}

/** What the phone knows of its player: a name, or with a ticket both as a login page hands them over. */
function loginOf(query: URLSearchParams): string {
  const account = query.get('account') || 'test001';
  return query.has('ticket') ? `?account=${account}&ticket=${query.get('ticket')}` : account;
}

/** Some rules compare the server's times with the device's, so both live in the same world. */
async function serverTime(): Promise<number> {
  try {
    const answer = await fetch(`${services}/clock`);
    return (await answer.json()).now;
  } catch {
    return Date.now();
  }
}

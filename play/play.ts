/** Plays the whole game from its launch on, with the game server in the same process. */
import { globalData } from '../game/Manager/core/globalData';
import { createEnds, type HeadlessOptions } from '../platform/headless/ends';
import type { BuildProfile } from '../platform/platform';
import { updateKey } from '../server/http/update';
import { desktopPage } from '../start/builds';
import { anotherGame } from './driver/anotherGame';
import { type GamePlayer, startPlaying } from './driver/gamePlayer';
import { doorsTo, type Serving, startLocalServer } from './driver/localServer';
import { transcriptOf } from './driver/transcript';

export interface PlayOptions extends HeadlessOptions {
  /** Who plays: the device knows him, or remembers his name from the last time. */
  account: string;
  /** A phone, or the page for browsers on a desktop. */
  start?: 'android' | 'page';
  /** What else is special about the build. */
  build?: Partial<BuildProfile>;
  serving?: Serving;
  /** Somebody who plays already: this is then a second game, on his server and in his time. */
  beside?: Pick<GamePlayer, 'server' | 'time'>;
}

/** What the game's modules share when a process begins. */
const unplayed = structuredClone(globalData);

/** Starts the game, and leaves it as it launches. Another one may follow in the same process. */
export async function launch(options: PlayOptions): Promise<GamePlayer> {
  const { account, start = 'android', build, beside, stored = new Map<string, string>() } = options;
  if (!stored.has('11')) stored.set('11', account);
  const profile = { ...(start === 'page' ? desktopPage : { updateKey: updateKey() }), ...build };
  const endsAt = (doors: HeadlessOptions) => createEnds({ login: account, ...doors, ...options, stored });
  if (beside) {
    const { server, time } = beside;
    const another = await anotherGame();
    return another.startPlaying(endsAt(doorsTo(server, time.clock)), server, profile, undefined, time);
  }
  Object.assign(globalData, structuredClone(unplayed));
  const { server, doors } = await startLocalServer(options.serving);
  return startPlaying(endsAt(doors), server, profile);
}

/** Logs in, and goes as far as the game leads by itself: to the main menu, into a running battle, or to a new role. */
export async function play(options: PlayOptions): Promise<GamePlayer> {
  const player = await launch(options);
  const { platform } = player.machine;
  const isThere = () => {
    const { root } = platform.scenes;
    return (
      root?.name.startsWith('Game') &&
      (root.name !== 'GameLoginScene' || root.find('Canvas/PlayerNewNamePanel1'))
    );
  };
  await player.wait(0.5);
  if (options.start === 'page' || options.screenReader === false) await player.press('Confirm');
  for (let waited = 0; !isThere(); waited += 0.1) {
    if (waited > 30) throw new Error(`The login leads nowhere. Heard:\n${transcriptOf(player.heard)}`);
    await player.wait(0.1);
  }
  await player.wait(0.1);
  return player;
}

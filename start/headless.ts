/** The game on a machine without screen and speakers, as a phone that reads itself aloud. */
import { game, startGame } from '../game/game';
import { assemble, type Machine } from '../platform/assemble';
import type { Ends } from '../platform/ends';
import type { BuildProfile, Content } from '../platform/platform';
import { phone } from './builds';

/** One game a process: it keeps its state in shared objects. Its time moves only by the clock of its ends. */
export function startHeadless(
  ends: Ends,
  profile: Partial<BuildProfile> = {},
  content: Content = game,
): Machine {
  const machine = assemble({ ...phone, ...profile }, ends, content);
  startGame();
  return machine;
}

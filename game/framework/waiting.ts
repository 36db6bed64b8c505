/** What tells a player that an answer is awaited: a picture that moves, and a voice, for silence means a broken game. */
import { Animation } from '../../platform/platform';
import type { touch } from './touch';

/** Most answers are there before anything has to be said. */
const patienceSeconds = 4;

/** Answers how to end it. */
export function beginWaiting<Row>(panel: touch<Row>, what: string): () => void {
  const picture = panel.find('effect');
  const animation = picture?.component(Animation);
  const voice = panel.every(patienceSeconds, () => panel.say(what));
  if (picture) picture.active = true;
  animation?.play('effect');
  return () => {
    voice.cancel();
    animation?.stop();
    if (picture) picture.active = false;
  };
}

/** What tells a player that an answer is awaited: a picture that moves, and a voice, for silence means a broken game. */
import { Animation } from '../../platform/platform';
import type { touch } from './touch';

/** Most answers are there before anything has to be said; and who waits long wants to hear that it goes on. */
const [first, again] = [2, 5];

/** Answers how to end it. */
export function beginWaiting<Row>(panel: touch<Row>, what: string): () => void {
  const picture = panel.find('effect');
  const animation = picture?.component(Animation);
  const say = () => panel.say(what);
  const voices = [panel.after(first, say), panel.every(again, say)];
  if (picture) picture.active = true;
  animation?.play('effect');
  return () => {
    for (const voice of voices) voice.cancel();
    animation?.stop();
    if (picture) picture.active = false;
  };
}

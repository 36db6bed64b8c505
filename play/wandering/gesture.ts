/** What a wanderer's way is made of. */
import type { Node, Point } from '../../platform/platform';
import type { GamePlayer } from '../driver/gamePlayer';
import { frameSeconds } from '../driver/time';

export interface Gesture {
  /** For whoever reads how he came to a fault. */
  name: string;
  act(): Promise<unknown>;
  /** The item that is chosen by it. */
  chosen?: string;
}

/** The gestures that lead to one aim. Each is asked for when the one before has been made. */
export type Errand = () => Iterable<Gesture>;

/** By names that are the same whenever the same can be done. */
export type Errands = Record<string, Errand>;

/** A finger on one spot; when it stays for long, it explores. */
export async function touchAt(
  { machine, wait }: GamePlayer,
  at: Point,
  seconds = frameSeconds,
): Promise<void> {
  machine.touch('start', 1, at);
  await wait(seconds);
  machine.touch('end', 1, at);
}

export function middleOf(node: Node): Point {
  return node.toWorld({ x: 0, y: 0 });
}

export function waiting({ wait }: GamePlayer, seconds: number): Gesture {
  return { name: `wait ${seconds.toFixed(1)} s`, act: () => wait(seconds) };
}

/** Only some phones have it. */
export function backKey(player: GamePlayer): Gesture {
  const press = async () => player.machine.platform.profile.system === 'android' && player.backKey();
  return { name: "the phone's back key", act: press };
}

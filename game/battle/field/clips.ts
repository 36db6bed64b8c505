/** How the actors' pictures move. */
import { Animation, type Node } from '../../../platform/platform';
import { myRandom } from '../../Manager/core/commonUtils';

export function playClip(node: Node, clip: string): void {
  node.component(Animation)?.play(clip);
}

/** Keeps a body walking, unless it walks already or is in the middle of an attack. */
export function keepWalking(body: Node, clip: string): void {
  const animation = body.component(Animation);
  if (!animation?.isPlaying()) animation?.play(clip);
}

export function stopClip(node: Node): void {
  node.component(Animation)?.stop();
}

/** The first of the two flashes that each range of gun has. */
const firstFlashes: Record<number, number> = { 3: 1, 2: 3, 1: 5 };

/** What is no gun has no flash. */
export function showFlash(fireAnim: Node, weaponType: number): void {
  const first = firstFlashes[weaponType];
  if (first) playClip(fireAnim, `AnimationWeaponFire${myRandom(0, 2) === 1 ? first : first + 1}`);
}

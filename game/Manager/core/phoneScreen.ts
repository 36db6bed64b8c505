/** How the phone holds its screen, and whether its own screen reader reads it. */
import { platform } from '../../../platform/platform';
import { callAndroid, callIos } from './phone';

const lying = { width: 1450, height: 700 };
const upright = { width: 700, height: 1450 };

/** The login page stands upright ("V"); everything else lies on its side ("H"). */
export function turnScreen(way: 'V' | 'H'): void {
  const { view } = platform;
  callAndroid('setOrientation', way);
  callIos('AppController', 'setOrientation:', way);
  const { width, height } = view.frameSize;
  if (way === 'V' ? width > height : height > width) view.frameSize = { width: height, height: width };
  // A window that its owner keeps wide would show an upright page too small to read.
  const isUpright = way === 'V' && view.frameSize.height > view.frameSize.width;
  view.designSize = isUpright ? upright : lying;
}

/** On iOS: "yes" makes the game one single thing for the screen reader, "no" lets it read a web page. */
export function setIsAccessibilityElement(isOne: 'yes' | 'no'): void {
  callIos('RootViewController', 'setIsAccessibilityElement:', isOne);
}

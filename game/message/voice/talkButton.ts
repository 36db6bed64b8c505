/** The button of the talk item, which takes fingers for itself, by ear as by sight. */
import type { Node, Point, Touch, TouchKind } from '../../../platform/platform';
import { covers } from '../../framework/focusList';
import { globalData } from '../../Manager/core/globalData';
import type { TalkHold } from './talkHold';

/** A finger that is lifted on it sends the message; one that slips off doesn't. */
export function setUpTalkButton(item: Node | null, hold: TalkHold, pressed: (at: Point) => void): void {
  // Where no gesture needs the room, the whole item is the button.
  const [small, whole] = [item?.find('talk'), item?.find('sunbtn')];
  const button = globalData.GlobalData_TouchExplor ? small : whole;
  if (!button) return;

  let holder = 0;
  const feel = (kind: TouchKind, touch: Touch) => {
    touch.stop();
    if (kind === 'start' && !hold.isHeld) {
      holder = touch.id;
      pressed(touch.at);
    } else if (touch.id !== holder) return;
    else if (kind === 'cancel' || !covers(button, touch.at)) hold.fail();
    else if (kind === 'end') hold.release();
  };

  for (const kind of ['start', 'move', 'end', 'cancel'] as const) {
    small?.touch.off(kind, hold);
    whole?.touch.off(kind, hold);
    button.touch.on(kind, hold, (touch) => feel(kind, touch));
  }
}

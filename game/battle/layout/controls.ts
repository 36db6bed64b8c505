/** Where the two hands lie. The zones themselves can't be seen; the joystick can, at the lower left. */
import type { NodeData } from '../../../platform/platform';
import { frameOf } from '../../framework/layout/item';
import { globalData } from '../../Manager/core/globalData';
import { TouchType } from '../input/JoystickCtrl';
import { DirectionType } from '../input/stickAngle';

const zone = { width: 840, height: 960, y: -60 };
const ring = { width: 300, height: 300 };

export function controls(): NodeData[] {
  const disc = { frame: frameOf('plain-circle') };
  // A thumb that can't see the stick pushes crookedly, and still means to turn on the spot or to walk straight.
  const directionType = globalData.GlobalData_TouchExplor ? DirectionType.EIGHT : DirectionType.ALL;
  const joystick: NodeData = {
    name: 'Joystick',
    x: -170,
    y: -250,
    ...ring,
    opacity: 170,
    rest: 'stick',
    components: { JoystickCtrl: { touchType: TouchType.FOLLOW, directionType } },
    children: [
      { name: 'joystickBG', ...ring, opacity: 50, sprite: disc },
      { name: 'joystickBar', width: 110, height: 110, opacity: 190, sprite: disc },
    ],
  };
  return [
    {
      name: 'LeftWarActionPanel',
      x: -540,
      ...zone,
      rest: 'left',
      components: { LeftWarPVPActionPanel: {} },
      children: [joystick],
    },
    {
      name: 'RightWarActionPanel',
      x: 540,
      ...zone,
      rest: 'right',
      components: { RightWarPVPActionPanel: {} },
    },
  ];
}

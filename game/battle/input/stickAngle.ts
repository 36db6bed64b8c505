/** Which way a joystick points: whole degrees, 0 to the right and 90 up. */
import type { Point } from '../../../platform/platform';

export const DirectionType = { FOUR: 0, EIGHT: 1, ALL: 2 } as const;
export type DirectionType = (typeof DirectionType)[keyof typeof DirectionType];

/** Each direction after 0 with the last angle that still counts for it; the first entry ends 0's upper half. */
const sectors: Partial<Record<DirectionType, readonly (readonly [upTo: number, direction: number])[]>> = {
  [DirectionType.FOUR]: [
    [44, 0],
    [135, 90],
    [224, 180],
    [315, 270],
  ],
  [DirectionType.EIGHT]: [
    [30, 0],
    [67, 45],
    [112, 90],
    [157, 135],
    [202, 180],
    [247, 225],
    [292, 270],
    [329, 315],
  ],
};

export function stickAngle({ x, y }: Point, directions: DirectionType): number {
  const fromRight = Math.floor((Math.atan2(Math.abs(y), x) * 180) / Math.PI);
  const angle = y < 0 ? 360 - fromRight : fromRight;
  const snapping = sectors[directions];
  return snapping ? (snapping.find(([upTo]) => angle <= upTo)?.[1] ?? 0) : angle;
}

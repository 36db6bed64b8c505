import { Component, type Node, type Point, type Touch } from '../../../platform/platform';
import { put } from '../field/geometry';
import { DirectionType, stickAngle } from './stickAngle';

/** With `FOLLOW` the whole joystick jumps under the finger that comes down on it. */
export const TouchType = { DEFAULT: 0, FOLLOW: 1 } as const;

const deadZone = 20;
const middle = { x: 0, y: 0 };

/**
 * Turns a finger's place into an angle, or into null when the finger rests or has left.
 * Its touches go on to the zone beneath, so that the same thumb can pick up and turn back.
 */
export class JoystickCtrl extends Component {
  /** 0 is half the ring's width. */
  radius = 0;
  touchType: (typeof TouchType)[keyof typeof TouchType] = TouchType.DEFAULT;
  directionType: DirectionType = DirectionType.ALL;
  curAngle: number | null = 0;
  private joystickBar: Node | null = null;
  private home: Point = middle;
  private listener: ((angle: number | null) => void) | null = null;

  override onLoad(): void {
    const { node } = this;
    this.joystickBar = node.find('joystickBar');
    this.radius ||= (node.find('joystickBG') ?? node).width / 2;
    this.home = { x: node.x, y: node.y };
    node.touch.on('start', this, this.onTouchStart);
    node.touch.on('move', this, this.onTouchMove);
    node.touch.on('end', this, this.onTouchEnd);
    node.touch.on('cancel', this, this.onTouchEnd);
  }

  addJoyStickTouchChangeListener(listener: (angle: number | null) => void): void {
    this.listener = listener;
  }

  removeJoyStickTouchChangeListener(): void {
    this.listener = null;
  }

  private onTouchStart(touch: Touch): void {
    const { x, y } = this.node.toLocal(touch.at);
    const distance = Math.hypot(x, y);
    if (this.touchType === TouchType.FOLLOW) put(this.node, { x: this.node.x + x, y: this.node.y + y });
    else if (distance > deadZone && distance < this.radius) this.onTouchMove(touch);
  }

  private onTouchMove(touch: Touch): void {
    const finger = this.node.toLocal(touch.at);
    const distance = Math.hypot(finger.x, finger.y);
    const share = Math.min(1, this.radius / distance);
    this.node.opacity = 255;
    if (distance <= deadZone) this.report(null, middle);
    else this.report(stickAngle(finger, this.directionType), { x: finger.x * share, y: finger.y * share });
  }

  private onTouchEnd(): void {
    put(this.node, this.home);
    this.report(null, middle);
  }

  private report(angle: number | null, knob: Point): void {
    if (this.joystickBar) put(this.joystickBar, knob);
    this.curAngle = angle;
    this.listener?.(angle);
  }
}

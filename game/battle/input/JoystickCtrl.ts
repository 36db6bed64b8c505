import { Component, type Node, type Point, type Touch } from '../../../platform/platform';
import { put } from '../field/geometry';
import { DirectionType, stickAngle } from './stickAngle';

/** With `FOLLOW` the joystick jumps under the finger, wherever that comes down in the zone around it. */
export const TouchType = { DEFAULT: 0, FOLLOW: 1 } as const;

const deadZone = 20;
/** What rests beside the thumb, such as a palm, slips up to so far. */
const longestSlip = 60;
const middle = { x: 0, y: 0 };

/**
 * Turns a finger's place into an angle, or into null when the finger rests or has left.
 * The zone around it feels its touches too, so that the same thumb can pick up and turn back.
 */
export class JoystickCtrl extends Component {
  /** 0 is half the ring's width. */
  radius = 0;
  touchType: (typeof TouchType)[keyof typeof TouchType] = TouchType.DEFAULT;
  directionType: DirectionType = DirectionType.ALL;
  curAngle: number | null = 0;
  private joystickBar: Node | null = null;
  private home: Point = middle;
  /** The one that is pushed furthest. What only rests beside it, such as a palm, doesn't steer. */
  private finger: Touch | null = null;
  /** How far what has rested beside another must be pushed to steer: a palm mustn't walk on when the thumb has left. */
  private readonly outdone = new WeakMap<Touch, number>();
  private listener: ((angle: number | null) => void) | null = null;

  override onLoad(): void {
    const { node } = this;
    this.joystickBar = node.find('joystickBar');
    this.radius ||= (node.find('joystickBG') ?? node).width / 2;
    this.home = { x: node.x, y: node.y };
    const { touch } = (this.touchType === TouchType.FOLLOW && node.parent) || node;
    touch.on('start', this, this.onTouchStart);
    touch.on('move', this, this.onTouchMove);
    touch.on('end', this, this.onTouchEnd);
    touch.on('cancel', this, this.onTouchEnd);
  }

  addJoyStickTouchChangeListener(listener: (angle: number | null) => void): void {
    this.listener = listener;
  }

  removeJoyStickTouchChangeListener(): void {
    this.listener = null;
  }

  private onTouchStart(touch: Touch): void {
    if (this.finger) return;
    this.follow(touch);
    const { x, y } = this.node.toLocal(touch.at);
    const distance = Math.hypot(x, y);
    if (distance > deadZone && distance < this.radius) this.onTouchMove(touch);
  }

  private onTouchMove(touch: Touch): void {
    if (this.finger !== touch && this.isOutdone(touch)) return;
    this.follow(touch);
    const { x, y } = this.node.toLocal(touch.at);
    const distance = Math.hypot(x, y);
    const share = Math.min(1, this.radius / distance);
    this.node.opacity = 255;
    if (distance <= deadZone) this.report(null, middle);
    else {
      this.finger = touch;
      this.report(stickAngle({ x, y }, this.directionType), { x: x * share, y: y * share });
    }
  }

  private onTouchEnd(touch: Touch): void {
    if (this.finger && this.finger !== touch) return;
    this.finger = null;
    put(this.node, this.home);
    this.report(null, middle);
  }

  private isOutdone(touch: Touch): boolean {
    const furthest = Math.max(this.outdone.get(touch) ?? 0, this.finger ? pushOf(this.finger) : 0);
    if (pushOf(touch) <= deadZone) this.outdone.set(touch, Math.min(furthest, longestSlip));
    return furthest > pushOf(touch);
  }

  private follow({ startedAt }: Touch): void {
    const { node } = this;
    if (this.touchType === TouchType.FOLLOW && node.parent) put(node, node.parent.toLocal(startedAt));
  }

  private report(angle: number | null, knob: Point): void {
    if (this.joystickBar) put(this.joystickBar, knob);
    this.curAngle = angle;
    this.listener?.(angle);
  }
}

function pushOf({ at, startedAt }: Touch): number {
  return Math.hypot(at.x - startedAt.x, at.y - startedAt.y);
}

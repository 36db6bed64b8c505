/**
 * A step of the voice service whose reports don't say which order they answer, and may be late or never come.
 * A report counts only when it can't be that of an earlier order; in doubt the host is asked again.
 */
import { platform } from '../../../platform/platform';

/** What the host answers to an order at once. */
export const [accepted, refused] = [0, 1];

interface Step<Order> {
  ask(order: Order): number;
  done(order: Order, report: string): void;
  /** Asking again has been refused, or no report has come in time. One that comes later may still count. */
  failed(order: Order): void;
  patienceMs: number;
  /**
   * A late report may come just before the right one. So while the host owes more, a report counts only if no other
   * follows within this time, which must be longer than the step takes.
   */
  quietMs: number;
}

export class HostStep<Order> {
  /** The latest one. */
  order?: Order;
  private isWanted = false;
  /** How many reports the host owes. */
  private owed = 0;
  /** How many of the next reports are taken for those of earlier orders; null when the host owed none. */
  private earlier: number | null = null;
  /** What has come since the host was last asked. */
  private heard: 'nothing' | 'doubt' | { report: string } = 'nothing';
  /** When `move` acts on it. */
  private due = Infinity;

  constructor(private readonly step: Step<Order>) {}

  get isBusy(): boolean {
    return this.due < Infinity;
  }

  /** Answers what the host answers. An accepted order takes the place of the last one. */
  begin(order: Order): number {
    const answer = this.step.ask(order);
    if (answer !== accepted) return answer;
    if (this.owed === 0) this.earlier = null;
    else if (order !== this.order) this.earlier = this.owed;
    this.order = order;
    this.isWanted = true;
    this.owed += 1;
    this.heard = 'nothing';
    this.due = platform.clock.now() + this.step.patienceMs;
    return answer;
  }

  take(report: string): void {
    const isSure = this.earlier === null;
    const isLikely = this.earlier === 0 && this.heard === 'nothing';
    if (this.earlier) this.earlier -= 1;
    if (this.owed) this.owed -= 1;
    if (!this.isWanted) return;
    this.heard = isSure || isLikely ? { report } : 'doubt';
    this.due = platform.clock.now() + (isLikely ? this.step.quietMs : 0);
    if (isSure) this.move();
  }

  /** Called in every frame. */
  move(): void {
    const { order, heard } = this;
    if (order === undefined || platform.clock.now() < this.due) return;
    this.due = Infinity;
    if (typeof heard === 'object') {
      this.isWanted = false;
      this.step.done(order, heard.report);
    } else if (heard === 'nothing' || this.begin(order) !== accepted) this.step.failed(order);
  }

  /** Nobody waits for the order any more; the host still owes its report. */
  abandon(): void {
    this.isWanted = false;
    this.due = Infinity;
  }

  /** From now on the host is taken to owe nothing. */
  reset(): void {
    this.abandon();
    this.owed = 0;
  }
}

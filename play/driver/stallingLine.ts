/** The line between a player's device and whichever server he plays on. It can stand still, as a real one does. */
import type { Ends } from '../../platform/ends';

type Way = 'requests' | 'answers';

export class StallingLine {
  private stalled: readonly Way[] = [];
  private held: { pass(): void; isFrame: boolean }[] = [];

  /** From now on nothing gets through, also on new connections: either way, or only the one that is named. */
  stall(way?: Way): void {
    this.stalled = way ? [way] : ['requests', 'answers'];
  }

  /** What was held arrives now, in its order. */
  goOn(): void {
    this.stalled = [];
    for (const { pass } of this.held.splice(0)) pass();
  }

  /** The same, but the frames that were held never arrive. */
  loseAndGoOn(): void {
    this.held = this.held.filter(({ isFrame }) => !isFrame);
    this.goOn();
  }

  /** Lays the line between the client and its way to connect. */
  before(connect: Ends['connect']): Ends['connect'] {
    return (address, client) => {
      const socket = connect(address, {
        opened: () => this.carry('answers', () => client.opened()),
        received: (frame) => this.carry('answers', () => client.received(frame), true),
        closed: () => this.carry('answers', () => client.closed()),
        failed: () => this.carry('answers', () => client.failed()),
      });
      return {
        get state() {
          return socket.state;
        },
        send: (frame) => this.carry('requests', () => socket.send(frame), true),
        close: () => socket.close(),
      };
    };
  }

  private carry(way: Way, pass: () => void, isFrame = false): void {
    if (this.stalled.includes(way)) this.held.push({ pass, isFrame });
    else pass();
  }
}

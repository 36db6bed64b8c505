/** The direct line to one other member of a voice channel. */
import { nextPress } from '../nextPress';

/** What two members tell each other through the server until their line stands. */
export interface Signal {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
}

export class Peer {
  /** No outside server helps to find a way: the members share a machine or a network. */
  readonly #line = new RTCPeerConnection();
  readonly #loudspeaker = new Audio();
  readonly #tell: (signal: Signal) => void;
  #microphone: MediaStreamTrack | null = null;
  #steps = Promise.resolve();

  constructor(tell: (signal: Signal) => void) {
    this.#tell = tell;
    this.#line.onicecandidate = ({ candidate }) => candidate && tell({ candidate: candidate.toJSON() });
    this.#loudspeaker.autoplay = true;
    this.#line.ontrack = ({ track }) => {
      this.#loudspeaker.srcObject = new MediaStream([track]);
      this.#sound();
    };
  }

  /** Whoever comes later calls, so that no two call each other at once. */
  call(): void {
    this.#next(async () => {
      this.#line.addTransceiver('audio');
      await this.#describe();
    });
  }

  take({ description, candidate }: Signal): void {
    this.#next(async () => {
      if (candidate) await this.#line.addIceCandidate(candidate);
      if (description) await this.#line.setRemoteDescription(description);
      if (description?.type === 'offer') await this.#describe();
    });
  }

  /** The line stays as it is when a microphone comes or goes. */
  use(microphone: MediaStreamTrack | null, listens: boolean): void {
    this.#microphone = microphone;
    this.#loudspeaker.muted = !listens;
    this.#next(async () => this.#line.getSenders()[0]?.replaceTrack(this.#microphone));
  }

  close(): void {
    this.#line.close();
    this.#loudspeaker.srcObject = null;
  }

  /**
   * Safari refuses when nothing else sounds, and nobody has pressed anything for a while. The next press will do, and
   * thanks to `autoplay` an opened microphone, too.
   */
  #sound(): void {
    this.#loudspeaker.play().catch(() => nextPress().then(() => this.#sound()));
  }

  async #describe(): Promise<void> {
    const [audio] = this.#line.getTransceivers();
    audio.direction = 'sendrecv';
    await audio.sender.replaceTrack(this.#microphone);
    await this.#line.setLocalDescription();
    this.#tell({ description: this.#line.localDescription?.toJSON() });
  }

  /** One step at a time. One that fails costs this line, and must not disturb the game. */
  #next(step: () => Promise<void>): void {
    this.#steps = this.#steps.then(step).catch(() => {});
  }
}

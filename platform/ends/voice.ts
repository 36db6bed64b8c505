/** What an end does with the voices of players: recorded ones, and live ones. */

export interface VoiceEnd {
  /** Opens the microphone; null where it is known at once that there is none. */
  record(): Recording | null;
  /** Answers the id under which others find the clip; empty when it couldn't be stored. */
  upload(clip: Uint8Array): Promise<string>;
  download(id: string): Promise<Uint8Array | null>;
  /** Answers how to cut it short. Unless it is, `ended` is called once, also for what can't be played. */
  play(clip: Uint8Array, ended: () => void): () => void;
  join(ticket: ChannelTicket): LiveChannel;
}

export interface Recording {
  /** Closes the microphone. Null when it has never opened: there is none, or the player hasn't allowed it. */
  stop(): Promise<Uint8Array> | null;
}

export interface ChannelTicket {
  token: string;
  channel: string;
  /** The player's id. */
  id: number;
}

export interface LiveChannel {
  /** The server has let the player in. */
  readonly isIn: boolean;
  /** The microphone is open only while he talks. Without one he goes on listening. */
  use(ways: { talks: boolean; listens: boolean }): void;
  leave(): void;
}

/** The phones on which the plays record voice messages. */
import type { GamePlayer } from '../driver/gamePlayer';
import type { PlayOptions } from '../play';

export function iPhoneOf(account: string): Partial<PlayOptions> {
  return {
    build: { system: 'ios', serverSelect: 2 },
    login: JSON.stringify({ account, ticket: `local-${account}` }),
  };
}

/** From now on each recording is one byte: its number, from 1. */
export function numberRecordings({ ends: { voice } }: GamePlayer): void {
  const { record } = voice;
  let recorded = 0;
  Object.assign(voice, {
    record() {
      const [recording, clip] = [record(), Uint8Array.of(++recorded)];
      return { stop: () => recording?.stop()?.then(() => clip) };
    },
  });
}

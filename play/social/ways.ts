/** What the plays about friends and chat do again and again. */
import type { GamePlayer } from '../driver/gamePlayer';

export const cues = {
  privateMessage: 'KQ_UI_Message',
  news: 'KQ_UI_Activity',
  start: 'KQ_UI_Walkietalkie_Beginning',
  sent: 'KQ_UI_Walkietalkie_Success',
  failed: 'KQ_UI_Walkietalkie_Fail',
  voice: 'voice message',
};

/** From the top bar, and then from item to item. */
export async function goTo<Server>(
  player: GamePlayer<Server>,
  top: string,
  ...items: string[]
): Promise<void> {
  await player.explore(top);
  await player.doubleTap();
  await player.choose(...items);
}

/** How loud the phone's voice is, from 0 to 100. */
export function speechVolume<Server>({ machine }: GamePlayer<Server>): number {
  return Number(machine.host.calls.filter(({ method }) => method === 'SetVolume').at(-1)?.given[0]);
}

/** What the plays about friends and chat listen for. */
import { hostCalls } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';

export const cues = {
  privateMessage: 'KQ_UI_Message',
  news: 'KQ_UI_Activity',
  start: 'KQ_UI_Walkietalkie_Beginning',
  sent: 'KQ_UI_Walkietalkie_Success',
  failed: 'KQ_UI_Walkietalkie_Fail',
  voice: 'voice message',
};

/** How loud the phone's voice is, from 0 to 100. */
export function speechVolume(player: GamePlayer<unknown>): number {
  return Number(hostCalls(player, /^SetVolume$/).at(-1)?.[1]);
}

/**
 * Whatever a player has done: back in the main menu nothing of it goes on, here or on the server, and he owns what the
 * server says.
 */
import { itemDataModel } from '../../game/bag/itemDataModel';
import { network } from '../../game/net/network';
import { counterOf } from '../../server/accounts/account';
import { Counter } from '../../server/goods/goods';
import type { GamePlayer } from '../driver/gamePlayer';
import { stillSounding } from '../driver/transcript';
import { entered } from './outsideEvents';

const menuMusic = 'KQ_BGM1_Loop';

export function leftovers(player: GamePlayer): string[] {
  const { ends, server } = player;
  const loops = stillSounding(player);
  const found = loops
    .filter((loop, place) => loop !== menuMusic || loops.indexOf(loop) < place)
    .map((loop) => `${loop} goes on`);
  if (ends.voice.isMicrophoneOpen) found.push('the microphone is open');
  if (ends.voice.channel) found.push('he is still in a voice channel');
  const account = server.account(entered());
  if (!account || network._sock?.state !== 'open') return found;
  if (server.battleOf(entered())) found.push('his battle still runs on the server');
  const { userGold: gold, userDiamond: diamonds, userEnergy: energy } = itemDataModel;
  for (const [name, shown] of Object.entries({ gold, diamonds, energy })) {
    if (shown !== counterOf(account, Counter[name as keyof typeof Counter]))
      found.push(`his ${name} is told wrongly`);
  }
  return found;
}

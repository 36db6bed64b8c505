/** Giving and collecting energy with one press. What is told is what was asked: a refusal has its own words. */
import { platform } from '../../../platform/platform';
import { gameParam } from '../../config/GameParamscfg';
import { messageAudioManager } from '../../Manager/core/messageAudioManager';
import { GlobalTTSManager } from '../../Manager/core/root';
import { namesListed } from '../../texts/joining';
import { getStringByTag } from '../../texts/stringGet';
import { friendDataModel } from '../friendDataModel';
import { friendHandler } from '../friendHandler';

const msBetweenGifts = 10;

let isGiving = false;

export function giftsLeft(): number {
  return gameParam('giftsADay') - friendDataModel.sendEnergyNum;
}

/** For when the list of gifts given has just come. `summary` is the text that names who got one. */
export function giveToFriends(summary: number): void {
  if (isGiving) return;
  const waiting = friendDataModel.getFriendToGivePowerList();
  if (friendDataModel.getUnblockedFriends().length === 0) tell(1200031);
  else if (giftsLeft() <= 0) tell(1200019);
  else if (waiting.length === 0) tell(1200058);
  else sendOneByOne(waiting.slice(0, giftsLeft()), summary);
}

/** For when the list of gifts received has just come. `limitReached` is the text for a day that allows no more. */
export function collectFromFriends(limitReached: number): void {
  const left = gameParam('collectsADay') - friendDataModel.recvEnergyNum;
  const gifts = friendDataModel.getCanReceiveRecordList().slice(0, left);
  if (left <= 0) tell(limitReached);
  else if (gifts.length === 0) tell(1200035);
  else {
    for (const { id } of gifts) friendHandler.C2S_RECV_ENERGY_REQUEST(id);
    messageAudioManager.playReceiveAudio();
    tell(1200036, gifts.length * gameParam('energyInGift'));
  }
}

/** It goes on when the player leaves the screen. */
function sendOneByOne(friends: { id: number; name: string }[], summary: number): void {
  const names = `${namesListed(friends.map(({ name }) => name))} `;
  isGiving = true;
  const timer = platform.clock.every(msBetweenGifts, () => {
    const next = friends.shift();
    if (next) return friendHandler.C2S_SEND_ENERGY_REQUEST(next.id);
    timer.cancel();
    isGiving = false;
    tell(summary, names);
  });
}

function tell(text: number, num1: string | number = ''): void {
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(text, { num1 }));
}

/** What the own player is told when he has taken a weapon in exchange for another. */
import { basicArms } from '../../../config/armscfg';
import { GlobalTTSManager } from '../../../Manager/core/root';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import type { PickUp } from '../../records';
import { followedBy, thrice } from '../speech';
import type { playerFBPrefab } from './playerFBPrefab';

/** A suit that is won or lost matters more than the weapon itself. */
export function tellOfWeapon(player: playerFBPrefab, pick: PickUp): void {
  const { showData, audioScript } = player;
  if (pick.suitId === showData.suitId) {
    GlobalTTSManager.TTSShowTipsSpeak(exchangeText(pick));
    return;
  }
  showData.suitId = pick.suitId;
  if (pick.suitId === 0) {
    audioScript.playSkillLostAudio();
    return;
  }
  const text = followedBy(getStringByTag(gameFBDataModel.getsuitDataByid(pick.suitId)?.name), 1300064);
  thrice(player, () => {
    if (showData.suitId === pick.suitId) GlobalTTSManager.TTSShowTipsSpeak(text);
  });
  audioScript.playSkillGetAudio();
}

function exchangeText({ weaponLast, weaponList }: PickUp): string {
  const given = gameFBDataModel.getBattleArmsDataByID(weaponLast);
  const taken = weaponList
    .filter(({ tid }) => gameFBDataModel.getBattleArmsDataByID(tid)?.type === given?.type)
    .at(-1);
  const text = getStringByTag(2600033, { num1: getStringByTag(taken?.info.name) });
  // Nobody misses the weapons with which everybody begins.
  if (!given || basicArms.includes(weaponLast)) return text;
  return `${text} ${getStringByTag(2600034, { num1: getStringByTag(given.name) })}`;
}

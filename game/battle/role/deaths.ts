/** Deaths and revivals of players, and whatever the own player kills. */
import { GlobalTTSManager } from '../../Manager/core/root';
import { letBeHeard } from '../../Manager/core/speech/speech';
import { getStringByTag } from '../../texts/stringGet';
import { say } from '../field/speech';
import type { Death, Kill, Revive } from '../records';
import type { BattleRole } from './BattleRole';
import type { Fighter } from './fighter';
import { missExit } from './picking';

/** Only what one player does to another is news, and that the own player is out. */
export function announceDeath(role: BattleRole, death: Death): void {
  const { roster, mode, audioScript } = role;
  const victim = roster._allplayerList.get(death.playerId);
  const killer = roster._allplayerList.get(death.attackPlayerId);
  const isOwn = death.playerId === role.userPlayerInfo?.playerId;
  const isOut = isOwn && death.ReviveNum === 0 && mode.fallenText;
  // The end of his guidance would cut the news of his death.
  if (isOwn) role.mapScript.stopAutoMove();
  if (victim && killer) {
    const news = getStringByTag(8500035, { num1: killer.name, num2: victim.name });
    say(news + (mode.afterKillText?.(death) ?? (isOut ? `. ${getStringByTag(isOut)}` : '')));
    letBeHeard();
    audioScript.playMessageTipsAudio();
  } else if (isOut) tellFallen(role);
  countKill(role, death.attackPlayerId, death);
}

export function countKill(
  { mode, audioScript, userPlayerInfo }: BattleRole,
  killerId: number,
  kill: Kill,
): void {
  const sound = killerId === userPlayerInfo?.playerId && mode.ownKill?.(kill);
  if (sound) audioScript.playWeaponKillSound(sound);
}

export function userisDie(fighter: Fighter, death: Death): void {
  fighter.trigger.release();
  fighter.actor.userisDie(death);
  missExit();
}

/** Else nothing would tell him why his hands no longer answer. */
export function tellFallen({ mode }: BattleRole): void {
  if (mode.fallenText) GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(mode.fallenText));
}

/** His health follows when the actor is on his feet again. */
export function userRevives(fighter: Fighter, revive: Revive): void {
  fighter.actor.userRevives(revive);
  if (revive.dropWeaponId === 0) return;
  fighter.record.weaponList = revive.weaponList;
  fighter.record.weaponId = revive.weaponId;
  fighter.updateWeaponData();
}

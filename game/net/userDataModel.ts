/** Who the player is, and which step of the guides comes next. */
import { platform } from '../../platform/platform';
import { channelLabels } from '../config/buildChannels';
import { type GuideRow, guidecfg } from '../config/guidecfg';
import { regionalcfg } from '../config/regionalcfg';
import { sendEvent } from '../Manager/core/event';
import { globalData, type PlayerRecord } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import type { S2C_GUIDE_LIST_RESPONSE, S2C_USER_INFO_RESPONSE } from '../proto/MessageAccount_pb';
import { getStringByTag } from '../texts/stringGet';

/**
 * Keeps who plays and which guide steps are done, as the server last told it. Both init methods
 * turn a message into the game's own shape, store it and return it, which lets userDataHandler
 * pass the result on. The record itself lives in globalData, and model only reads it from there,
 * so there is no second copy to keep in step. Listeners of playerChanged and currency-updated run
 * after the new record is stored and can rely on it. The guide steps are sorted on arrival and
 * later ones appended, and the last entry decides where the guides go on.
 */
declare module '../Manager/core/event' {
  interface EventData {
    /** The id of the player before. */
    playerChanged: PlayerRecord['id'];
  }
}

const shops: Record<number, string> = { 1: 'plom_1', 2: 'restore_2' };

export const userDataModel = {
  /** Who plays, as the server has last told it. */
  get model(): PlayerRecord {
    return globalData.GlobalData_S2C_USER_INFO_RESPONSE;
  },

  /** The finished steps; whoever finishes one appends it. */
  guideList: [] as { id: number }[],

  initUserInfo({ id, name, sex, countrycode, city }: S2C_USER_INFO_RESPONSE): PlayerRecord {
    // Country 0 becomes region 1 for both codes, whatever city came with it; any other pair is
    // kept as sent.
    const place = countrycode === 0 ? { countrycode: 1, city: 1 } : { countrycode, city };
    const player = { id, name, sex, ...place, reginalData: regionalcfg[place.countrycode] };
    // Has to be read before the record is replaced: afterwards model would give the new id, and no
    // change would be noticed.
    const last = userDataModel.model.id;
    globalData.GlobalData_S2C_USER_INFO_RESPONSE = player;
    // Listeners get the old id, not the new one. On a first login it is empty, which is how
    // whenAnotherEnters knows that there is nothing to forget.
    if (id !== last) sendEvent('playerChanged', last);
    noteForDevelopers(player);
    platform.systemEvents.emit('currency-updated');
    return player;
  },

  initGuideIdList({ list }: S2C_GUIDE_LIST_RESPONSE): { id: number }[] {
    // Ascending order puts the highest step last, where getNextGuideInfo looks: tids 3, 1, 2 end
    // with 3.
    userDataModel.guideList = list.map(({ tid }) => ({ id: tid })).sort((one, other) => one.id - other.id);
    return userDataModel.guideList;
  },

  /** The step after the given one, or after the one finished last; null at the end of a guide. */
  getNextGuideInfo(id = userDataModel.guideList.at(-1)?.id ?? 0): GuideRow | null {
    // Without a row for the id, or without a next step in it, key 0 is looked up, and a missing
    // row there gives null.
    return guidecfg[guidecfg[id]?.nextStep ?? 0] ?? null;
  },
};

function noteForDevelopers(player: PlayerRecord): void {
  const region = player.reginalData ? getStringByTag(player.reginalData.describe) : player.countrycode;
  globalData.GlobalData_PlayerInfo = lines(
    '玩家信息:',
    `id:${player.id}`,
    `name:${player.name}`,
    `sex:${player.sex}`,
    `国家码:${region}`,
    `城市:${player.city}`,
    `账号:${globalData.GlobalData_certificateAccount}`,
  );
  const build = lines(
    '',
    `服务器:${globalData.GlobalData_websocketURL}`,
    `热更新:${channelLabels[platform.profile.hotUpdataSele]}`,
    `渠道:${shops[platform.profile.gamechannel] ?? ''}`,
    `游戏模式:${globalData.GlobalData_TouchExplor ? '盲人模式' : '明眼人模式'}`,
    `当前语言:${GlobalTTSManager._lancode}`,
    `手机设备号:${GlobalTTSManager.androidId}`,
  );
  GlobalTTSManager.note('persion', globalData.GlobalData_PlayerInfo + build);
}

function lines(...texts: string[]): string {
  // Each text ends its own line, so the empty one that opens the build's part leaves a blank line
  // after the player's.
  return texts.map((text) => `${text}\n`).join('');
}

/** The player's friends, those who want to be, those he has blocked or met, and the energy that friends give. */
import { type Prefab, platform } from '../../platform/platform';
import * as commonUtils from '../Manager/core/commonUtils';
import { gameLog } from '../Manager/core/log';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { heartbeatHandler } from '../net/heartbeatHandler';
import type {
  FRIEND_INFO,
  S2C_FRIEND_APPLY_LIST_RESPONSE,
  S2C_SEND_ENERGY_LIST_RESPONSE,
} from '../proto/MessageIm_pb';
import { entryOf, type PlayerEntry, plainName } from './players';

/** The lists that the server keeps, as requests and answers number them. */
export const FriendList = { friends: 1, blocked: 2, recent: 3 } as const;
export const ApplyList = { received: 1, sent: 2 } as const;
export const GiftList = { given: 1, received: 2 } as const;

/** A gift of energy; times are milliseconds. */
export interface EnergyRecord {
  /** The other player. */
  id: number;
  name: string;
  /** 0 until it is collected. */
  state: number;
  sendTime: number;
  recvTime: number;
}

/** A panel to come back to, and what it is then opened with. */
interface WayBack {
  panelName: string;
  params?: unknown;
}

type Change = 'friendDataList' | 'recentList' | 'blackList' | 'sendEnergyNum' | 'recvEnergyNum';

/** All that belongs to one account. */
const nothingKnown = () => ({
  friendDataList: [] as PlayerEntry[],
  recentList: [] as PlayerEntry[],
  /** As the server last sent it, and those who were blocked here since. */
  blackList: [] as PlayerEntry[],
  localBlackList: [] as PlayerEntry[],
  friendApplyList: [] as PlayerEntry[],
  sendApplyList: [] as PlayerEntry[],
  /** Applications that wait for an answer. */
  applyNums: 0,
  sendRecordList: [] as EnergyRecord[],
  collectRecordList: [] as EnergyRecord[],
  /** Each player's first gift in the latest answer, of whichever kind. */
  EnergyList: new Map<number, EnergyRecord>(),
  /** How many gifts he has given and collected today. */
  sendEnergyNum: 0,
  recvEnergyNum: 0,
  _panelStack: [] as WayBack[],
});

export const friendDataModel = {
  ...nothingKnown(),
  friend_limit: 1000,
  listeners: new Map<Change, () => void>(),

  /** Somebody else plays from now on. */
  forget(): void {
    Object.assign(model, nothingKnown());
  },

  // Friends, blocked and recent players

  /** Answers the list as it now stands; nothing for a kind that there isn't. */
  initFriendList(list: readonly FRIEND_INFO[], type: number): PlayerEntry[] | undefined {
    const entries = list.map(entryOf);
    switch (type) {
      case FriendList.friends:
        model.friendDataList = entries;
        notify('friendDataList');
        return entries;
      case FriendList.recent:
        model.recentList = entries;
        notify('recentList');
        return entries;
      case FriendList.blocked:
        // An empty answer may be older than a block that is still on its way.
        if (entries.length > 0) Object.assign(model, { blackList: entries, localBlackList: [] });
        notify('blackList');
        return model.getBlackList();
    }
  },

  getFriendList: (): PlayerEntry[] => model.friendDataList,
  getRecentList: (): PlayerEntry[] => model.recentList,
  getFriendCount: (): number => model.friendDataList.length,
  isFriendExist: (id: number): boolean => holds(model.friendDataList, id),
  isMyLimit: (): boolean => model.otherLimit(model.friendDataList.length),
  otherLimit: (count: number): boolean => count >= model.friend_limit,

  /** The server keeps a friendship while the friend is blocked; these are the others. */
  getUnblockedFriends(): PlayerEntry[] {
    const blocked = new Set(model.getBlackList().map(({ id }) => id));
    return model.friendDataList.filter(({ id }) => !blocked.has(id));
  },

  addFriend(entry: PlayerEntry): PlayerEntry[] | false {
    if (model.isMyLimit()) {
      gameLog('the friend list is full');
      return false;
    }
    if (!model.isFriendExist(entry.id)) model.friendDataList.push(entry);
    notify('friendDataList');
    return model.friendDataList;
  },

  /** True when he was a friend. */
  deleteFriend(id: number): boolean {
    if (!model.isFriendExist(id)) return false;
    model.friendDataList = without(model.friendDataList, id);
    notify('friendDataList');
    return true;
  },

  getBlackList(): PlayerEntry[] {
    return [...model.blackList, ...model.localBlackList.filter(({ id }) => !model.isInBlackList(id))];
  },

  /** Both ask for the blocks that the server has confirmed. */
  isInBlackList: (id: number): boolean => holds(model.blackList, id),
  isBlockByOther: (id: number): boolean => model.isInBlackList(id),

  /** False when he was blocked already. */
  addToBlackList(entry: PlayerEntry): boolean {
    if (holds(model.getBlackList(), entry.id)) return false;
    model.friendDataList = without(model.friendDataList, entry.id);
    model.localBlackList.push(entry);
    notify('friendDataList', 'blackList');
    return true;
  },

  /** False when he wasn't blocked. */
  removeFromBlackList(id: number): boolean {
    if (!holds(model.getBlackList(), id)) return false;
    model.blackList = without(model.blackList, id);
    model.localBlackList = without(model.localBlackList, id);
    notify('blackList');
    return true;
  },

  // Applications

  initFriendApplyList({ Type, List }: S2C_FRIEND_APPLY_LIST_RESPONSE): PlayerEntry[] {
    const entries = List.map((info) => ({ ...entryOf(info), sendTime: info.Sendtime }));
    model.friendApplyList = Type === ApplyList.received ? entries : [];
    model.sendApplyList = Type === ApplyList.sent ? entries : [];
    return Type === ApplyList.received ? model.friendApplyList : model.sendApplyList;
  },

  getSendApplyList: (): PlayerEntry[] => model.sendApplyList,
  checkNewInvite: (): boolean => model.applyNums > 0,

  increaseApplyNums(count = 1): void {
    model.applyNums = Math.max(0, model.applyNums + count);
    RedPointManager.getInstance().updateRedPointByEvent('FRIEND_INVITE');
  },

  decreaseApplyNums(count = 1): void {
    model.increaseApplyNums(-count);
  },

  // Gifts of energy

  /** Takes an answer whose times are milliseconds already. */
  initEnergyList({ Type, List }: S2C_SEND_ENERGY_LIST_RESPONSE): EnergyRecord[] | undefined {
    const isKnown = Type === GiftList.given || Type === GiftList.received;
    if (!isKnown) gameLog(`there are no gifts of type ${Type}`);
    const records = (isKnown ? List : []).map(({ Id, Name, State, Sendtime, Recvtime }) => ({
      ...{ id: Id, name: plainName(Name), state: State },
      ...{ sendTime: Sendtime, recvTime: Recvtime },
    }));
    model.sendRecordList = Type === GiftList.given ? records : [];
    model.collectRecordList = Type === GiftList.received ? records : [];
    model.EnergyList = new Map([...records].reverse().map((record) => [record.id, record]));
    return isKnown ? records : undefined;
  },

  getSendRecordList: (): EnergyRecord[] => model.sendRecordList,
  getCollectRecordList: (): EnergyRecord[] => model.collectRecordList,

  setEnergyCounts(sendEnergyNum: number, recvEnergyNum: number): void {
    Object.assign(model, { sendEnergyNum, recvEnergyNum });
    notify('sendEnergyNum', 'recvEnergyNum');
  },

  getEnergyCounts(): { sendEnergyNum: number; recvEnergyNum: number } {
    return { sendEnergyNum: model.sendEnergyNum, recvEnergyNum: model.recvEnergyNum };
  },

  /** Friends who have had nothing from him today; a gift would never pass a block. Ask for the gifts given first. */
  getFriendToGivePowerList(): PlayerEntry[] {
    return model.getUnblockedFriends().filter(({ id }) => !isOfToday(model.EnergyList.get(id)));
  },

  /** A gift keeps only for its day. */
  getCanReceiveRecordList(): EnergyRecord[] {
    return model.collectRecordList.filter((gift) => gift.state === 0 && isOfToday(gift));
  },

  // For the screens

  /** A profile is reached from many places, and leads back to the one that has left its name here. */
  pushPanel(panelName: string, params?: unknown): void {
    model._panelStack.push({ panelName, params });
  },

  popPanel: (): WayBack | undefined => model._panelStack.pop(),

  resetPanelStack(): void {
    model._panelStack = [];
  },

  /** A later listener takes the place of the earlier one. */
  addDataListener(key: Change, listener: () => void): void {
    model.listeners.set(key, listener);
  },

  removeDataListener(key: Change): void {
    model.listeners.delete(key);
  },

  /** Hands over the template of the rank icons, or null when it can't be loaded. */
  async getJunxianPrefab(loaded: (prefab: Prefab | null) => void): Promise<void> {
    loaded(await platform.assets.prefab('prefabs/ui/common/JunxianIcon'));
  },
};

const model = friendDataModel;

function notify(...changes: Change[]): void {
  for (const change of changes) model.listeners.get(change)?.();
}

function holds(list: readonly PlayerEntry[], id: number): boolean {
  return list.some((entry) => entry.id === id);
}

function without(list: readonly PlayerEntry[], id: number): PlayerEntry[] {
  return list.filter((entry) => entry.id !== id);
}

/** By the server's clock: setting the device's brings no second gift. */
function isOfToday(gift?: EnergyRecord): boolean {
  return gift !== undefined && gift.sendTime >= commonUtils.startOfDay(heartbeatHandler._stime * 1000);
}

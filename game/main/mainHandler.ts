/** The player's holdings and arms as the server tells them, and what he asks to do with them. */
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemChange, NUMBERTYPE } from '../bag/itemKinds';
import { Ladder } from '../config/TaskAchievecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { equipDataModel } from '../equip/equipDataModel';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { notWorthTelling, receive, request } from '../net/messages';
import { S2C_OPEN_SCHEDULE_RESPONSE } from '../proto/MessageActivity_pb';
import {
  C2S_ARMS_COMPONENT_UPDATE_REQUEST,
  C2S_ARMS_UPDATE_REQUEST,
  C2S_ARMS_WEAR_REQUEST,
  C2S_MEMORIAL_ARMS_WEAR_REQUEST,
  S2C_ARMS_LIST_RESPONSE,
  S2C_ARMS_RESPONSE,
  S2C_MEMORIAL_ARMS_LIST_RESPONSE,
} from '../proto/MessageArms_pb';
import {
  C2S_GET_SCORE_BOS_REQUEST,
  C2S_ITEM_PACKAGE_SELECTED_REQUEST,
  C2S_ITEM_SELL_REQUEST,
  C2S_ITEM_USE_REQUEST,
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_ITEM_COMMON_LIST_RESPONSE,
  S2C_ITEM_MEDAL_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_SELECTED_RESPONSE,
  S2C_ITEM_PIECE_LIST_RESPONSE,
  S2C_LEVEL_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
  S2C_SCORE_BOS_RESPONSE,
} from '../proto/MessageItem_pb';
import type { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { mainDataModel } from './mainDataModel';

/**
 * Listeners to this message get the reckoned change, with what was gained or lost, instead of the
 * server's bare totals. The type has to match what the receiver in registAll returns.
 */
declare module '../Manager/core/event' {
  interface EventData {
    [S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE]: ItemChange;
  }
}

const { COMMON, PACKAGE, PACKAGE_SELECTED, PIECE } = ITEMTYEP;
/**
 * The type of the memorial list that is kept as the collection. Lists of other types are answered
 * with an empty list and not stored.
 */
const worn = 1;

export const mainHandler = {
  // Ties each message of the server to the model that keeps its contents. What a function returns
  // goes on to the panels that listen for the message; notWorthTelling keeps it from them.
  registAll(): void {
    RedPointManager.getInstance().useRule('WEAPON_EQUIP_LEVEL_UP', () =>
      equipDataModel.checkShowEquipLevelUpRedPoint(),
    );
    // Each login brings the player's own, maybe before it names him.
    equipDataModel.forget();
    receive(S2C_ARMS_RESPONSE, (arm) => equipDataModel.initEquipInfo(arm));
    receive(S2C_ARMS_LIST_RESPONSE, (arms) => equipDataModel.initEquipList(arms));
    receive(S2C_MEMORIAL_ARMS_LIST_RESPONSE, (arms) =>
      arms.type === worn ? equipDataModel.initCollectionList(arms) : [],
    );
    // The counts have to be stored before the red points are worked out, for their rules read the
    // models: when gold goes from 4999 to 5000, an arm may just have become ready for its next
    // level. Both happen even if the change is then not told.
    receive(S2C_NUMBER_CHANGE_RESPONSE, (message) => {
      const change = itemDataModel.updateItemList(message);
      RedPointManager.getInstance().updateAllRedPoint();
      return isPassingOfTime(change) ? notWorthTelling : change;
    });
    // The four item lists share one function, so the kind is passed along with each.
    receive(S2C_ITEM_COMMON_LIST_RESPONSE, (items) => itemDataModel.initItemList(items, COMMON));
    receive(S2C_ITEM_PACKAGE_LIST_RESPONSE, (items) => itemDataModel.initItemList(items, PACKAGE));
    receive(S2C_ITEM_PACKAGE_SELECTED_RESPONSE, (items) =>
      itemDataModel.initItemList(items, PACKAGE_SELECTED),
    );
    receive(S2C_ITEM_PIECE_LIST_RESPONSE, (items) => itemDataModel.initItemList(items, PIECE));
    // The answer carries no amounts: whoever listens reads them from itemDataModel, which is up to
    // date by then.
    receive(S2C_CURRENCY_INFO_RESPONSE, (currencies) => {
      itemDataModel.updateCurrencyList(currencies);
      return true;
    });
    receive(S2C_ITEM_MEDAL_LIST_RESPONSE, (medals) => itemDataModel.initMedalList(medals));
    // The level is needed twice: with the experience in itemDataModel, and as progress on the
    // ladder of level tasks.
    receive(S2C_LEVEL_INFO_RESPONSE, (message) => {
      itemDataModel.update_level_experience_score(message);
      taskDataModel.feedLadder(Ladder.level, message.level);
      return 'result';
    });
    receive(S2C_SCORE_BOS_RESPONSE, (points) => {
      itemDataModel.updatePoints(points);
      return 'result';
    });
    // The hours are only stored; they are looked up with getOpenTimeByID when needed.
    receive(S2C_OPEN_SCHEDULE_RESPONSE, (schedule) => {
      mainDataModel.initOpenTimeList(schedule);
      return notWorthTelling;
    });
  },

  // Sends the wish and leaves the holdings as they are. The new counts come with the server's
  // messages, as they do after a sale or a choice.
  C2S_ITEM_USE_REQUEST(packages: { tid: number; count: number }): void {
    request(C2S_ITEM_USE_REQUEST, packages);
  },

  /** The index counts the things in the choice package from 1. */
  C2S_ITEM_PACKAGE_SELECTED_REQUEST(choice: { tid: number; count: number; index: number }): void {
    request(C2S_ITEM_PACKAGE_SELECTED_REQUEST, choice);
  },

  C2S_ITEM_SELL_REQUEST(items: { tid: number; count: number }): void {
    request(C2S_ITEM_SELL_REQUEST, items);
  },

  C2S_GET_SCORE_BOS_REQUEST(player: { fct: string; device: string }): void {
    request(C2S_GET_SCORE_BOS_REQUEST, player);
  },

  C2S_ARMS_WEAR_REQUEST(tid: number): void {
    request(C2S_ARMS_WEAR_REQUEST, { tid });
  },

  /** The level is the one to rise from. */
  C2S_ARMS_UPDATE_REQUEST(arm: { tid: number; level: number }): void {
    request(C2S_ARMS_UPDATE_REQUEST, arm);
  },

  C2S_ARMS_COMPONENT_UPDATE_REQUEST(component: { tid1: number; tid2: number; level: number }): void {
    request(C2S_ARMS_COMPONENT_UPDATE_REQUEST, component);
  },

  // Empty places, which hold 0, are dropped and the rest move up: [7, 0, 9] is sent as the ids 7
  // and 9. The server therefore learns the order, but not the places.
  C2S_MEMORIAL_ARMS_WEAR_REQUEST({ type, equipList }: { type: number; equipList: readonly number[] }): void {
    request(C2S_MEMORIAL_ARMS_WEAR_REQUEST, { type, list: equipList.filter(Boolean).map((id) => ({ id })) });
  },
};

/** A point of energy comes back every few minutes; no panel need hear of that. */
function isPassingOfTime({ itemList: [item, ...more] }: ItemChange): boolean {
  // An empty change is told, and so is one with several entries: a point of energy that comes
  // together with gold isn't held back.
  if (!item || more.length > 0) return false;
  // Exactly one point counts as passing time. A step from 11 to 13 gains 2 and is told.
  return item.type === ITEMTYEP.DIAMOUD && item.id === NUMBERTYPE.ENERGY && item.addCount === 1;
}

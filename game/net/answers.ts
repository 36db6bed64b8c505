/** Which messages answer which request, so that a panel that waits knows when it is over. */
import { ErrorCode } from '../proto/MessageError_pb';
import { C2SMsgDefine, S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { unaskedChange } from './changeReasons';

type Request<Name = keyof typeof C2SMsgDefine> = Name extends `C2S_${infer Short}_REQUEST` ? Short : never;
type Answer<Name = keyof typeof S2CMsgDefine> = Name extends `S2C_${infer Short}_RESPONSE` ? Short : never;

/**
 * A request is answered by the response of the same name; these are the others for which panels wait. Any one of a
 * request's messages ends the wait, and so does an error.
 */
const others: Partial<Record<Request, Answer[]>> = {
  RENAME: ['USER_INFO'],
  CHANGE_SEX: ['USER_INFO'],
  CHANGE_AREA: ['USER_INFO'],

  // A purchase waits for the list in which it counts: numbers also change for other reasons.
  LONG: ['LONG_INFO'],
  SHOP_MYSTERY_REFRESH: ['SHOP_MYSTERY_INFO'],
  SHOP_MYSTERY_BUY: ['SHOP_MYSTERY_INFO'],
  GET_SCORE_BOS: ['SCORE_BOS'],
  SCORE_BOS_BUY: ['SCORE_BOS_INFO'],
  MONTH_CARD_GIFT: ['NUMBER_CHANGE', 'ROLE_CARD_INFO'],
  WEEK_CARD_GIFT: ['NUMBER_CHANGE', 'ROLE_CARD_INFO'],

  ARMS_WEAR: ['ARMS_LIST'],
  ARMS_UPDATE: ['ARMS'],
  ARMS_COMPONENT_UPDATE: ['ARMS'],
  PRODUCE_BEGIN: ['PRODUCING_PROGRESS_INFO'],
  PRODUCING_GET: ['PRODUCING_PROGRESS_INFO'],
  TRAINING_BEGIN: ['TRAINING_PROGRESS_INFO'],
  TRAINING_ACCELERATE: ['TRAINING_PROGRESS_INFO'],
  TRAINING_ADVANCE_UPGRADE: ['TRAINING_ADVANCE_INFO'],
  ITEM_USE: ['NUMBER_CHANGE'],
  ITEM_PACKAGE_SELECTED: ['NUMBER_CHANGE'],

  BATTLE_JOIN_GROUP: ['BATTLE_JOIN_GROUP_RESULT'],
  BATTLE_LEAVE_GROUP: ['BATTLE_DISMISS_GROUP', 'BATTLE_SYNC_LEAVE_GROUP'],
  BAMBOO_JOIN_GROUP: ['BAMBOO_JOIN_GROUP_RESULT'],
  BAMBOO_LEAVE_GROUP: ['BAMBOO_DISMISS_GROUP', 'BAMBOO_SYNC_LEAVE_GROUP'],
  BAMBOO_ENTER_BATTLE: ['PVEP_START'],
  TOWER: ['PVEP_START'],
  GD_SWEEP: ['NUMBER_CHANGE'],

  // The record of a claim may come before its reward, after it or never, and would then end the wait for the next.
  EMAIL_GET: ['NUMBER_CHANGE'],
  TOWER_REWARD_GET: ['NUMBER_CHANGE'],
  TASK_DAILY_REWARD: ['NUMBER_CHANGE'],
  ACHIEVE_REWARD: ['NUMBER_CHANGE'],
  INVITATION_TASK_GET: ['NUMBER_CHANGE'],
  GET_RANK: [
    'DUNGEON_SCORE_RANK_DATA',
    'TRAINING_LEVEL_RANK_DATA',
    'ARMS_SCORE_RANK_DATA',
    'GD_STAR_RANK_DATA',
    'KING_DUM_RANK_DATA',
    'LONG_DATA',
    'TOWER_RANK_DATA',
  ],
};

/** The ids of the messages that answer the request with this id. */
export function answersTo(request: number): number[] {
  const name = Object.entries(C2SMsgDefine).find(([, id]) => id === request)?.[0] ?? '';
  const short = name.slice('C2S_'.length, -'_REQUEST'.length) as Request & Answer;
  return (others[short] ?? [short]).flatMap((answer) => S2CMsgDefine[`S2C_${answer}_RESPONSE`] ?? []);
}

/** Whether a message can answer a panel: none asks about a receipt, or for what comes with time. */
export function mayAnswer(id: number, message: unknown): boolean {
  if (id === S2CMsgDefine.S2C_ERROR_RESPONSE)
    return (message as { errorcode: number }).errorcode !== ErrorCode.ERROR_RECEIPT;
  return (
    id !== S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE || (message as { type: number }).type !== unaskedChange
  );
}

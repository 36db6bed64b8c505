/** Each field mode for whoever plays its server: its scene, its map and its messages. */
import type { SceneName } from '../game/Manager/core/globalData';
import * as Raid from '../game/proto/MessagePveGroup_pb';
import * as Pvep from '../game/proto/MessagePvep_pb';
import * as Pvp from '../game/proto/MessagePvp_pb';
import type { AnswerSchema, RequestSchema } from '../server/connections/messages';

/**
 * The first three go from the server to the player, the other two from him to the server. onBattle
 * tells start before the field opens, snapshot and batch during play, and reads what he sends from
 * send.
 */
interface Messages {
  start: AnswerSchema<unknown, object>;
  snapshot: AnswerSchema<unknown, object>;
  batch: AnswerSchema<unknown, object>;
  rejoin: RequestSchema<object>;
  send: RequestSchema<object>;
}

const raid: Messages = {
  start: Raid.S2C_PVE_GROUP_START_RESPONSE,
  snapshot: Raid.S2C_PVE_GROUP_SNAPSHOT_RESPONSE,
  batch: Raid.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE,
  rejoin: Raid.C2S_PVE_GROUP_REJOIN_REQUEST,
  send: Raid.C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST,
};
const pvep: Messages = {
  start: Pvep.S2C_PVEP_START_RESPONSE,
  snapshot: Pvep.S2C_PVEP_SNAPSHOT_RESPONSE,
  batch: Pvep.S2C_PVEP_BATTLE_INFO_RESPONSE,
  rejoin: Pvep.C2S_PVEP_REJOIN_REQUEST,
  send: Pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST,
};
const pvp: Messages = {
  start: Pvp.S2C_PVP_START_RESPONSE,
  snapshot: Pvp.S2C_PVP_SNAPSHOT_RESPONSE,
  batch: Pvp.S2C_PVP_BATTLE_INFO_RESPONSE,
  rejoin: Pvp.C2S_PVP_REJOIN_REQUEST,
  send: Pvp.C2S_PVP_BATTLE_INFO_SEND_REQUEST,
};

/**
 * Survival, boss and tower share one set of messages and differ only in scene and map number.
 * "satisfies" checks each row but keeps the exact keys, so ModeName is these five names and not
 * just any string.
 */
export const modes = {
  raid: ['GameFBPveScene', 10001, raid],
  survival: ['GameSSPveScene', 20001, pvep],
  boss: ['GameBSPveScene', 40001, pvep],
  tower: ['GameWJPveScene', 50001, pvep],
  hegemony: ['GameBWPveScene', 30001, pvp],
} satisfies Record<string, [SceneName, number, Messages]>;

export type ModeName = keyof typeof modes;

/**
 * Object.keys gives plain strings; the cast holds because the object has no other keys. The order
 * is that of the rows.
 */
export const modeNames = Object.keys(modes) as ModeName[];

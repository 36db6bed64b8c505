/** The line to the server that survival, world boss and battle tower share. */
import { BattleLink } from '../battle/wire/link';
import {
  C2S_PVEP_BATTLE_INFO_SEND_REQUEST,
  C2S_PVEP_REJOIN_REQUEST,
  S2C_PVEP_BATTLE_INFO_RESPONSE,
  S2C_PVEP_SNAPSHOT_RESPONSE,
  S2C_PVEP_START_RESPONSE,
} from '../proto/MessagePvep_pb';

export const survivalLink = new BattleLink({
  start: S2C_PVEP_START_RESPONSE,
  snapshot: S2C_PVEP_SNAPSHOT_RESPONSE,
  batch: S2C_PVEP_BATTLE_INFO_RESPONSE,
  rejoin: C2S_PVEP_REJOIN_REQUEST,
  send: C2S_PVEP_BATTLE_INFO_SEND_REQUEST,
});

/** The team raid's line to its server. */
import { BattleLink } from '../battle/wire/link';
import {
  C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST,
  C2S_PVE_GROUP_REJOIN_REQUEST,
  S2C_PVE_GROUP_BATTLE_INFO_RESPONSE,
  S2C_PVE_GROUP_SNAPSHOT_RESPONSE,
  S2C_PVE_GROUP_START_RESPONSE,
} from '../proto/MessagePveGroup_pb';

export const raidLink = new BattleLink({
  start: S2C_PVE_GROUP_START_RESPONSE,
  snapshot: S2C_PVE_GROUP_SNAPSHOT_RESPONSE,
  batch: S2C_PVE_GROUP_BATTLE_INFO_RESPONSE,
  rejoin: C2S_PVE_GROUP_REJOIN_REQUEST,
  send: C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST,
});

// All raids are fought on the same ground: any of their maps will do until the server names one.
raidLink.mapId = 10001;

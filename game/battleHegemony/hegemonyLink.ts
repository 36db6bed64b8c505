/** Hegemony's line to its server. */
import { BattleLink } from '../battle/wire/link';
import {
  C2S_PVP_BATTLE_INFO_SEND_REQUEST,
  C2S_PVP_REJOIN_REQUEST,
  S2C_PVP_BATTLE_INFO_RESPONSE,
  S2C_PVP_SNAPSHOT_RESPONSE,
  S2C_PVP_START_RESPONSE,
} from '../proto/MessagePvp_pb';
import { hegemonyArm } from './weapons';

/**
 * One shared object: gameBWPlayerHandler begins and rejoins battles on it, and the mode hands the
 * same one to the battle. hegemonyArm turns weapons on the wire into table rows.
 */
export const hegemonyLink = new BattleLink(
  {
    start: S2C_PVP_START_RESPONSE,
    snapshot: S2C_PVP_SNAPSHOT_RESPONSE,
    batch: S2C_PVP_BATTLE_INFO_RESPONSE,
    rejoin: C2S_PVP_REJOIN_REQUEST,
    send: C2S_PVP_BATTLE_INFO_SEND_REQUEST,
  },
  hegemonyArm,
);

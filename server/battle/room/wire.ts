/** The three schemas of the field. They number their fields differently but name them alike, so one record serves all. */
import * as group from '../../../game/proto/MessagePveGroup_pb';
import * as pvep from '../../../game/proto/MessagePvep_pb';
import * as pvp from '../../../game/proto/MessagePvp_pb';
import type { AnswerSchema } from '../../connections/messages';
import { BattleType } from '../running';

type Mixed = pvep.S2C_PVEP_BATTLE_INFO_RESPONSE;
type Rivals = pvp.S2C_PVP_BATTLE_INFO_RESPONSE;
export type List = Exclude<keyof Mixed, 'Stime' | 'Frame' | 'Sum'>;

/** A record of a list with the fields of every schema; writing it drops those that its own schema lacks. */
export type Entry<Name extends List> = Partial<
  Mixed[Name][number] & (Name extends keyof Rivals ? Rivals[Name][number] : unknown)
>;

/** What has happened since the last batch. */
export type News = { [Name in List]?: Entry<Name>[] };

type Sent = pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST;
/** What a client says that its player, and the monsters that it drives, have done. */
export type Report = Pick<
  Sent,
  | 'Moves'
  | 'Rolls'
  | 'Changes'
  | 'Reloads'
  | 'Picks'
  | 'MMoves'
  | 'MpAtts'
  | 'MpUnders'
  | 'PmAtts'
  | 'PmUnders'
> &
  Partial<Pick<Sent, 'Atts' | 'Unders' | 'Quits'>>;

export interface Start {
  Stime: number;
  Mapid: number;
  Masterid?: number;
  Groupid?: number;
  Playersize?: number;
}

export interface Snapshot {
  Time: number;
  Frame: number;
  ChangeId: number;
  Players: Entry<'Inits'>[];
  Monsters: Entry<'MInits'>[];
  Resources: Partial<pvp.SNAPSHOT_PVP_RESOURCE>[];
}

interface Protocol {
  start: AnswerSchema<unknown, Start>;
  snapshot: AnswerSchema<unknown, Snapshot>;
  batch: AnswerSchema<unknown, News & { Stime?: number; Frame?: number }>;
}

const mixed: Protocol = {
  start: pvep.S2C_PVEP_START_RESPONSE,
  snapshot: pvep.S2C_PVEP_SNAPSHOT_RESPONSE,
  batch: pvep.S2C_PVEP_BATTLE_INFO_RESPONSE,
};

export type FieldType = Exclude<BattleType, typeof BattleType.loneHero>;

export const protocols: Record<FieldType, Protocol> = {
  [BattleType.raid]: {
    start: group.S2C_PVE_GROUP_START_RESPONSE,
    snapshot: group.S2C_PVE_GROUP_SNAPSHOT_RESPONSE,
    batch: group.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE,
  },
  [BattleType.survival]: mixed,
  [BattleType.boss]: mixed,
  [BattleType.tower]: mixed,
  [BattleType.hegemony]: {
    start: pvp.S2C_PVP_START_RESPONSE,
    snapshot: pvp.S2C_PVP_SNAPSHOT_RESPONSE,
    batch: pvp.S2C_PVP_BATTLE_INFO_RESPONSE,
  },
};

/** Places and angles travel as whole thousandths. */
export const thousandths = (value: number) => Math.round(value * 1000);

/** An angle of 0 would not travel at all. */
export function pose({ x, y, angle }: { x: number; y: number; angle: number }) {
  return { X: thousandths(x), Y: thousandths(y), Angle: thousandths(angle) || 1 };
}

/** In the place of a monster's id. */
export const aimedAt = { nothing: 0, healing: -1, navigation: -2 } as const;

/** What a monster does, as far as the server cares. */
export const MonsterState = { waiting: 1, asleep: 9 } as const;

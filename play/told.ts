/** What a server tells of a battle, for whoever plays the server. */
import { armslevelcfg } from '../game/config/armslevelcfg';
import { levelKey } from '../game/config/rows';
import type * as Pvep from '../game/proto/MessagePvep_pb';
import type * as Pvp from '../game/proto/MessagePvp_pb';

/** Tests write what any schema has; each takes what it knows. */
type Told<Message> = Pvp.DeepPartial<Message>;
export type ToldPlayer = Told<Pvp.SNAPSHOT_PVP_PLAYER & Pick<Pvep.SNAPSHOT_PVEP_PLAYER, 'Groupid'>>;
export type ToldSnapshot = Told<Omit<Pvep.S2C_PVEP_SNAPSHOT_RESPONSE, 'Players'>> & {
  Players?: ToldPlayer[];
};
export type ToldBatch = Told<
  Pvp.S2C_PVP_BATTLE_INFO_RESPONSE &
    Pick<Pvep.S2C_PVEP_BATTLE_INFO_RESPONSE, 'Quits' | 'MSkills' | 'MmUnders'>
>;

/** An arm of level 1 as a server tells it, with full rounds or three uses. */
export function arm(Tid: number, more: Told<Pvp.PBF_PVP_WEAPON> = {}): Told<Pvp.PBF_PVP_WEAPON> {
  const row = armslevelcfg[levelKey(Tid, 1)];
  const kind = Math.floor(Tid / 1000) % 10;
  return {
    Tid,
    Lv: 1,
    Type: kind > 4 ? 20 + kind : kind,
    Distance: row.distance,
    HurtMin: row.hurt_min,
    HurtMax: row.hurt_max,
    Rate: row.rate,
    ClipLeft: row.clip_capacity,
    Overheat: row.overheat,
    Cooling: row.cooling,
    Num: 3,
    ...more,
  };
}

/** A place in pixels, as the wire has it. */
export function at(x: number, y: number) {
  return { X: x * 1000, Y: y * 1000, BornX: x * 1000, BornY: y * 1000 };
}

/** Player 1 is the own one. All face up the map with the three basic guns, the medium one in hand. */
export function player(PlayerId: number, more: ToldPlayer = {}): ToldPlayer {
  return {
    PlayerId,
    Userid: PlayerId === 1 ? 7 : 100 + PlayerId,
    Name: ['Ann', 'Ben', 'Cleo', 'Dan'][PlayerId - 1],
    Hp: 1000,
    HpMax: 1000,
    Speed: 22,
    Random: 1,
    Weapons: [arm(11001), arm(12001), arm(13001)],
    WeaponId: 12001,
    ...more,
  };
}

/** The first ordinary kind stands still in every mode. */
export function monster(
  MonsterId: number,
  x: number,
  y: number,
  more: Told<Pvep.SNAPSHOT_PVEP_MONSTER> = {},
) {
  return { MonsterId, Tid: 10001, ...at(x, y), Hp: 500, HpMax: 500, Att: 30, ...more };
}

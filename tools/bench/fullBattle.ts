/**
 * The fullest battle that a server may tell: six players, each beset by his share of the monsters, and a hundred
 * things that sound by themselves. All shoot, nobody dies, and nothing ever stands still.
 */
import { fieldMaps } from '../../game/config/fieldMaps';
import { range } from '../../game/config/rows';
import type { C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST as Sent } from '../../game/proto/MessagePveGroup_pb';
import { arm, at, monster, player, type ToldBatch, type ToldSnapshot } from '../../play/told';

export const batchMs = 83;
export const Mapid = 10001;

/** The own player stands in the village square, his mates around its gates. */
const homes = [
  [1025, 1000],
  [1025, 1400],
  [450, 825],
  [1600, 825],
  [800, 250],
  [1300, 250],
];
const ids = range(1, homes.length);
const sounding = 100;
const gun = 12001;

/** A place on a circle around a player's home, in whole thousandths. */
function around(playerId: number, radius: number, turn: number) {
  const [x, y] = homes[playerId - 1];
  return at(Math.round(x + radius * Math.cos(turn)), Math.round(y + radius * Math.sin(turn)));
}

const driverOf = (monsterId: number) => 1 + (monsterId % homes.length);
const placeOf = (monsterId: number, batch: number) =>
  around(driverOf(monsterId), 130, monsterId * 2.4 + batch / 60);

export function snapshotOf(monsters: number): ToldSnapshot {
  const Weapons = [arm(gun, { ClipLeft: 99_999, Overheat: 99_999 })];
  return {
    Players: ids.map((id) => player(id, { ...around(id, 0, 0), Weapons })),
    Monsters: range(1, monsters).map((id) => monster(id, 0, 0, { ...placeOf(id, 0), Tid: 14001 + (id % 8) })),
    Resources: range(1, sounding - fieldMaps[Mapid].emitters.length).map((ResourceId) => ({
      ResourceId,
      ...around(driverOf(ResourceId), 160, ResourceId),
      Resources: [{ Type: 1, Id: 3, Sum: 5 }],
    })),
  };
}

/** What the others do in this batch, and the echoes of what the own client has sent. */
export function batchOf(monsters: number, batch: number, sent: readonly Partial<Sent>[]): ToldBatch {
  const mates = ids.slice(1);
  const shooting = mates.filter((id) => (batch + id) % 6 === 0);
  const echo = <List extends 'MMoves' | 'MpAtts' | 'MpUnders' | 'Moves' | 'PmAtts' | 'PmUnders'>(
    list: List,
  ) => sent.flatMap((one): object[] => one[list] ?? []);
  const drivenElsewhere = range(1, monsters).filter((id) => driverOf(id) !== 1);
  return {
    Moves: [
      ...echo('Moves'),
      ...mates.map((PlayerId) => ({ PlayerId, ...around(PlayerId, 60, batch / 25) })),
    ],
    MMoves: [
      ...drivenElsewhere.map((id) => ({
        MonsterId: id,
        ...placeOf(id, batch),
        Role: 5,
        Controller: driverOf(id),
      })),
      ...echo('MMoves'),
    ],
    MpAtts: echo('MpAtts'),
    MpUnders: echo('MpUnders').map((hit) => ({ ...hit, Hp: 900 })),
    PmAtts: [...echo('PmAtts'), ...shooting.map((PlayerId) => ({ PlayerId, WeaponId: gun }))],
    PmUnders: [...echo('PmUnders'), ...shooting.map((id) => ({ PlayerIdAttack: id, MonsterId: id - 1 }))].map(
      (hit) => ({ ...hit, MHp: 450 }),
    ),
  };
}

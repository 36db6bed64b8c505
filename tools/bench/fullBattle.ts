/**
 * The fullest battle that a server may tell: six players, each beset by his share of the monsters, and a hundred
 * things that sound by themselves. All shoot, nobody dies, and nothing ever stands still.
 */
import { fieldMaps } from '../../game/config/fieldMaps';
import { range } from '../../game/config/rows';
import type { C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST as Sent } from '../../game/proto/MessagePveGroup_pb';
import { type ModeName, modes } from '../../play/modes';
import { arm, at, monster, player, type ToldBatch, type ToldSnapshot } from '../../play/told';

export const batchMs = 83;

interface Field {
  name: string;
  /** Where the players stand, the own one first. */
  homes: [x: number, y: number][];
  kinds: number[];
  /** A phase in which the other players are targets. */
  ChangeId?: number;
}

export const fields = {
  raid: {
    name: 'raid',
    homes: [
      [1025, 1000],
      [1025, 1400],
      [450, 825],
      [1600, 825],
      [800, 250],
      [1300, 250],
    ],
    kinds: range(14001, 14008),
  },
  boss: {
    name: 'largest map',
    homes: [
      [2175, 1825],
      [2175, 2450],
      [1450, 1825],
      [2900, 1825],
      [1850, 1150],
      [2500, 1150],
    ],
    kinds: range(13001, 13008),
  },
  hegemony: {
    name: 'hegemony',
    homes: [
      [1500, 1050],
      [1500, 1500],
      [900, 1000],
      [2100, 1000],
      [850, 450],
      [1550, 450],
    ],
    kinds: [...range(10001, 10004), ...range(10301, 10304)],
    ChangeId: 10000,
  },
} satisfies Partial<Record<ModeName, Field>>;

export interface FullBattle {
  mode: keyof typeof fields;
  monsters: number;
}

const ids = range(1, 6);
const sounding = 100;
const gun = 12001;

export function mapOf({ mode }: FullBattle) {
  const [, Mapid] = modes[mode];
  return fieldMaps[Mapid];
}

/** A place on a circle around a player's home, in whole thousandths. */
function around({ mode }: FullBattle, playerId: number, radius: number, turn: number) {
  const [x, y] = fields[mode].homes[playerId - 1];
  return at(Math.round(x + radius * Math.cos(turn)), Math.round(y + radius * Math.sin(turn)));
}

const driverOf = (monsterId: number) => 1 + (monsterId % ids.length);
const placeOf = (battle: FullBattle, monsterId: number, batch: number) =>
  around(battle, driverOf(monsterId), 130, monsterId * 2.4 + batch / 60);

export function snapshotOf(battle: FullBattle): ToldSnapshot {
  const { kinds, ChangeId }: Field = fields[battle.mode];
  const Weapons = [arm(gun, { ClipLeft: 99_999, Overheat: 99_999 })];
  return {
    ChangeId,
    Players: ids.map((id) => player(id, { ...around(battle, id, 0, 0), Weapons })),
    Monsters: range(1, battle.monsters).map((id) =>
      monster(id, 0, 0, { ...placeOf(battle, id, 0), Tid: kinds[id % kinds.length] }),
    ),
    Resources: range(1, sounding - mapOf(battle).emitters.length).map((ResourceId) => ({
      ResourceId,
      ...around(battle, driverOf(ResourceId), 160, ResourceId),
      Resources: [{ Type: 1, Id: 3, Sum: 5 }],
    })),
  };
}

/** What the others do in this batch, and the echoes of what the own client has sent. */
export function batchOf(battle: FullBattle, batch: number, sent: readonly Partial<Sent>[]): ToldBatch {
  const mates = ids.slice(1);
  const shooting = mates.filter((id) => (batch + id) % 6 === 0);
  const echo = <List extends 'MMoves' | 'MpAtts' | 'MpUnders' | 'Moves' | 'PmAtts' | 'PmUnders'>(
    list: List,
  ) => sent.flatMap((one): object[] => one[list] ?? []);
  const drivenElsewhere = range(1, battle.monsters).filter((id) => driverOf(id) !== 1);
  return {
    Moves: [
      ...echo('Moves'),
      ...mates.map((PlayerId) => ({ PlayerId, ...around(battle, PlayerId, 60, batch / 25) })),
    ],
    MMoves: [
      ...drivenElsewhere.map((id) => ({
        MonsterId: id,
        ...placeOf(battle, id, batch),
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

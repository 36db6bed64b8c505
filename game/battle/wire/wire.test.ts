/*
 * Checks both directions of the wire without a network. Outgoing lists pass through
 * updateSendBattleData and a schema's own encoder, and are compared as hex. Incoming messages are
 * made by a schema's create and read by readBatch or readSnapshot. Where schemas differ, the same
 * input goes to two of them, so that the difference in the result is the schema's doing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { hegemonyArm } from '../../battleHegemony/weapons';
import { PvpArmscfg } from '../../config/PvpArmscfg';
import * as Raid from '../../proto/MessagePveGroup_pb';
import * as Pvep from '../../proto/MessagePvep_pb';
import * as Pvp from '../../proto/MessagePvp_pb';
import type { OutgoingLists } from '../outgoing';
import { readBatch, readSnapshot } from './read';
import { ownArm } from './weapons';
import { updateSendBattleData } from './write';

/**
 * updateSendBattleData maps every list without asking whether it is there, so a test has to hand
 * over all of them and fill only those it is about.
 */
const nothing: OutgoingLists = {
  playerMoveInfo: [],
  playerRollsInfo: [],
  playerChangeArmsInfo: [],
  playerReLoadInfo: [],
  playerAttackInfo: [],
  playerAttackConfirm: [],
  playerOtherAttack: [],
  playerOtherUnderAttack: [],
  playerPickData: [],
  playerQuickData: [],
  enemyAttackData: [],
  enemyAttackConfirm: [],
  enemyMoveData: [],
};

function bytes<Message>(
  schema: { fromPartial(fields: object): Message; encode(message: Message): { finish(): Uint8Array } },
  lists: Partial<OutgoingLists>,
): string {
  // In fromPartial a field that the schema doesn't know falls away. The time 300 and the frame 5
  // are what the stamp below is made of.
  const request = schema.fromPartial(updateSendBattleData({ ...nothing, ...lists }, 300, 5));
  return Buffer.from(schema.encode(request).finish()).toString('hex');
}

test('batches are written byte for byte as each server reads them', () => {
  const raid = Raid.C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST;
  const pvep = Pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST;
  // It opens the batch and comes again in each record, since both carry the time and the frame.
  const stamp = '08ac021005';
  const head = `${stamp}1801`;
  assert.equal(bytes(pvep, {}), head);

  // Each list counts from 1, but for attacks on players; the raid has neither these nor quits.
  const lists = {
    playerOtherAttack: [{ playerId: 1, weaponId: 2, attackPlayerId: 3 }],
    playerQuickData: [1, 1],
  };
  // The two quits are of the same player and differ only in their number, 1 and 2.
  assert.equal(
    bytes(pvep, lists),
    `${head}92010b${stamp}200128024803b20109${stamp}18012001b20109${stamp}18022001`,
  );
  assert.equal(bytes(raid, lists), head);

  // The skill is written for the raid only; the other schema has no field for it here.
  const enemyAttackData = [{ monsterId: 7, playerId: 1, skillId: 2 }];
  assert.equal(bytes(raid, { enemyAttackData }), `${head}9a020d${stamp}1801200738014002`);
  assert.equal(bytes(pvep, { enemyAttackData }), `${head}9a020b${stamp}180120073801`);
});

test('of a monster only the first move counts, of a player all', () => {
  // X is the place in the list, so it shows which record was kept: the second 7, with X 2, is
  // gone. The records carry both ids to serve as moves of either kind.
  const moves = [7, 9, 7].map((id, place) => ({ MonsterId: id, PlayerId: id, X: place }));
  const lists = readBatch(
    Raid.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE.create({ MMoves: moves, Moves: moves }),
    ownArm,
  );
  assert.deepEqual(
    lists.enemyMove.map(({ posX }) => posX),
    [0, 1],
  );
  assert.equal(lists.playerMoves.length, 3);
});

test('a raider is born where he is first seen; elsewhere the server says where', () => {
  // No birthplace is given. The raid's message has no such field, so the position stands in; the
  // other's create fills in 0, which counts as told.
  const told = { Players: [{ X: 5, Y: 6 }] };
  const bornAt = ({ playersList: [{ bornX, bornY }] }: ReturnType<typeof readSnapshot>) => [bornX, bornY];
  assert.deepEqual(bornAt(readSnapshot(Raid.S2C_PVE_GROUP_SNAPSHOT_RESPONSE.create(told), ownArm)), [5, 6]);
  assert.deepEqual(bornAt(readSnapshot(Pvep.S2C_PVEP_SNAPSHOT_RESPONSE.create(told), ownArm)), [0, 0]);
});

test("hegemony's weapons are its own below type 20, sorted, and strengthened by their suit", () => {
  // The higher id stands first, so that the sorting shows.
  const Weapons = [
    { Tid: 15001, Lv: 1, Type: 20 },
    { Tid: 11005, Type: 1, Skillparam1: 30, Suit: { Skillparam1: 20 } },
  ];
  const snapshot = Pvp.S2C_PVP_SNAPSHOT_RESPONSE.create({ Players: [{ Weapons }] });
  const [gun, grenade] = readSnapshot(snapshot, hegemonyArm).playersList[0].weaponList;
  assert.deepEqual([gun.info, gun.skillparam1], [PvpArmscfg[11005], 50]);
  assert.deepEqual([grenade.type, grenade.message.type, grenade.info.throw_distance], [20, 5, 150]);
});

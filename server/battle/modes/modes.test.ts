/** Whole battles as they stand on the wire, with clients that do little more than listen. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { basicArms } from '../../../game/config/armscfg';
import { PvpMapChangecfg } from '../../../game/config/PvpMapChangecfg';
import { C2S_HEARTBEAT_REQUEST, S2C_BATTLE_DATA_RESPONSE } from '../../../game/proto/MessageAccount_pb';
import * as lobby from '../../../game/proto/MessageBattle_pb';
import { S2C_NUMBER_CHANGE_RESPONSE } from '../../../game/proto/MessageItem_pb';
import * as group from '../../../game/proto/MessagePveGroup_pb';
import * as pvep from '../../../game/proto/MessagePvep_pb';
import * as pvp from '../../../game/proto/MessagePvp_pb';
import { Counter, Kind } from '../../goods/goods';
import type { ServerOptions } from '../../server';
import { startTestServer } from '../../testServer';
import { distance } from '../room/geometry';
import { Land } from '../room/Land';

/**
 * The request by which a client comes back into its battle, for each mode. Survival, tower and
 * boss share one. The keys also make the type Mode, so a mode that is added here must get a row in
 * the table of end messages too.
 */
const rejoins = {
  raid: group.C2S_PVE_GROUP_REJOIN_REQUEST,
  survival: pvep.C2S_PVEP_REJOIN_REQUEST,
  tower: pvep.C2S_PVEP_REJOIN_REQUEST,
  boss: pvep.C2S_PVEP_REJOIN_REQUEST,
  hegemony: pvp.C2S_PVP_REJOIN_REQUEST,
};
type Mode = keyof typeof rejoins;

/**
 * Starts a server and a battle, and lets each client ask for it as if it came back. The settings
 * given by a test are spread last and so win over the idle limit set here. held reads only ann's
 * goods, and gives 0 for what she doesn't have.
 */
async function battle(mode: Mode, logins = ['ann'], { settings, seed }: ServerOptions = {}) {
  const local = await startTestServer({ seed, settings: { idleLimit: 1e6, ...settings } });
  const { server, clock, enter } = local;
  const clients = [];
  // One login after the other, not all at once: the tests count on ann as the first client and as
  // player 1.
  for (const login of logins) clients.push(await enter(login));
  // A battle that can't be started fails here, and not later as a message that never comes.
  assert.equal(server.run(`battle ${mode} ${logins.join(' ')}`), 'Done.');
  for (const client of clients) client.ask(rejoins[mode]);
  await clock.move(1);
  const held = (type: number, id: number) => server.account('ann')?.held[type]?.[id] ?? 0;
  return { ...local, clients, ann: clients[0], held, pass: (seconds: number) => clock.move(seconds * 1000) };
}

/**
 * The wire has thousandths of the units in which the land and distance reckon: an X of 12500 is
 * 12.5.
 */
const at = ({ X, Y }: { X: number; Y: number }) => ({ x: X / 1000, y: Y / 1000 });

test('every mode pays once, under its own reason and before its end message; who asks again hears the end again', async () => {
  const ends: Record<Mode, [reason: number, end: string]> = {
    raid: [18, 'S2C_BATTLE_END_RESPONSE'],
    survival: [24, 'S2C_FISH_GAME_END_RESPONSE'],
    tower: [33, 'S2C_TOWER_RESULT_RESPONSE'],
    boss: [31, 'S2C_BAMBOO_FIGHT_END_RESPONSE'],
    hegemony: [7, 'S2C_SOLDIER_KING_FINISH_RESPONSE'],
  };
  for (const [mode, [reason, end]] of Object.entries(ends)) {
    const { server, ann, pass } = await battle(mode as Mode);
    await pass(1);
    // What she has been told so far is read and dropped, so that the list below begins with the
    // end of the battle.
    ann.told();
    server.run('end ann win');
    await pass(1);
    const told = ann.told();
    // Exactly one change of numbers, and the end message as the last of all, together prove that
    // the pay comes before the end.
    assert.equal(told.filter((name) => name === S2C_NUMBER_CHANGE_RESPONSE.$type).length, 1, mode);
    assert.equal(ann.last(S2C_NUMBER_CHANGE_RESPONSE).type, reason, mode);
    assert.equal(told.at(-1), end);
    // A copy, because the server may change the same object in place, and comparing that with
    // itself could never fail.
    const paid = structuredClone(server.account('ann')?.held);
    ann.ask(rejoins[mode as Mode]);
    await pass(1);
    assert.equal(ann.told().at(-1), end);
    assert.deepEqual(server.account('ann')?.held, paid);
    await server.stop();
  }
});

test('a snapshot has the own player first, with values that his factor divides', async () => {
  // A factor of 7 divides none of the plain values below by chance, so a value sent without it
  // would show: a speed of 22 goes out as 154.
  const { clients, server } = await battle('raid', ['ann', 'bob'], { settings: { valueFactor: 7 } });
  const { Players } = clients[1].last(group.S2C_PVE_GROUP_SNAPSHOT_RESPONSE);
  const [{ Name, Random, Speed, Weapons }] = Players;
  assert.deepEqual([Players.length, Name, Random, Speed], [3, 'bob', 7, 22 * 7]);
  const values = Weapons.map(({ Tid, HurtMax, Num }) => [Tid, HurtMax / 7, Num / 7].join());
  assert.deepEqual(values, [
    '11001,200,0',
    '12001,140,0',
    '13001,60,0',
    '14001,0,0',
    '15001,0,10',
    '16001,0,10',
  ]);
  await server.stop();
});

test('a battle stands still for a player who is away, and is lost after ten minutes; he hears that when he comes back', async () => {
  const { server, enter, pass, held } = await battle('hegemony');
  const merit = held(Kind.counter, Counter.merit);
  server.run('drop ann');
  await pass(500);
  const back = await enter('ann');
  assert.deepEqual(back.told().slice(-2), ['S2C_PVP_START_RESPONSE', 'S2C_BATTLE_DATA_RESPONSE']);
  back.ask(rejoins.hegemony);
  await pass(1);
  // Hegemony makes a stage's id from 10000 + 100 * variant + stage, so the remainder is the stage:
  // 10302 would give 2. After 500 seconds away it is still 0, the first.
  assert.equal(back.last(pvp.S2C_PVP_SNAPSHOT_RESPONSE).ChangeId % 100, 0);

  server.run('drop ann');
  await pass(601);
  const late = await enter('ann');
  assert.equal(late.last(S2C_BATTLE_DATA_RESPONSE).battletype, 4);
  late.ask(rejoins.hegemony);
  await pass(2);
  const { result, zx } = late.last(lobby.S2C_SOLDIER_KING_FINISH_RESPONSE);
  // Merit must have changed by just the number that the end message names. Who stays away is
  // placed behind all who are still in: with six of them that is the sixth place, and 15 points
  // less.
  assert.deepEqual([result, held(Kind.counter, Counter.merit)], [0, merit + zx]);
  assert.ok(zx < 0, 'staying away is no way to a good place');
  late.ask(C2S_HEARTBEAT_REQUEST);
  await pass(1);
  assert.equal((await enter('ann')).last(S2C_BATTLE_DATA_RESPONSE).battletype, 0);
  await server.stop();
});

test('mates fight in a raid, but lose it alone; the same seed gives the same battle', async () => {
  const battles = [];
  // No seed is given, so both rounds run on the same default. Whole batches are compared, so
  // chance or time taken from outside the battle can show up as a difference.
  for (const _again of [1, 2]) {
    const { server, ann, pass } = await battle('raid');
    await pass(605);
    const batches = ann.all(group.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE);
    const { bosskillnum, time } = ann.last(lobby.S2C_BATTLE_END_RESPONSE);
    assert.ok(batches.flatMap(({ MDies }) => MDies).length >= 4 && bosskillnum < 5 && time >= 600);
    battles.push(batches);
    await server.stop();
  }
  assert.deepEqual(battles[0], battles[1]);
});

/** The first monster of the raid, which his own client drives, strikes a player down. */
function fall(player: Awaited<ReturnType<typeof battle>>['ann']): void {
  // Needs a monster on the field: with no MInits yet the next line throws, so the callers let some
  // seconds pass first.
  const batches = player.all(group.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE);
  const [{ MonsterId, X, Y }] = batches.flatMap(({ MInits }) => MInits);
  // As many hits as attacks, all in one request, so that the fall doesn't hang on how long the
  // monster would need for it.
  player.ask(group.C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST, {
    MMoves: [{ MonsterId, X, Y, Role: 5, Controller: 1 }],
    MpAtts: Array(200).fill({ MonsterId }),
    MpUnders: Array(200).fill({ MonsterIdAttack: MonsterId }),
  });
}

test('a wave stands apart; a fallen raider waits half a minute for a mate who is gone, and no longer', async () => {
  const { server, ann, pass } = await battle('raid', ['ann', 'bob']);
  server.run('bots ann passive');
  await pass(5);
  const monsters = ann.all(group.S2C_PVE_GROUP_BATTLE_INFO_RESPONSE).flatMap(({ MInits }) => MInits);
  // Each monster is measured against those before it only, so no pair comes twice and none is
  // measured against itself: three monsters give three distances.
  const apart = monsters.flatMap((one, place) =>
    monsters.slice(0, place).map((other) => distance(at(one), at(other))),
  );
  assert.ok(Math.min(...apart) >= 44, 'Two monsters stand in one place.');

  fall(ann);
  await pass(60);
  server.run('drop bob');
  // Bob's 30 seconds run from the loss of his connection: 29 are too few, 34 are enough. Ann fell
  // at most 60 + 29 + 5 = 94 seconds ago, so it can't be the two minutes for an idle mate that end
  // her battle.
  for (const [seconds, ends] of [
    [29, 0],
    [5, 1],
  ]) {
    await pass(seconds);
    assert.equal(ann.all(lobby.S2C_BATTLE_END_RESPONSE).length, ends);
  }
  await server.stop();
});

test('a fallen raider waits two minutes for a mate who does nothing, and he who does nothing fights on', async () => {
  const { server, clients, ann, enter, pass } = await battle('raid', ['ann', 'bob']);
  server.run('bots ann passive');
  await pass(130);
  fall(ann);
  await pass(100);
  // Any deed starts the two minutes anew. Ann falls at 130 seconds, bob rolls at 230 and comes
  // back at 330, so no gap reaches 120. From 330 on he is idle: at 449 she still waits, at 454 she
  // has lost.
  clients[1].ask(group.C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST, { Rolls: [{ RollTo: 3 }] });
  await pass(100);
  // His line was bad.
  const bob = await enter('bob');
  bob.ask(rejoins.raid);
  await pass(119);
  const ends = () => [ann, bob].map((client) => client.all(lobby.S2C_BATTLE_END_RESPONSE).length);
  assert.deepEqual(ends(), [0, 0]);
  await pass(5);
  assert.deepEqual(ends(), [1, 0]);
  await server.stop();
});

test('survival: a second player joins, nobody is hurt in the peace, and a radio gets one out', async () => {
  const { server, clients, ann, pass } = await battle('survival', ['ann', 'bob']);
  const batches = () => ann.all(pvep.S2C_PVEP_BATTLE_INFO_RESPONSE);
  const { Players } = clients[1].last(pvep.S2C_PVEP_SNAPSHOT_RESPONSE);
  assert.ok(Players.some(({ Name }) => Name === 'ann'));
  await pass(189);
  // Who was there for bob's snapshot and who came in later make six together.
  assert.equal(Players.length + batches().flatMap(({ Inits }) => Inits).length, 6);
  assert.ok(batches().every(({ Unders, Mapchanges }) => Unders.length + Mapchanges.length === 0));
  await pass(2);
  const change = batches().find(({ Mapchanges }) => Mapchanges.length > 0);
  assert.equal(change?.Mapchanges[0].Tid, 10002);

  const radios = () =>
    batches().flatMap((batch) => batch.Resources.filter(({ Resources }) => Resources[0].Id === 206006));
  // The map changed between 189 and 191 seconds. At 208 there must be no radio yet, at 211 there
  // must be one.
  await pass(17);
  assert.deepEqual(radios(), [], 'A radio talks over the news.');
  await pass(3);
  const [{ ResId, ResX, ResY }] = radios();
  // The move goes along with the pick, so that ann stands on the radio when she takes it.
  ann.ask(pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST, { Moves: [{ X: ResX, Y: ResY }], Picks: [{ ResId }] });
  await pass(0.5);
  assert.equal(ann.last(lobby.S2C_FISH_GAME_END_RESPONSE).score, 300);
  const quits = clients[1].all(pvep.S2C_PVEP_BATTLE_INFO_RESPONSE).flatMap(({ Quits }) => Quits);
  assert.deepEqual(
    quits.map(({ PlayerId }) => PlayerId),
    [1],
  );
  await server.stop();
});

test('a world boss summons while it is fought, a bomb goes off, and a quit ends it for the one who quits', async () => {
  const { server, clients, ann, pass } = await battle('boss', ['ann', 'bob']);
  const batches = () => ann.all(pvep.S2C_PVEP_BATTLE_INFO_RESPONSE);
  const { X, Y } = ann.last(pvep.S2C_PVEP_SNAPSHOT_RESPONSE).Players[0];
  await pass(91);
  // The mech is on the field before the first batch, so only the bomber, due at 90 seconds, is
  // news. No copy has come either, since nobody drives the mech yet.
  assert.deepEqual(
    batches().flatMap(({ MInits }) => MInits.map(({ Tid }) => Tid)),
    [10110],
  );
  // Ann reports both bosses each second and so drives them, 100 units to her right. Both are due
  // to summon at 105 seconds, the mech as 7 * 15 and the bomber as 90 + 15. The bomb goes off at
  // 112, and the loop ends at 116, before the next summons at 120.
  for (let second = 0; second < 25; second += 1) {
    const MMoves = [1, 2].map((MonsterId) => ({ MonsterId, X: X + 100_000, Y, Role: 5, Controller: 1 }));
    ann.ask(pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST, { MMoves });
    await pass(1);
  }
  // A summons tells its skill and then spawns, so the two lists of a batch grow in step and can be
  // paired by place.
  const summons = batches().flatMap(({ MSkills, MInits }) =>
    MSkills.map(({ Skillid }, place) => [
      Skillid,
      MInits[place].Tid,
      MInits[place].ParentId,
      MInits[place].Frame > 0,
    ]),
  );
  assert.deepEqual(summons.sort(), [
    [20001, 10109, 1, true],
    [20002, 10111, 2, true],
  ]);
  // The bomb lies where the driver stands, so the batch in which it vanishes must have hits on a
  // player and on a monster.
  const blast = batches().find(({ MDisappears }) => MDisappears.length > 0);
  assert.ok(blast?.MpUnders.length && blast.MmUnders.length);

  // The same quit twice in one request must still give a single end, and none for bob.
  ann.ask(pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST, { Quits: [{ PlayerId: 1 }, { PlayerId: 1 }] });
  await pass(1);
  assert.deepEqual(
    clients.map((client) => client.all(lobby.S2C_BAMBOO_FIGHT_END_RESPONSE).length),
    [1, 0],
  );
  await server.stop();
});

test('hegemony: a closing door moves everybody out of its zone, and computer players fight to the end', async () => {
  for (const seed of [1, 2, 3]) {
    const { server, ann, pass } = await battle('hegemony', ['ann'], { seed, settings: { phasePace: 0.1 } });
    server.run('bots ann passive');
    await pass(95);
    const land = new Land(30001);
    // A batch without a change of the map has no first entry, finds no row and drops out. Only
    // stages that move the players are left.
    const closings = ann
      .all(pvp.S2C_PVP_BATTLE_INFO_RESPONSE)
      .filter(({ Mapchanges }) => PvpMapChangecfg[Mapchanges[0]?.Tid]?.move_player);
    assert.equal(closings.length, 3);
    for (const { Mapchanges, Moves } of closings) {
      land.moveDoors(PvpMapChangecfg[Mapchanges[0].Tid].appear_door, []);
      // Those who may stay are sent a move as well, so all six must be in the batch, each with a
      // way to the place that no door shuts off.
      assert.equal(Moves.filter((move) => land.way(at(move), land.places[9])).length, 6);
    }

    server.run('bots ann active');
    // With the 95 seconds before, this makes 1205, past the limit of 1200, so the battle has ended
    // by time if not earlier.
    await pass(1110);
    const batches = ann.all(pvp.S2C_PVP_BATTLE_INFO_RESPONSE);
    assert.ok(batches.some(({ Dies }) => Dies.some(({ PlayerId }) => PlayerId !== 1)));
    assert.ok(batches.every(({ Moves }) => Moves.every((move) => land.isClear(at(move), at(move)))));
    const hits = batches.flatMap(({ Stime, Unders }) =>
      Unders.filter(({ PlayerId }) => PlayerId === 1).map(({ Hp }) => ({ Stime, Hp })),
    );
    // From the first hit he takes to the first that leaves him no health. If he never fell, the 0
    // would make this negative and the test would fail.
    const firstLife = (hits.find(({ Hp }) => Hp === 0)?.Stime ?? 0) - hits[0].Stime;
    assert.ok(firstLife >= 60_000, `he has stood their fire for ${firstLife} ms`);
    const { result, logs } = ann.last(lobby.S2C_SOLDIER_KING_FINISH_RESPONSE);
    // He has done nothing: whether he is out or the time is up, he has lost.
    assert.ok(result === 0 && logs.length >= 2 && logs.every(({ type }) => type === 2));
    await server.stop();
  }
});

test('hegemony: who is out has survived until his last death, not until he is told', async () => {
  const { server, ann, pass } = await battle('hegemony', ['ann'], { settings: { phasePace: 0.1 } });
  await pass(1210);
  // ReviveNum 0 marks the death after which he has no life left. Earlier deaths don't count as the
  // end of his survival.
  const fell = ann
    .all(pvp.S2C_PVP_BATTLE_INFO_RESPONSE)
    .find(({ Dies }) => Dies.some(({ PlayerId, ReviveNum }) => PlayerId === 1 && ReviveNum === 0));
  assert.ok(fell, 'He is still in.');
  const survived = (fell.Stime - ann.last(pvp.S2C_PVP_START_RESPONSE).Stime) / 1000;
  assert.equal(ann.last(lobby.S2C_SOLDIER_KING_FINISH_RESPONSE).time, Math.round(survived));
  await server.stop();
});

test("hegemony: a tier that is lost in the season's first battle stays its highest", async () => {
  const { server, held } = await battle('hegemony');
  // Gives the difference, so that she has 500 whatever she began with. The loss at once puts her
  // sixth: 500 - 15 = 485.
  server.run(`give ann ${Kind.counter} ${Counter.merit} ${500 - held(Kind.counter, Counter.merit)}`);
  server.run('end ann lose');
  assert.deepEqual(
    [held(Kind.counter, Counter.merit), server.account('ann')?.seasons.current.Dumhigh],
    [485, 5],
  );
  await server.stop();
});

test('hegemony: computer players take better guns and fire them, and hit harder among higher tiers', async () => {
  const battles = [];
  for (const merit of [0, 5100]) {
    // Doesn't use battle(), since the merit must be given before the battle begins: hegemony reads
    // the tiers once, at its start.
    const { server, clock, enter } = await startTestServer({ settings: { idleLimit: 1e6 } });
    const ann = await enter('ann');
    server.run(`give ann ${Kind.counter} ${Counter.merit} ${merit}`);
    server.run('battle hegemony ann');
    ann.ask(rejoins.hegemony);
    await clock.move(600_000);
    battles.push(ann.all(pvp.S2C_PVP_BATTLE_INFO_RESPONSE).flatMap(({ Unders }) => Unders));
    await server.stop();
  }
  assert.ok(battles.flat().some(({ WeaponId }) => !basicArms.includes(WeaponId)));
  // The first hits with the same gun are compared. The strength is 0.4 for an emblem of 1 and 0.4
  // + 0.6 * 2 = 1.6 for one of 3, four times as much, just as 160 is to 40.
  const firstHits = battles.map((hits) => hits.find(({ WeaponId }) => WeaponId === 11001)?.Hurt);
  assert.deepEqual(firstHits, [40, 160]);
});

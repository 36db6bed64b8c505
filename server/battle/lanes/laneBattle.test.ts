/*
 * Plays stages of the lane battle through a running test server and checks what the client is
 * told, what the account holds, and when. Each test begins with a campaign of its own, which
 * enters one account and wraps the requests. The clock is moved by hand, so the battle's steps of
 * 100 ms can be counted. Messages are read from what the client has gathered, goods from the
 * account itself. Where a fight needs an outcome, a server command ends it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { S2C_BATTLE_DATA_RESPONSE, S2C_ERROR_RESPONSE } from '../../../game/proto/MessageAccount_pb';
import { ErrorCode } from '../../../game/proto/MessageError_pb';
import {
  C2S_GD_BATTLE_START_REQUEST,
  C2S_GD_REJOIN_REQUEST,
  C2S_GD_SWEEP_REQUEST,
  S2C_GD_FIGHT_END_RESPONSE,
  S2C_GD_STAGE_INFO_RESPONSE,
} from '../../../game/proto/MessageGudan_pb';
import { S2C_NUMBER_CHANGE_RESPONSE } from '../../../game/proto/MessageItem_pb';
import {
  C2S_PVE_BATTLE_INFO_PACK_REQUEST,
  type DeepPartial,
  S2C_PVE_BATTLE_INFO_PACK_RESPONSE,
  S2C_PVE_BATTLE_START_RESPONSE,
  S2C_PVE_REJOIN_RESPONSE,
} from '../../../game/proto/MessagePve_pb';
import { trainingBonuses } from '../../accounts/loadout';
import { Counter, Kind } from '../../goods/goods';
import { startTestServer } from '../../testServer';

const login = 'test001';

/** He has cleared the stages up to 1000205. */
async function campaign() {
  const running = await startTestServer();
  const { clock, server } = running;
  const client = await running.enter(login);
  // The account's own store and not a copy: a test changes it before a start, and sees in it what
  // a battle has cost.
  const held = server.account(login)?.held ?? assert.fail();
  const packs = () => client.all(S2C_PVE_BATTLE_INFO_PACK_RESPONSE);
  return {
    ...running,
    client,
    held,
    packs,
    async start(Stageid: number, Normal = 1) {
      client.ask(C2S_GD_BATTLE_START_REQUEST, { Stageid, Normal });
      await clock.move(1);
    },
    /** Answers the pack that tells what has come of it. */
    async does(deeds: DeepPartial<C2S_PVE_BATTLE_INFO_PACK_REQUEST>) {
      // The battle answers deeds at once, outside its steps, so a millisecond is enough and the
      // last pack is the answer.
      client.ask(C2S_PVE_BATTLE_INFO_PACK_REQUEST, deeds);
      await clock.move(1);
      return client.last(S2C_PVE_BATTLE_INFO_PACK_RESPONSE);
    },
    async end(outcome: string) {
      // Empties the list of what the client has been told, so that a later look shows just what
      // came with the end.
      client.told();
      server.run(`end ${login} ${outcome}`);
      await clock.move(1);
    },
  };
}

test('what may not be fought or swept is refused, and costs nothing', async () => {
  const { client, clock, held } = await campaign();
  // Enough for the normal stage that costs 5 in the next test, too little for the elite start of
  // 1000101 below.
  held[Kind.counter][Counter.energy] = 9;
  // Without a copy the last check would compare the store with itself.
  const before = structuredClone(held);
  const [start, sweep] = [C2S_GD_BATTLE_START_REQUEST, C2S_GD_SWEEP_REQUEST];
  const cases = [
    [start, 1000107, 1, ErrorCode.ERROR_PARAM],
    [start, 1000101, 3, ErrorCode.ERROR_PARAM],
    [start, 1000207, 1, ErrorCode.ERROR_FRONTSTAGENOTCLEAR],
    [start, 1000206, 2, ErrorCode.ERROR_FRONTSTAGENOTSTAR3],
    [start, 1000101, 2, ErrorCode.ERROR_ITEM_NOT_ENOUGH],
    [sweep, 1000102, 2, ErrorCode.ERROR_SWEEP_STAR_3],
    [sweep, 1000101, 2, ErrorCode.ERROR_ITEM_NOT_ENOUGH],
  ] as const;
  client.told();
  for (const [request, Stageid, Normal, refusal] of cases) {
    client.ask(request, { Stageid, Normal });
    await clock.move(1);
    assert.deepEqual(client.told(), ['S2C_ERROR_RESPONSE']);
    assert.equal(client.last(S2C_ERROR_RESPONSE).errorcode, refusal, `${request.$type} ${Stageid} ${Normal}`);
  }
  client.ask(C2S_GD_REJOIN_REQUEST);
  await clock.move(1);
  assert.equal(client.last(S2C_ERROR_RESPONSE).errorcode, ErrorCode.ERROR_BATTLENOTIN);
  assert.deepEqual(held, before);
});

test('a stage is paid for once however often it is asked for, and no other begins beside it', async () => {
  const { client, held, start } = await campaign();
  const energy = held[Kind.counter][Counter.energy];
  await start(1000206);
  await start(1000206);
  await start(1000205);
  // The second request for 1000206 gets the start of the running battle again and pays nothing;
  // 1000205 is refused.
  assert.equal(client.all(S2C_PVE_BATTLE_START_RESPONSE).length, 2);
  assert.equal(client.last(S2C_ERROR_RESPONSE).errorcode, ErrorCode.ERROR_BATTLEIN);
  assert.equal(held[Kind.counter][Counter.energy], energy - 5);
});

test('rewards come before the end, those of a first clear once; the best stars stay', async () => {
  const { client, clock, packs, start, end } = await campaign();
  const reasons = () => client.all(S2C_NUMBER_CHANGE_RESPONSE).map(({ type }) => type);
  await start(1000206);
  await end('win');
  assert.deepEqual(client.told().slice(-2), ['S2C_GD_STAGE_INFO_RESPONSE', 'S2C_GD_FIGHT_END_RESPONSE']);
  assert.deepEqual(reasons(), [7, 8, 9]);

  await start(1000206);
  // He stands idle until three groups have got through. If he died sooner the packs would cease,
  // and the limit would end the wait.
  for (let ms = 0; packs().flatMap((pack) => pack.Enemydisappear).length < 3; ms += 200) {
    assert.ok(ms < 300_000, 'Nobody reaches his line.');
    await clock.move(200);
  }
  await end('win');
  const { Starstr, Bottomnum } = client.last(S2C_GD_FIGHT_END_RESPONSE);
  // Three breaches are within the field's limit, hence the 1, but too much health is gone, hence
  // the 0. That makes 1 + 1 + 0 = 2 stars, and the record keeps the 3 of the first win.
  assert.deepEqual({ Starstr, Bottomnum }, { Starstr: '10', Bottomnum: 3 });
  const { Normalclearnum, Normalstar } = client.last(S2C_GD_STAGE_INFO_RESPONSE);
  assert.deepEqual({ Normalclearnum, Normalstar }, { Normalclearnum: 2, Normalstar: 3 });

  await start(1000207);
  await end('lose');
  assert.deepEqual(client.told(), ['S2C_GD_FIGHT_END_RESPONSE']);
  assert.deepEqual(reasons(), [7, 8, 9, 7, 9, 7]);
});

test('a shot needs a round, the lane and the range; supplies need stock and time, and are paid at the end', async () => {
  const { client, clock, held, packs, start, does, end } = await campaign();
  // The battle counts his supplies when it is made, so the stock must be gone before the start.
  held[Kind.arm][16001] = 0;
  await start(1000101);
  const [long, medium] = client.last(S2C_PVE_BATTLE_START_RESPONSE).Armslist;
  await clock.move(7000);
  const [{ X, Hp }] = packs().flatMap(({ Enemyappear }) => Enemyappear);
  const uses = (...ids: number[]) => does({ Playerattack: ids.map((Weaponid) => ({ Weaponid })) });

  await does({ Playermove: [{ X: (X % 3) + 1 }] });
  assert.deepEqual((await does({ Playermove: [{ X: 4 }, { X: 0 }] })).Playermove, []);
  // Shots into an empty lane still use up rounds. The clip is empty afterwards, which the refused
  // shot during the reload relies on.
  const wasted = await uses(...Array(long.ClipLeft + 1).fill(long.Tid), 14001, 16001, 11002);
  assert.deepEqual([wasted.Playerattack.length, wasted.Enemyunderattack], [long.ClipLeft, []]);
  await does({ Playermove: [{ X }], Playerreload: [{ Weaponid: long.Tid }] });
  assert.deepEqual((await uses(long.Tid)).Playerattack, []);
  await clock.move(1000);

  // The group came in at 208 and has made fifteen strides of 1.6, so it stands at 184: in reach of
  // the long gun, while the medium one does a tenth, rounded up.
  const left = (await uses(long.Tid, medium.Tid)).Enemyunderattack.map(({ Enemyhp }) => Enemyhp);
  assert.deepEqual(left, [Hp - long.Hurt, Hp - long.Hurt - Math.ceil(medium.Hurt / 10)]);
  // Both throws count as made at the same moment, so the second falls within the use time of the
  // first.
  const blast = await uses(15001, 15001);
  assert.deepEqual([blast.Playerattack.length, blast.Enemydie.map(({ Sum }) => Sum)], [1, [3, 2, 1, 0]]);
  await end('lose');
  // The stock is charged when the battle is settled, and a lost one is charged too.
  assert.equal(held[Kind.arm][15001], 9);
});

test('a reload is answered within its time, whenever it begins', async () => {
  const { clock, server, packs, start, does } = await campaign();
  const reloadMs = 1000 - trainingBonuses(server.account(login) ?? assert.fail()).reload;
  await start(1000101);
  // The extra 100 ms make the second reload end between two strides. One of 800 ms ends on step 8,
  // a stride, and then on step 17, where a pack goes out just because there is news.
  for (const reloads of [1, 2]) {
    await does({ Playerreload: [{ Weaponid: 11001 }] });
    await clock.move(reloadMs);
    assert.equal(packs().flatMap(({ Playerreload }) => Playerreload).length, reloads);
    await clock.move(100);
  }
});

test('the battle stands still until its player has asked to be let in again', async () => {
  const { clock, server, enter, packs, start } = await campaign();
  await start(1000206);
  await clock.move(8000);
  server.run(`drop ${login}`);
  await clock.move(60_000);
  // 8000 ms end on a stride, so the last pack tells where the group stood when the connection was
  // dropped.
  const [{ Y }] = packs().at(-1)?.Enemymove ?? [];
  const again = await enter(login);
  assert.equal(again.last(S2C_BATTLE_DATA_RESPONSE).battletype, 1);
  // Being online again doesn't set the battle going: its steps have been stopped, and begin anew
  // with the rejoin.
  await clock.move(60_000);
  again.ask(C2S_GD_REJOIN_REQUEST);
  await clock.move(1);
  const { Enemylist, Params } = again.last(S2C_PVE_REJOIN_RESPONSE);
  assert.deepEqual(
    [Enemylist.map((group) => group.Y), JSON.parse(Params)],
    [[Y], { stageId: 1000206, normal: 1 }],
  );
});

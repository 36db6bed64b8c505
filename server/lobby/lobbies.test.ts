/*
 * Plays waits for battles against a test server, from the search or party to the charge and the
 * start, and also tower floors and the end of a season. The lobby function enters three players;
 * the tests then send requests, move the clock by hand and compare the short names of what
 * arrived, in order. Reading the news uses it up, also at the end of asks, so a look too many or
 * too few changes the next comparison. Counters and items are the accounts' own records, which
 * tests set beforehand and check afterwards. The last test starts servers of its own instead.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';
import { Longcfg } from '../../game/config/Longcfg';
import { S2C_BATTLE_DATA_RESPONSE, S2C_ERROR_RESPONSE } from '../../game/proto/MessageAccount_pb';
import * as pb from '../../game/proto/MessageBattle_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { C2S_EMAIL_LIST_REQUEST, S2C_EMAIL_LIST_RESPONSE } from '../../game/proto/MessageMail_pb';
import { S2C_PVE_GROUP_START_RESPONSE } from '../../game/proto/MessagePveGroup_pb';
import { S2C_PVEP_START_RESPONSE } from '../../game/proto/MessagePvep_pb';
import { S2C_SEASON_HISTORY_RESPONSE, S2C_SEASON_INFO_RESPONSE } from '../../game/proto/MessageSeason_pb';
import * as towerPb from '../../game/proto/MessageTower_pb';
import type { RequestSchema } from '../connections/messages';
import { Counter, Kind } from '../goods/goods';
import { startServer } from '../server';
import { startTestServer } from '../testServer';

const ticket = 206004;
/**
 * Computer friends. Sofia counts as offline here, so an invitation to her is refused.
 */
const [mira, tomas, sofia] = [20001, 20002, 20006];
/** Noon on a Thursday, wherever this runs. */
const start = new Date(2025, 11, 25, 12).getTime() / 1000;

/** Three players who are friends, and have just entered. */
async function lobby(t: TestContext) {
  const { server, clock, enter } = await startTestServer({ start, settings: { idleLimit: 1000 } });
  t.after(() => server.stop());

  async function join(login: string) {
    const client = await enter(login);
    const account = server.account(login) ?? assert.fail();
    // All three get the same list, written out as numbers because bob and eve have no accounts yet
    // when ann joins.
    account.circle.friends.push(10001, 10002, 10003);
    // Drops what came on entering from the news. It can still be found with last, as the season
    // test does.
    client.told();
    /** The messages since the last look that have to do with lobbies, by their short names. */
    const news = () =>
      client
        .told()
        .map((name) => name.replace(/^S2C_(BATTLE_|BAMBOO_|SOLDIER_KING_)?|_RESPONSE$/g, ''))
        .filter((name) => !/TASK|ACHIEVE|CHAT/.test(name))
        .join(' ');
    return {
      ...client,
      id: account.id,
      counters: account.held[Kind.counter],
      items: account.held[Kind.item],
      news,
      /** Answers what comes at once. */
      async asks<Message, Fields>(schema: RequestSchema<Message, Fields>, fields?: NoInfer<Fields>) {
        client.ask(schema, fields);
        // One millisecond is enough for what is due at once, and too short for anything that waits
        // for seconds.
        await clock.move(1);
        return news();
      },
      // Looking at the news doesn't clear this: it stays until another error comes, so read it
      // right after the request that it belongs to.
      refusal: () => client.last(S2C_ERROR_RESPONSE).errorcode,
    };
  }

  return {
    ann: await join('ann'),
    bob: await join('bob'),
    eve: await join('eve'),
    enter,
    // The clock counts in milliseconds.
    wait: (seconds: number) => clock.move(seconds * 1000),
    async run(command: string) {
      // A command that the server doesn't carry out fails here, and not in some later comparison.
      assert.equal(server.run(command), 'Done.');
      await clock.move(1);
    },
  };
}

test('who search at the same time raid together, and pay when the battle begins', async (t) => {
  const { ann, bob, eve, wait } = await lobby(t);
  bob.counters[Counter.raids] = 0;
  // Ann asks twice, which must neither take up a second place nor cost a second entry.
  for (const player of [ann, ann, bob, eve]) await player.asks(pb.C2S_BATTLE_MATCH_REQUEST);
  assert.equal(await eve.asks(pb.C2S_BATTLE_CANCEL_MATCH_REQUEST), 'MATCH');
  await wait(4);
  assert.equal(ann.last(pb.S2C_BATTLE_MATCH_RESPONSE).result, 1);
  // Uses up the news of the match, so that the empty answer below shows that cancelling brought
  // nothing.
  ann.news();
  // Too late.
  assert.equal(await ann.asks(pb.C2S_BATTLE_CANCEL_MATCH_REQUEST), '');
  await wait(1);
  assert.equal(ann.news(), 'NUMBER_CHANGE PVE_GROUP_START');
  assert.equal(bob.last(S2C_PVE_GROUP_START_RESPONSE).Masterid, ann.id);
  // Everybody began with three entries and three tickets. Ann pays an entry, 3 - 1 = 2. Bob has
  // none, so the next price is taken, a ticket: 3 - 1 = 2. Eve cancelled in time and keeps all.
  const left = [ann, bob, eve].map(({ counters, items }) => [counters[Counter.raids], items[ticket]]);
  assert.deepEqual(left, [
    [2, 3],
    [0, 2],
    [3, 3],
  ]);
  assert.equal(eve.news(), '');
});

test('a search that is refused says why, and that it is over; one that is cut off costs nothing', async (t) => {
  const { ann, bob, eve, run, wait, enter } = await lobby(t);
  // Unlike a raid, this battle has no ticket that could take the place of an entry.
  ann.counters[Counter.hegemonies] = 0;
  assert.equal(await ann.asks(pb.C2S_SOLDIER_KING_MATCH_START_REQUEST), 'ERROR MATCH_RESULT');
  assert.equal(ann.refusal(), ErrorCode.ERROR_ITEM_NOT_ENOUGH);

  await bob.asks(pb.C2S_SOLDIER_KING_MATCH_START_REQUEST);
  await run('drop bob');
  const again = await enter('bob');
  // Longer than a search takes: in the season test, six seconds bring a lone player into his
  // battle.
  await wait(10);
  assert.equal(again.last(S2C_BATTLE_DATA_RESPONSE).battletype, 0);
  assert.equal(bob.counters[Counter.hegemonies], 3);

  await run('window closed');
  eve.news();
  // Eve still has her entries. The hours are checked before the price, so the refusal is about
  // them.
  assert.equal(await eve.asks(pb.C2S_SOLDIER_KING_MATCH_START_REQUEST), 'ERROR MATCH_RESULT');
  assert.equal(eve.refusal(), ErrorCode.ERROR_NOOPEN);
  await eve.asks(pb.C2S_BAMBOO_CREATE_GROUP_REQUEST);
  // A group of zero says that no party was made: the boss keeps hours too.
  assert.equal(eve.last(pb.S2C_BAMBOO_CREATE_GROUP_RESPONSE).groupid, 0);
});

test('a raid party admits those whom its leader has invited, and starts when it is full', async (t) => {
  const { ann, bob, eve, wait } = await lobby(t);
  // A party goes by the id of its leader.
  const groupid = ann.id;
  await ann.asks(pb.C2S_BATTLE_CREATE_GROUP_REQUEST);
  // Without an invitation, the party might as well not exist: the refusal is the same as for one
  // that has ended.
  await eve.asks(pb.C2S_BATTLE_JOIN_GROUP_REQUEST, { groupid });
  assert.equal(eve.refusal(), ErrorCode.ERROR_GROUPNOTEXIST);
  await ann.asks(pb.C2S_BATTLE_INVITE_REQUEST, { userid: sofia });
  assert.equal(ann.refusal(), ErrorCode.ERROR_USEROFFLINE);

  for (const userid of [bob.id, eve.id]) await ann.asks(pb.C2S_BATTLE_INVITE_REQUEST, { userid });
  assert.deepEqual(bob.last(pb.S2C_BATTLE_INVITE_RESPONSE), { groupid, manager: 'ann' });
  await bob.asks(pb.C2S_BATTLE_JOIN_GROUP_REQUEST, { groupid });
  assert.deepEqual(bob.last(pb.S2C_BATTLE_JOIN_GROUP_RESULT_RESPONSE).memberlist, [
    { userid: ann.id, name: 'ann', identity: 1 },
    { userid: bob.id, name: 'bob', identity: 2 },
  ]);
  await bob.asks(pb.C2S_BATTLE_INVITE_REQUEST, { userid: mira });
  assert.equal(bob.refusal(), ErrorCode.ERROR_NOTGROUPMANAGER);

  // One place is left for two computer friends. Mira takes it, so ann's news holds a single
  // JOIN_GROUP.
  for (const userid of [mira, tomas]) await ann.asks(pb.C2S_BATTLE_INVITE_REQUEST, { userid });
  await wait(3);
  assert.deepEqual([ann.news(), ann.last(pb.S2C_BATTLE_JOIN_GROUP_RESPONSE).name], ['JOIN_GROUP', 'Mira']);
  // Eve was invited in time, but an invitation reserves no place: ann, bob and Mira already make
  // three.
  await eve.asks(pb.C2S_BATTLE_JOIN_GROUP_REQUEST, { groupid });
  assert.equal(eve.refusal(), ErrorCode.ERROR_GROUPPLAYERMAX);
  await wait(4);
  assert.equal(bob.news(), 'JOIN_GROUP NUMBER_CHANGE PVE_GROUP_START');
});

test('a raid party that stays short starts when its room has counted down, whoever was invited', async (t) => {
  const { ann, bob, eve, wait } = await lobby(t);
  const noFriend = 10099;
  for (const leader of [ann, eve]) await leader.asks(pb.C2S_BATTLE_CREATE_GROUP_REQUEST);
  await wait(60);
  await ann.asks(pb.C2S_BATTLE_INVITE_REQUEST, { userid: bob.id });
  await eve.asks(pb.C2S_BATTLE_INVITE_REQUEST, { userid: noFriend });
  // 60 + 178 = 238 seconds after the rooms were made, nobody has paid yet. Three more make 241,
  // and both battles have begun, so the invitations after a minute didn't start the count again.
  await wait(178);
  assert.deepEqual([ann.counters[Counter.raids], eve.counters[Counter.raids]], [3, 3]);
  await wait(3);
  for (const leader of [ann, eve]) assert.match(leader.news(), /PVE_GROUP_START$/);
});

test('a member who goes is missed, a leader who goes ends the party, and nobody is left waiting', async (t) => {
  const { ann, bob, eve, run } = await lobby(t);
  const groupid = ann.id;
  await ann.asks(pb.C2S_BAMBOO_CREATE_GROUP_REQUEST);
  for (const guest of [bob, eve]) {
    await ann.asks(pb.C2S_BAMBOO_INVITE_REQUEST, { userid: guest.id });
    await guest.asks(pb.C2S_BAMBOO_JOIN_GROUP_REQUEST, { groupid });
  }
  // Uses up the news of the joining, so that bob's next look holds only the leaving and the end.
  for (const player of [ann, bob]) player.news();
  assert.equal(await eve.asks(pb.C2S_BAMBOO_LEAVE_GROUP_REQUEST, { groupid }), 'SYNC_LEAVE_GROUP');
  assert.equal(ann.last(pb.S2C_BAMBOO_SYNC_LEAVE_GROUP_RESPONSE).userid, eve.id);
  await run('drop ann');
  assert.deepEqual([bob.news(), eve.news()], ['SYNC_LEAVE_GROUP DISMISS_GROUP', '']);
  // The party is gone by now, yet the request is answered, or bob's game would go on waiting.
  assert.equal(await bob.asks(pb.C2S_BAMBOO_LEAVE_GROUP_REQUEST), 'SYNC_LEAVE_GROUP');
  await eve.asks(pb.C2S_BAMBOO_JOIN_GROUP_REQUEST, { groupid });
  assert.equal(eve.refusal(), ErrorCode.ERROR_GROUPNOTEXIST);
});

test('any member who has an entry starts the boss for all, and each pays if he can', async (t) => {
  const { ann, bob } = await lobby(t);
  ann.counters[Counter.bosses] = 0;
  await ann.asks(pb.C2S_BAMBOO_CREATE_GROUP_REQUEST);
  await ann.asks(pb.C2S_BAMBOO_INVITE_REQUEST, { userid: bob.id });
  await bob.asks(pb.C2S_BAMBOO_JOIN_GROUP_REQUEST, { groupid: ann.id });
  await ann.asks(pb.C2S_BAMBOO_ENTER_BATTLE_REQUEST);
  assert.equal(ann.refusal(), ErrorCode.ERROR_ITEM_NOT_ENOUGH);
  assert.equal(await bob.asks(pb.C2S_BAMBOO_ENTER_BATTLE_REQUEST), 'NUMBER_CHANGE PVEP_START');
  // The news also holds what reached ann when bob began, so a single PVEP_START means that her
  // request started nothing more. No NUMBER_CHANGE comes, as she had nothing to pay with.
  assert.equal(await ann.asks(pb.C2S_BAMBOO_ENTER_BATTLE_REQUEST), 'PVEP_START');
  assert.deepEqual([ann.counters[Counter.bosses], bob.counters[Counter.bosses]], [0, 2]);
});

test('a computer friend who invites brings a third along', async (t) => {
  const { ann, run, wait } = await lobby(t);
  await run('invite ann raid');
  // The invitation itself serves as the request, since it carries the groupid. The answer to ann's
  // own joining is used up here; the JOIN_GROUP below is the third player's.
  await ann.asks(pb.C2S_BATTLE_JOIN_GROUP_REQUEST, ann.last(pb.S2C_BATTLE_INVITE_RESPONSE));
  await wait(8);
  assert.equal(ann.news(), 'JOIN_GROUP NUMBER_CHANGE PVE_GROUP_START');
});

test('survival is paid for once, however often it is asked for', async (t) => {
  const { ann, bob } = await lobby(t);
  assert.equal(await ann.asks(pb.C2S_FISH_GAME_REQUEST), 'NUMBER_CHANGE PVEP_START');
  // The battle is already running, so asking again brings neither an answer nor a charge. Another
  // kind of battle is refused outright.
  assert.equal(await ann.asks(pb.C2S_FISH_GAME_REQUEST), '');
  await ann.asks(pb.C2S_TOWER_REQUEST);
  assert.deepEqual([ann.refusal(), ann.counters[Counter.survivals]], [ErrorCode.ERROR_BATTLEIN, 2]);
  bob.counters[Counter.survivals] = 0;
  // A ticket would still admit him without an entry, so both have to go.
  bob.items[ticket] = 0;
  assert.equal(await bob.asks(pb.C2S_FISH_GAME_REQUEST), 'ERROR');
});

test('a cleared floor leads to the next, and opens its milestone for everybody, once', async (t) => {
  const { ann, bob, run } = await lobby(t);
  // Bob claims, who has cleared nothing himself: the milestone that ann reaches counts for him
  // too.
  const claim = () => bob.asks(towerPb.C2S_TOWER_REWARD_GET_REQUEST, { Round: 20 });
  await run('floor ann 20');
  // Standing on floor 20 isn't enough; it has to be cleared.
  assert.equal(await claim(), 'ERROR');
  // The defeat comes first, to show that it leaves her on the same floor: both rounds are played
  // on map 50020, and only the victory leads to 21.
  for (const outcome of ['lose', 'win']) {
    await ann.asks(pb.C2S_TOWER_REQUEST);
    assert.equal(ann.last(S2C_PVEP_START_RESPONSE).Mapid, 50020);
    await run(`end ann ${outcome}`);
  }
  assert.equal(ann.last(towerPb.S2C_TOWER_INFO_RESPONSE).Round, 21);
  await bob.asks(towerPb.C2S_TOWER_FIRST_INFO_REQUEST);
  assert.deepEqual(bob.last(towerPb.S2C_TOWER_FIRST_INFO_RESPONSE).List.at(-1), { Round: 20, Name: 'ann' });
  assert.equal(await claim(), 'TOWER_REWARD NUMBER_CHANGE');
  assert.equal(await claim(), 'ERROR');
});

test('a season in which he has fought ends with its reward, and goes into his history', async (t) => {
  const { ann, bob, run, wait } = await lobby(t);
  // Taken before the clock jumps, because the last season info will then be that of the next
  // season.
  const { Seasonid, Weekid, Endtime } = ann.last(S2C_SEASON_INFO_RESPONSE);
  assert.equal(Weekid, 4);
  await ann.asks(pb.C2S_SOLDIER_KING_MATCH_START_REQUEST);
  await wait(6);
  await run('end ann win');
  await run(`clock =${Endtime}`);
  // The jump only sets the time; this second lets the server notice that the season is over.
  await wait(1);
  assert.equal(ann.last(S2C_SEASON_INFO_RESPONSE).Seasonid, Seasonid + 1);
  const last = ann.last(S2C_SEASON_HISTORY_RESPONSE).Seasoninfos.at(-1);
  assert.deepEqual([last?.Seasonid, last?.All, last?.Win], [Seasonid, 1, 1]);
  const rewardsOf = async (player: typeof ann) => {
    await player.asks(C2S_EMAIL_LIST_REQUEST);
    const { mails } = player.last(S2C_EMAIL_LIST_RESPONSE);
    // Other mail may lie in the box, so only the season's own counts. Bob didn't fight, and has
    // none.
    return mails.filter(({ title }) => title === 'season_mailTitle').map(({ items }) => items[0].sum);
  };
  assert.deepEqual([await rewardsOf(ann), await rewardsOf(bob)], [[5000], []]);
});

test('a new world begins with its battles and its lucky wheel open, in every time zone', async (t) => {
  const { TZ } = process.env;
  // Assigning undefined to an environment variable would store the word "undefined", so a zone
  // that wasn't set is deleted instead.
  t.after(() => (TZ === undefined ? delete process.env.TZ : Object.assign(process.env, { TZ })));
  // From twelve hours behind UTC, which this notation writes with a plus, to fourteen ahead, with
  // one zone that is off by three quarters of an hour.
  for (const zone of ['Etc/GMT+12', 'UTC', 'Europe/Athens', 'Asia/Kathmandu', 'Pacific/Kiritimati']) {
    // Has to be set before the server starts, which chooses its first moment by local time.
    process.env.TZ = zone;
    const server = await startServer();
    const now = JSON.parse(String(server.visit('/clock').body)).now;
    await server.stop();
    const hour = new Date(now).getHours();
    assert.ok(hour > 0 && hour < 20, `${zone}: ${hour} o'clock`);
    // The table counts in seconds, the clock page in milliseconds.
    assert.ok(Longcfg[1].start_time < now / 1000 && now / 1000 < Longcfg[1].end_time, zone);
  }
});

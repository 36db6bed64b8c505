/** What a player has paid for at his base, as it reaches his battles. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { PvepMonstercfg } from '../../game/config/PvepMonstercfg';
import { range } from '../../game/config/rows';
import * as Lone from '../../game/proto/MessageGudan_pb';
import { PVE_PLAYER_ATTACK, S2C_PVE_BATTLE_START_RESPONSE } from '../../game/proto/MessagePve_pb';
import * as Raid from '../../game/proto/MessagePveGroup_pb';
import * as Mixed from '../../game/proto/MessagePvep_pb';
import * as Duel from '../../game/proto/MessagePvp_pb';
import { newArm } from '../accounts/loadout';
import { Random } from '../random';
import { startAs } from '../testServer';
import { Group } from './lanes/group';
import { Hero } from './lanes/hero';
import { News } from './lanes/news';
import { Skill } from './outfit';
import { Field } from './room/Field';
import { attack, land } from './room/shooting';
import { wornBy } from './room/weapons';
import { BattleType } from './running';

/** He has finished every basic training, and wears these arms at level 7, but the last at this one. */
async function veteran(arms = [11001, 12001, 13001, 14001], lowest = 7) {
  const world = await startAs('test001');
  const { account } = world;
  account.training.values = Object.fromEntries(range(1, 8).map((type) => [type, 5000]));
  account.training.tracks = { 1: 5, 2: 5 };
  // A relation needs all its arms at its level, so the last one, at the lowest, decides which
  // level is reached.
  account.arms = Object.fromEntries(
    arms.map((id) => [id, { ...newArm(id, true), level: id === arms.at(-1) ? lowest : 7 }]),
  );
  return world;
}

test('training and relation make the arms better in every battle but hegemony, the tracks in those that they name', async () => {
  // Untrained the rifle has 500 damage, 52 rounds, 15 s and 20 shots, and the vest 530 health.
  const [hurt, health] = [700, 1000 + 540];
  // The last two figures of a row are what the tracks add to damage and health; the tower gains
  // nothing from them and shows training and relation alone.
  const modes = [
    ['raid', Raid.C2S_PVE_GROUP_REJOIN_REQUEST, 11, 226],
    ['survival', Mixed.C2S_PVEP_REJOIN_REQUEST, 8, 164],
    ['tower', Mixed.C2S_PVEP_REJOIN_REQUEST, 0, 0],
  ] as const;
  for (const [mode, rejoin, harder, tougher] of modes) {
    const { server, client, ask } = await veteran();
    server.run(`battle ${mode} test001`);
    await ask(rejoin);
    // A mode answers with one of the two kinds, and each pass has its own server, so the joined
    // lists begin with this battle's snapshot.
    const [snapshot] = [
      ...client.all(Raid.S2C_PVE_GROUP_SNAPSHOT_RESPONSE),
      ...client.all(Mixed.S2C_PVEP_SNAPSHOT_RESPONSE),
    ];
    const [{ HpMax, Weapons }] = snapshot.Players;
    const [{ Hurt, ClipCapacity, Cooling, Overheat }] = Weapons;
    // Gains lose their fractions: 52 rounds get 31 more and make 83. The bonus for cooling is
    // subtracted, so 15,000 ms fall to 7,800.
    assert.deepEqual(
      [Hurt, ClipCapacity, Cooling, Overheat, HpMax],
      [hurt + harder, 83, 7800, 30, health + tougher],
      mode,
    );
    await server.stop();
  }

  const { server, client, ask } = await veteran();
  await ask(Lone.C2S_GD_BATTLE_START_REQUEST, { Stageid: 1000101, Normal: 1 });
  const { Armslist, Playermaxhp } = client.last(S2C_PVE_BATTLE_START_RESPONSE);
  assert.deepEqual([Armslist[0].Hurt, Playermaxhp], [hurt + 8, health + 164]);
  await server.stop();
});

test("a relation's skill comes as often as the level of its lowest arm says, and ballistics help too close", async () => {
  // The relation's probability is in thousandths, so 0.3 stands for 300. With 12001 in place of
  // 12002 the demanded arms aren't complete, and nothing pierces.
  const cases = [
    { arms: [11003, 12002, 13001, 14001], lowest: 1, piercing: 0.3 },
    // This quality stops at the skill's sixth level.
    { arms: [11003, 12002, 13001, 14001], lowest: 7, piercing: 0.5 },
    { arms: [11003, 12001, 13001, 14001], lowest: 7, piercing: 0 },
  ];
  for (const { arms, lowest, piercing } of cases) {
    const { account, server } = await veteran(arms, lowest);
    const field = new Field(new Random(1), 1, { mapId: 20001, revivals: 0 });
    const [spot] = field.land.places;
    // In the tower the tracks add nothing, so the rifle's damage below is its trained 1190.
    const fighter = field.enter({ id: 1, name: 'Ann' }, wornBy(account, BattleType.tower), spot);
    const monster = field.spawn(PvepMonstercfg[10001], spot, { health: 1e6, attack: 0 });
    const [rifle, , pistol] = fighter.weapons;
    // Field time never moves here, so the wait for the next shot is cleared and a round put in by
    // hand; a refused attack fails the test.
    const fire = (gun = pistol) => {
      Object.assign(fighter, { wielded: gun, nextShotAt: 0 });
      gun.left = 1;
      return attack(field, fighter, gun, monster) ?? assert.fail();
    };
    const share = range(1, 1000).filter(() => fire().skill === Skill.piercing).length / 1000;
    // Over 1000 shots a share of 0.5 has a standard deviation of about 0.016, so 0.04 is some two
    // and a half of them.
    assert.ok(Math.abs(share - piercing) < 0.04, `${share} with ${arms}`);
    // Both stand on one spot, too close for the rifle: half of 1190 is 595, and ballistics raise
    // it by a fifth to 714. The shots before were never landed, so they took no health.
    land(field, fighter, fire(rifle), monster, 1);
    assert.equal(monster.hpMax - monster.hp, Math.round(1190 * 0.5 * 1.2));
    await server.stop();
  }
});

test('in a lane a deadly shot counts twice, a piercing one hits two groups, and a scattering one all', async () => {
  // Each string is what the three groups lose to one shot, in units of the gun's damage: first the
  // plain outcome, then that of the skill. Both must turn up, and no third.
  const cases: [arms: number[], losses: string[]][] = [
    [
      [11002, 12001, 13002, 14001],
      ['1 0 0', '2 0 0'],
    ],
    [
      [11003, 12002, 13001, 14001],
      ['1 0 0', '1 1 0'],
    ],
    [
      [11001, 12003, 13003, 14001],
      ['1 0 0', '1 1 1'],
    ],
  ];
  const troop = { tid: 1, members: 1, health: 1e6, blow: 0, pace: 1, shot: 0, jumps: [], lead: 0 };
  for (const [arms, losses] of cases) {
    const { account, server } = await veteran(arms);
    const news = new News();
    const hero = new Hero(account, 1, news, new Random(1));
    const [{ Tid: Weaponid, Hurt }] = hero.describe().Armslist;
    // Groups are new for every shot so that losses don't add up, while the hero and his random
    // numbers carry on through all thirty.
    const shots = range(1, 30).map(() => {
      const groups = range(1, 3).map((id) => new Group(id, troop, 1, news));
      for (const group of groups) group.advance(20_000, 1, new Random(1));
      hero.use(PVE_PLAYER_ATTACK.create({ Weaponid }), groups, 0);
      return groups.map((group) => (troop.health - group.describe().Hp) / Hurt).join(' ');
    });
    assert.deepEqual([...new Set(shots)].sort(), losses);
    await server.stop();
  }
});

test("in hegemony he has the arms that everybody has, and each collector's piece that he wears lies near him", async () => {
  const { server, client, ask, account } = await veteran();
  account.wornPieces = [11004, 13005];
  server.run('battle hegemony test001');
  await ask(Duel.C2S_PVP_REJOIN_REQUEST);
  const { Players, Resources } = client.last(Duel.S2C_PVP_SNAPSHOT_RESPONSE);
  const [own] = Players;
  // His 3750 health is that of the basic vest, untouched by training, and anything else on the
  // field must lie farther off than the two pieces.
  const near = Resources.filter(({ X, Y }) => Math.hypot(X - own.X, Y - own.Y) <= 200_000);
  assert.deepEqual([own.HpMax, ...near.map(({ Resources }) => Resources[0].Id)], [3750, 11004, 13005]);
  await server.stop();
});

/** What the server makes of what clients report. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { basicArms } from '../../../game/config/armscfg';
import { PvepMapChangecfg } from '../../../game/config/PvepMapChangecfg';
import { PvepMonstercfg } from '../../../game/config/PvepMonstercfg';
import { C2S_PVEP_BATTLE_INFO_SEND_REQUEST as Sent } from '../../../game/proto/MessagePvep_pb';
import { Random } from '../../random';
import type { Fighter } from './actors';
import { Field } from './Field';
import { tendMonsters } from './monsters';
import { takeReport } from './reports';
import { arm } from './weapons';
import type { News } from './wire';

const [long, medium, grenade, kit] = [11001, 12001, 15001, 16001];
const [peace, war] = [10001, 10002];
const start = { x: 325, y: 1000 };
/**
 * Ann stands at start facing up the map, so this is also the distance in pixels between her and
 * whatever is put there.
 */
const ahead = (pixels: number) => ({ x: start.x, y: start.y + pixels });

/** Two players side by side in a long ward, and a monster with 1,000 health ahead of them. */
function ward({ monsterAt = 180, phase = peace, arms = basicArms } = {}) {
  const field = new Field(new Random(1), 1, { mapId: 20001, revivals: 1 });
  field.beginPhase(PvepMapChangecfg[phase]);
  // Made anew for each player, because rounds left and the time of last use are kept on the weapon
  // itself; a shared list would let Ann's shots empty Bob's clip.
  const weapons = () => [
    ...arms.map((id) => arm(id, 1)),
    ...[grenade, kit].map((id) => ({ ...arm(id, 1), left: 2 })),
  ];
  const ann = field.enter({ id: 1, name: 'Ann' }, weapons(), start, { isPresent: true });
  const bob = field.enter({ id: 2, name: 'Bob' }, weapons(), ahead(-150), { isPresent: true });
  const spawn = (pixels: number) =>
    field.spawn(PvepMonstercfg[10001], ahead(pixels), { health: 1000, attack: 100 });
  const monster = spawn(monsterAt);
  // Rates of fire and use times are measured on the clock, while revival, drivers and the age of
  // attacks go by the field's time. That is why say moves both on together.
  field.clock = 1e12;

  /** Answers the news that follow from it. */
  function say(fighter: Fighter, lists: Parameters<typeof Sent.create>[0], after = 200) {
    // Drops what earlier steps have left behind, so that the answer holds only the news of this
    // report and of the tending after it.
    field.takeNews();
    field.time += after;
    field.clock += after;
    takeReport(field, fighter, Sent.create(lists));
    tendMonsters(field);
    return field.takeNews();
  }
  return { field, ann, bob, monster, spawn, say };
}

const shot = (WeaponId = long, MonsterIdLocked = 1) => ({ PmAtts: [{ WeaponId, MonsterIdLocked }] });
/**
 * Skillid is left out and so arrives as 0, which confirms only a shot that the server has given no
 * skill. A hit with another skill must name it in more.
 */
const hit = (WeaponId = long, MonsterId = 1, more = {}) => ({
  PmUnders: [{ WeaponId, MonsterId, AttackIndex: 1, ...more }],
});

test('a shot does the damage that the server knows of its gun and its distance, and only once', () => {
  // At 180 the gun does its full 70. At 100 the target is closer than hurt_min, and the share of
  // 0.5 leaves 35. At 300 it lies beyond hurt_max even with the 40 pixels of slack, so the hit is
  // not confirmed.
  const cases = [
    { monsterAt: 180, lost: 70 },
    { monsterAt: 100, lost: 35 },
    { monsterAt: 300, lost: 0 },
  ];
  for (const { monsterAt, lost } of cases) {
    const { ann, monster, say } = ward({ monsterAt });
    say(ann, hit());
    assert.equal(monster.hp, 1000, 'a hit without a shot');
    say(ann, shot());
    // The claimed 999 is never read. The repeated hit below does nothing, because the attack
    // already lists this monster among its hits.
    say(ann, hit(long, 1, { Hurt: 999, MHp: 1 }));
    say(ann, hit());
    assert.equal(monster.hp, 1000 - lost, `at ${monsterAt}`);
  }
});

test('a gun fires no faster than its rate, only from the hand, and only what is in its clip', () => {
  const { ann, say } = ward();
  // The clock stands still within one report, so shots pass until the next one is due more than
  // 500 ms ahead. With a rate of 150, for example, four would pass: after the fourth the next is
  // due at 600.
  const burst = say(ann, { PmAtts: Array(20).fill({ WeaponId: long }) }).PmAtts ?? [];
  assert.ok(burst.length > 0 && burst.length <= 5, `${burst.length} at once`);
  assert.equal(say(ann, shot(medium), 1000).PmAtts, undefined);

  // No monster has the id 0, so these shots go at nothing and still cost their rounds. Sixty tries
  // are more than the clip holds, so together with the burst exactly its 48 rounds come out.
  const fired = Array.from({ length: 60 }, () => say(ann, shot(long, 0), 150).PmAtts ?? []).flat();
  assert.equal(burst.length + fired.length, 48);
  // The client claims a full clip, but changing guns answers with the server's own count.
  assert.equal(say(ann, { Changes: [{ WeaponId: long, ClipSum: 48 }] }).Changes?.[0].ClipSum, 0);
  assert.equal(say(ann, { Reloads: [{ WeaponId: long }] }).Reloads?.[0].ClipSum, 48);
  assert.equal(say(ann, { Changes: [{ WeaponId: 11003 }] }).Changes, undefined);
});

test('a piercing shot goes on through two more, a plain one through none', () => {
  const piercing = 11003;
  const { ann, monster, spawn, say } = ward({ arms: [piercing] });
  // Enough health to outlast all the shots it takes until chance brings the wanted skill.
  Object.assign(monster, { hp: 1e6 });
  const behind = [200, 220, 240].map(spawn);
  for (const wanted of [0, 2]) {
    let echo = say(ann, shot(piercing)).PmAtts?.[0];
    while (echo?.Skillid !== wanted) {
      // Four seconds are longer than the three for which an attack can be confirmed, so each new
      // shot clears away the ones before it.
      echo = say(ann, shot(piercing), 4000).PmAtts?.[0] ?? assert.fail('The clip is empty.');
    }
    // The first target counts as one hit, and a piercing shot goes on while it has no more than
    // two. Monsters 2 and 3 therefore lose the glancing half, 60 each, and monster 4 is refused
    // because three hits are already listed.
    const PmUnders = [1, 2, 3, 4].map((id) => ({
      WeaponId: piercing,
      MonsterId: id,
      AttackIndex: id,
      Skillid: wanted,
    }));
    say(ann, { PmUnders });
    assert.deepEqual(
      behind.map(({ hp }) => hp),
      wanted === 0 ? [1000, 1000, 1000] : [940, 940, 1000],
    );
  }
});

test('a grenade hits all around its target, and a kit heals; both are used up and need their time', () => {
  const { field, ann, spawn, say } = ward();
  const [near, far] = [spawn(280), spawn(500)];
  // Called directly, because say doesn't pass on the list of used-up items.
  assert.deepEqual(
    takeReport(field, ann, Sent.create(shot(grenade))).map(({ id }) => id),
    [grenade],
  );
  // The blast is measured from the monster aimed at, not from the thrower. That monster dies
  // first, but the attack still holds it, so the one 100 pixels behind it is reached and the one
  // 320 behind is not.
  const blast = say(ann, { PmUnders: [1, 2, 3].map((MonsterId) => ({ WeaponId: grenade, MonsterId })) });
  assert.deepEqual([blast.MDies?.length, near.hp, far.hp], [2, 0, 1000]);
  // One grenade is left, so it is the use time that refuses this throw.
  assert.equal(say(ann, shot(grenade, 3)).PmAtts, undefined);

  ann.hp = 100;
  assert.equal(say(ann, hit(kit, -1)).PmUnders, undefined);
  // Half of 1070 is 535, so 100 becomes 635. One second later the second kit isn't ready, and
  // there is no use to confirm. After 90 seconds it heals up to the limit of 1070, not to 1170.
  // Then both are gone.
  const uses = [0, 1000, 90_000, 90_000].map((after) => {
    say(ann, shot(kit, -1), after);
    return say(ann, hit(kit, -1)).PmUnders?.[0].Hp;
  });
  assert.deepEqual(uses, [635, undefined, 1070, undefined]);
});

test('players hurt each other only when the peace is over; who falls comes back once, and is then out', () => {
  const fire = ({ ann, say }: ReturnType<typeof ward>, after = 200) => {
    say(ann, { Atts: [{ WeaponId: long, PlayerIdLock: 2 }] }, after);
    return say(ann, { Unders: [{ WeaponId: long, PlayerId: 2, AttackIndex: 1 }] });
  };
  assert.equal(fire(ward()).Unders, undefined);

  const fight = ward({ phase: war });
  const { bob, say } = fight;
  bob.hp = 1;
  const { Dies, Revives } = fire(fight);
  assert.deepEqual([Dies?.[0].ReviveNum, Dies?.[0].PlayerIdAttack, Revives?.[0].Hp], [1, 1, 1070]);
  assert.equal(fire(fight).Unders, undefined, 'just revived');
  bob.hp = 1;
  // Five seconds more carry Bob past the protection that began with his death.
  const last = fire(fight, 5000);
  assert.deepEqual([last.Dies?.[0].ReviveNum, last.Revives], [0, undefined]);
  assert.deepEqual(say(bob, shot()), {});
});

test('the first to report a monster drives it, until he lets it go, falls silent or is gone', () => {
  const move = (Controller: number, X = 300_000) => ({
    MMoves: [{ MonsterId: 1, X, Y: 1_100_000, Role: 5, Controller }],
  });
  // Each way must lead to the same single message, with state 9 and no controller, before Bob's
  // move is accepted.
  const ways: Record<string, (at: ReturnType<typeof ward>) => News> = {
    'lets go': ({ ann, say }) => say(ann, { MMoves: [{ MonsterId: 1, Role: 9 }] }),
    silent: ({ bob, say }) => say(bob, {}, 2500),
    gone({ ann, bob, say }) {
      ann.isPresent = false;
      return say(bob, {});
    },
  };
  for (const [how, goes] of Object.entries(ways)) {
    const at = ward();
    const { ann, bob, monster, say } = at;
    assert.equal(say(ann, move(1)).MMoves?.[0].Controller, 1);
    assert.equal(say(bob, move(2, 400_000)).MMoves, undefined);
    assert.equal(monster.x, 300);
    assert.deepEqual(
      goes(at).MMoves?.map(({ Role, Controller }) => [Role, Controller]),
      [[9, undefined]],
      how,
    );
    assert.equal(say(bob, move(2)).MMoves?.[0].Controller, 2, how);
  }
});

test('a monster hits its driver alone, once an attack, and as hard as the server knows', () => {
  const { ann, bob, say } = ward();
  const blow = { MpUnders: [{ MonsterIdAttack: 1, PlayerId: 2, Hurt: 999 }] };
  const attack = { MpAtts: [{ MonsterId: 1, PlayerIdLocked: 2 }] };
  // Ann becomes the driver, but her blow has no attack before it and is ignored. Bob's reports
  // fail because he isn't the driver. Of Ann's last two blows only one is covered by her attack:
  // 1070 less the monster's 100 is 970.
  say(ann, { MMoves: [{ MonsterId: 1, X: 1, Y: 1, Controller: 1 }], ...blow });
  say(bob, { ...attack, ...blow });
  say(ann, attack);
  say(ann, blow);
  say(ann, blow);
  assert.deepEqual([ann.hp, bob.hp], [970, 1070]);
});

test('a monster that nobody drives calls to those who hear it, and later where somebody could have woken it', () => {
  // At 200 a player is near enough to wake it, so it keeps quiet until five seconds have passed.
  // At 400 it calls after 3000 ms, and the next 2500 are not yet more than the interval. At 700
  // nobody is within earshot.
  const heard = [200, 400, 700].map((monsterAt) => {
    const { ann, say } = ward({ monsterAt });
    return [3000, 2500].map((after) => say(ann, {}, after).MMoves?.[0].Role);
  });
  assert.deepEqual(heard, [
    [undefined, 1],
    [1, undefined],
    [undefined, undefined],
  ]);
});

test('loot goes to the first who is near enough, and a batch holds the newest move only', () => {
  const { field, ann, bob, say } = ward();
  field.drop([{ type: 2, id: 201003, count: 3 }], ahead(100));
  const pick = { Picks: [{ ResId: 1 }] };
  // Bob stands 250 pixels from the loot, beyond the reach of 160, and Ann 100. Her second try
  // finds it gone.
  assert.deepEqual(
    [bob, ann, ann].map((who) => say(who, pick).Picks?.[0].PlayerId),
    [undefined, 1, undefined],
  );
  assert.equal(ann.carried.length, 1);

  // The last place lies off the map and is dropped, so 340 remains the newest. The move counts for
  // Ann, although it names player 2.
  const Moves = [330_000, 340_000, -5000].map((X) => ({ PlayerId: 2, X, Y: 1_000_000 }));
  assert.deepEqual(say(ann, { Moves }).Moves, [{ PlayerId: 1, X: 340_000, Y: 1_000_000, Angle: 1 }]);
});

test('loot is never taken in the batch that tells of it', () => {
  const { field, ann } = ward();
  field.drop([{ type: 2, id: 201003, count: 1 }], ann);
  const [loot] = field.loot.values();
  // The first pick comes before takeNews has handed out the drop and is refused without losing the
  // loot; the second, in the next batch, succeeds.
  const picks = [1, 2].map(() => {
    field.pick(ann, loot);
    return field.takeNews().Picks?.length ?? 0;
  });
  assert.deepEqual([picks, ann.carried.length], [[0, 1], 1]);
});

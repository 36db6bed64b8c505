/*
 * Covers what hegemony adds to a battle: news of who was defeated, guns that fall and are picked
 * up, revivals, and doors that close. The tests play batches from the server with tell and then
 * look at the spoken news or at what the game sends in return. Much depends on records that share
 * a batch, such as a death with a falling gun or a revival, because news must not be cut and
 * states must not overwrite each other. The tests about the own death use onSpot, which lets them
 * read all that was said.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { PvpArmscfg } from '../../game/config/PvpArmscfg';
import { whole_soundcfg } from '../../game/config/whole_soundcfg';
import { sendEvent } from '../../game/Manager/core/event';
import { letTextsWait } from '../driver/otherVoices';
import { lastSpoken, timesHeard } from '../driver/transcript';
import { arm, at, fields, monster, onBattle, player } from '../onBattle';
import { type Field, onSpot } from '../onSpot';

/**
 * Records count places in thousandths, so the ResX and ResY of the gun below are this same spot,
 * (1000, 1600).
 */
const inArena = player(1, at(1000, 1600));
/** It falls at his feet. */
const gun = { ResId: 3, ResX: 1_000_000, ResY: 1_600_000, Resources: [{ Type: 101, Id: 12003, Sum: 1 }] };

test('hegemony tells who is out and how many are left, and marks every tenth kill', async () => {
  const battle = await onBattle('hegemony', {
    Players: [inArena, player(2, at(900, 1500)), player(3, at(1100, 1500))],
  });
  const kill = { PlayerIdAttack: 1, WeaponId: 11005 };
  // With a revival left Ben is not out, so his defeat is told without a number. The ninth kill
  // earns no victory sound.
  await battle.tell({ Dies: [{ PlayerId: 2, ReviveNum: 1, ...kill, WeaponKillNum: 9 }] });
  await battle.hears(/^Ann defeated Ben$/);
  assert.equal(timesHeard(battle, /Victory/), 0);
  await battle.tell({ Dies: [{ PlayerId: 3, ...kill, WeaponKillNum: 10 }] });
  await battle.hears('Ann defeated Cleo,5 left');
  // The twentieth kill makes the second victory sound. The other record is Ben's and carries no
  // number of kills, so it adds none.
  await battle.tell({
    MDies: [
      { MonsterId: 5, ...kill, WeaponKillNum: 20 },
      { MonsterId: 6, ...kill, PlayerIdAttack: 2 },
    ],
  });
  assert.equal(timesHeard(battle, 'KQ_Gun_Update_Victory_Far_2510'), 2);
});

test("another's name is one short line, however he is called", async () => {
  const battle = await onBattle('hegemony', { Players: [inArena] });
  await battle.tell({ Inits: [player(2, { ...at(900, 1500), Name: 'Ben\n'.repeat(500) })] });
  // The breaks are taken out and the name ends after 32 characters: ten times three letters and
  // two more.
  await battle.hears(/^(Ben){10}Be has joined$/);
});

test('whom he has defeated is heard, though the gun that falls is named at the same moment', async () => {
  const field = await onBattle('hegemony', { Players: [inArena, player(2, at(1000, 1500))] });
  await field.wait(3);
  // Both records come in one batch. The defeat has to lead and the gun to follow in the same text,
  // for a second text could cut the first.
  await field.tell({ Dies: [{ PlayerId: 2, PlayerIdAttack: 1, ReviveNum: 1 }], Resources: [gun] });
  await field.hears(/^Ann defeated Ben. TF07 carbine/);
});

test('the own death is told once, and the gun that falls from his hands does not cut the news', async () => {
  // How many are left is told just when another player has dealt the last death. With a revival to
  // come, or a monster as the killer, the line stands without it.
  const cases = [
    [{ PlayerIdAttack: 2, ReviveNum: 1 }, 'Ben defeated Ann'],
    [{ PlayerIdAttack: 2, ReviveNum: 0 }, 'Ben defeated Ann,5 left'],
    [{ MonsterIdAttack: 5, ReviveNum: 0 }, 'You have fallen.'],
  ] as const;
  for (const [death, told] of cases) {
    const field = await onSpot([1000, 1600], { mode: 'hegemony', Players: [player(2, at(1000, 1500))] });
    await field.tell({ Dies: [{ PlayerId: 1, ...death }], Resources: [{ ...gun, PlayerIdAttack: 1 }] });
    await field.wait(1);
    // The whole list is compared, so a repeated line or the name of the fallen gun would fail here
    // too.
    assert.deepEqual(field.said(), [told]);
  }
});

test('nothing that he was doing cuts the news of his death, or keeps it waiting', async () => {
  // Each entry puts the player in the middle of something that may speak: a turn, a way on which
  // he is led, or three players joining.
  const doings: Record<string, (field: Field) => Promise<void>> = {
    async turning({ own, wait }) {
      own.playerJoyMove(0);
      await wait(1.15);
    },
    async beingLed({ wait }) {
      sendEvent('startAutoMove', { x: 1000, y: 1900 });
      sendEvent('runAutoStart', 130007);
      await wait(2);
    },
    hearingNames: ({ tell }) => tell({ Inits: [3, 4, 5].map((id) => player(id, at(900, 1500))) }),
  };
  // His own hit on Ben arrives in the batch of his death, as one more thing that could be told
  // over it.
  const lastHit = { PlayerId: 2, PlayerIdAttack: 1, Hp: 300 };
  const deaths = [
    [{ PlayerIdAttack: 2 }, 'Ben defeated Ann,5 left'],
    [{ MonsterIdAttack: 5 }, 'You have fallen.'],
  ] as const;
  // Two ways for texts, three doings and two deaths make twelve runs, each on a field of its own
  // so that no speech is carried over.
  for (const waits of [false, true]) {
    for (const [doing, begin] of Object.entries(doings)) {
      for (const [death, told] of deaths) {
        const Players = [player(2, at(1000, 1500))];
        const field = await onSpot([1000, 1600], { mode: 'hegemony', Players });
        if (waits) letTextsWait(field.ends);
        await field.wait(3);
        await begin(field);
        await field.tell({ Unders: [lastHit], Dies: [{ PlayerId: 1, ReviveNum: 0, ...death }] });
        await field.wait(0.6);
        // The last text counts, and early: after 0.6 s the news may neither have been followed by
        // another nor still be waiting.
        assert.equal(lastSpoken(field), told, `${waits}, ${doing}`);
      }
    }
  }
});

test('who is revived is whole, though the hits that killed him come in the batch of his revival', async () => {
  const battle = await onBattle('hegemony', { Players: [inArena, player(2, at(1000, 1500))] });
  // The hit to 0, the death and the revival are all in one batch. The 1000 of the revival has to
  // stand at the end, whatever the order in which they take effect.
  await battle.tell({
    Unders: [{ PlayerId: 1, PlayerIdAttack: 2, Hp: 300 }],
    MpUnders: [{ PlayerId: 1, Hp: 0 }],
    Dies: [{ PlayerId: 1, ReviveNum: 1 }],
    Revives: [{ PlayerId: 1, ...at(1000, 1700), Hp: 1000 }],
  });
  // The revival is not shown at once; the controls are tried after the time that the player lies
  // dead.
  await battle.wait(6);
  await battle.rightZone.stroke('left', 'right');
  await battle.hears('Health 100.00%');
});

test('a weapon that is picked up is wielded at once, and a late shot from the old one still hits', async () => {
  const battle = await onBattle('hegemony', {
    Players: [{ ...inArena, Weapons: [arm(12001), arm(16001)] }],
    Resources: [{ ResourceId: 3, ...at(1000, 1650), Resources: [{ Type: 101, Id: 12003, Sum: 1 }] }],
  });
  const Weapons = [arm(12003)];
  await battle.tell({
    Picks: [
      { PlayerId: 1, ResId: 3, WeaponIdLast: 12001, WieldWeaponId: 12003, Weapons, Hp: 900, HpMax: 1000 },
    ],
  });
  // The shot was fired before the exchange and is confirmed after it. The hit still names the old
  // gun, along with the 900 Hp that the pickup has brought.
  await battle.tell({ PmAtts: [{ PlayerId: 1, WeaponId: 12001, MonsterIdLocked: 5 }] });
  assert.deepEqual(fields(await battle.sent('PmUnders'), 'WeaponId', 'Hp'), [[12001, 900]]);
  // The pickup lists just the new gun, yet the kit 16001 must still be there for the stroke. The
  // tap shoots with 12003 without any change by hand.
  await battle.rightZone.tap();
  await battle.rightZone.stroke('up', 'down');

  await battle.tell({
    Revives: [
      { PlayerId: 1, ...at(1000, 1600), DropWeaponId: 12003, WeaponId: 12001, Weapons: [arm(12001)] },
    ],
  });
  await battle.rightZone.tap();
  // Nothing has been read from this list since the start, so it holds all three in order: the gun
  // picked up, the kit, and the gun given back by the revival.
  assert.deepEqual(fields(await battle.sent('PmAtts'), 'WeaponId').flat(), [12003, 16001, 12001]);
});

test('in hegemony an opponent is heard with whatever he has found, got back or brought along', async () => {
  const battle = await onBattle('hegemony', {
    Players: [inArena, player(2, { ...at(1100, 1600), Weapons: [arm(11002), arm(12001), arm(15001)] })],
    Resources: [{ ResourceId: 3, ...at(1100, 1650), Resources: [{ Type: 101, Id: 12003, Sum: 1 }] }],
    Monsters: [monster(5, 900, 1600)],
  });
  const ben = { PlayerId: 2, Hp: 1000, HpMax: 1000 };
  await battle.tell({
    Picks: [{ ...ben, ResId: 3, WeaponIdLast: 12001, Weapons: [arm(11002), arm(12003)] }],
  });
  await battle.tell({
    Revives: [{ ...ben, ...at(1100, 1600), DropWeaponId: 11002, Weapons: [arm(11001), arm(12003)] }],
  });
  // 12003 was found and 11001 came with the revival. 12001 was given up for the found gun, but a
  // shot from it must still have its sound.
  for (const WeaponId of [12003, 11001, 12001]) {
    await battle.tell({ Atts: [{ PlayerId: 2, WeaponId, PlayerIdLock: 1 }] });
    const shot = whole_soundcfg[PvpArmscfg[WeaponId].remote_other_sound].china;
    assert.equal((await battle.hears(shot)).side, 'right');
  }
  // Ben stands on the right and the monster on the left, so the blast is heard where the grenade
  // lands and not where it was thrown.
  await battle.tell({ PmAtts: [{ PlayerId: 2, WeaponId: 15001, MonsterIdLocked: 5 }] });
  assert.equal((await battle.hears(/Boom/)).side, 'left');
});

test('a closing door moves the player and holds him for a second; it wakes nobody from the dead', async () => {
  const battle = await onBattle('hegemony', { Players: [inArena], ChangeId: 10001 });
  const walking = battle.walk(90, 0.6);
  await battle.wait(0.3);
  await battle.sent('Moves');
  // Two places for the same player come in one batch with the door. The first has to hold; the
  // second lies close to where he was walking.
  const Moves = [
    { PlayerId: 1, ...at(1100, 1700) },
    { PlayerId: 1, ...at(1000, 1610) },
  ];
  await battle.tell({ Mapchanges: [{ Tid: 10002 }], Moves });
  await battle.sent('Moves');
  await walking;
  // About 0.3 s of the walk were left when the door closed, so this tap falls within the second in
  // which he is held.
  await battle.rightZone.tap();
  assert.deepEqual(await battle.sent('PmAtts'), []);
  assert.deepEqual(fields(await battle.sent('Moves'), 'X', 'Y').at(-1), [1_100_000, 1_700_000]);
  await battle.wait(0.5);
  await battle.rightZone.tap();
  assert.equal((await battle.sent('PmAtts')).length, 1);

  // The door and the death come together. After 1.5 s the hold of the door is over, and its end
  // must not free the hands of a dead player.
  await battle.tell({ Mapchanges: [{ Tid: 10004 }], Dies: [{ PlayerId: 1 }] });
  await battle.wait(1.5);
  await battle.rightZone.tap();
  assert.deepEqual(await battle.sent('PmAtts'), []);
});

test('who is stopped by a closing door tells no old place while he waits for the new one', async () => {
  const battle = await onBattle('hegemony', { Players: [inArena] });
  // The door comes without a place for him. Telling his own now would give the server one that the
  // door has made void.
  await battle.tell({ Mapchanges: [{ Tid: 10002 }] });
  assert.deepEqual(await battle.sent('Moves'), []);
});

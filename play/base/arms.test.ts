/*
 * Plays the loadout from several sides: upgrading guns and parts, changing what is equipped, whole
 * gear sets and collector's pieces. Most tests go by ear, sliding to an item, tapping twice and
 * waiting for the words; two switch the screen reader off and look at what is drawn. Some use the
 * account's own record on the server, while others send made-up messages before the panel opens,
 * so that levels and prices are known. Later steps build on earlier ones, so the order within a
 * test matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GlobalData_SCENE_ENUM, globalData } from '../../game/Manager/core/globalData';
import { SceneManager } from '../../game/Manager/core/SceneManager';
import { LoginServer } from '../../game/net/LoginServer';
import { S2C_USER_INFO_RESPONSE } from '../../game/proto/MessageAccount_pb';
import {
  C2S_ARMS_COMPONENT_UPDATE_REQUEST,
  S2C_ARMS_LIST_RESPONSE,
  S2C_ARMS_RESPONSE,
  S2C_MEMORIAL_ARMS_LIST_RESPONSE,
} from '../../game/proto/MessageArms_pb';
import { S2C_ITEM_COMMON_LIST_RESPONSE, S2C_NUMBER_CHANGE_RESPONSE } from '../../game/proto/MessageItem_pb';
import { Label } from '../../platform/platform';
import { recordOf } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { onScreen, picture } from '../driver/onScreen';
import { onPanel } from '../onPanel';

const account = 'test001';

/**
 * Gives one arm at a time: each is announced, and the notice must be confirmed before the next is
 * given or the test goes on.
 */
async function give(player: GamePlayer, ...arms: number[]): Promise<void> {
  for (const arm of arms) {
    player.server.run(`give ${account} 3 ${arm} 1`);
    await player.hears('Received', 15);
    await player.choose('Confirm');
  }
}

test('a gun is raised as far as its blueprints go, and the player hears what it cost and what got better', async () => {
  const player = await onPanel('equip/EquipMainPanel', { account });
  await player.hears('Fire power 4470. Long range 1290, mid range 1290, close range 1290, armour 600');
  await player.choose('Long-range gun,upgrade ready');
  // With the `s` flag the dots run across line breaks, so the lines between those named may say
  // anything.
  await player.hears(
    /^upgrade ready, Z3 rifle\nLevel 1 equipped\n.*Damage 80\n Shots a minute 423\n.*cool down 15$/s,
  );
  await player.doubleTap();
  await player.focus('Muzzle, \nLevel 1, \nDamage +10, \nTrained damage +0.8%');
  await player.choose('Z3 rifle');
  await player.hears('Next level: Damage 140');
  // Of 200 blueprints the first upgrade takes 50 and leaves 150. The later refusal asks for 70
  // more, so the second and third upgrades together would take 220.
  await player.focus('Z3 blueprint:50, you have 200,Gold:5000, you have 200000');
  await player.slide('right');
  await player.doubleTap();
  await player.hears('Upgraded: Damage 140. Paid: Z3 blueprint 50, Gold 5000');
  await player.hears('KQ_UI_Achievement_Normal_Success');
  await player.doubleTap();
  await player.hears('Upgraded: Damage 210');
  await player.doubleTap();
  // Matched from end to end: blueprints are the only thing missing, not gold.
  await player.hears(/^Not enough materials. Z3 blueprint, 70 more needed,$/);
  await player.slide('up');
  await player.hears(/^Z3 rifle, \n Damage 210/);
  for (const _panel of [1, 2]) await player.slide('up');
  // Up from 4470 at the start, which passes the 5000 that the achievement below asks for.
  await player.hears('Fire power 5270');
  await player.goTo('Achievements,reward ready');
  await player.focus('Open the loadout with a fire power of 5000. reward ready');
});

test('who sees reads what an upgrade has brought', async () => {
  const player = await onPanel('equip/EquipMainPanel', { account, screenReader: false });
  // The name is pressed twice: first in the list of guns, then on the panel of the gun, where it
  // leads to the upgrade.
  await player.press('Long-range gun', 'Z3 rifle', 'Z3 rifle', 'Upgrade');
  assert.match(picture(player.machine.platform), /Upgraded: Damage 140/);
});

test('a part says what it lacks, is paid once however slow the server is, and goes on from its new level', async () => {
  // Only the muzzle's level varies. The gun's own level 1 holds back the scope, and the part at
  // level 10 can't go higher.
  const gun = (muzzle: number) => ({
    tid: 11001,
    lv: 1,
    isequip: 1,
    componentlist: [{ tid: 110013, lv: 10 }, { tid: 0 }, { tid: 110012, lv: 1 }, { tid: 110011, lv: muzzle }],
  });
  const gold = (count: number) => ({ type: 2, list: [{ type: 1, tid: 3, count }] });
  const player = await onPanel('equip/EquipListPanel', {
    data: 1,
    // The server tells of the gun, the materials and the gold before the panel opens, so each
    // refusal below has one known cause.
    before(server) {
      server.says(S2C_ARMS_LIST_RESPONSE, { list: [gun(1), { tid: 19999, lv: 1 }] });
      server.says(S2C_ITEM_COMMON_LIST_RESPONSE, { list: [{ tid: 200001, count: 99 }] });
      server.says(S2C_NUMBER_CHANGE_RESPONSE, gold(50000));
    },
  });
  // The button lies one slide to the right of the cost, so the player passes the price before
  // paying it.
  const upgrade = async (part: string) => {
    await player.choose(part);
    await player.focus('Upgrade cost');
    await player.slide('right');
    await player.doubleTap();
  };
  await player.choose('Z3 rifle');
  await upgrade('Scope');
  await player.hears(/^Needs the weapon at level 2$/);
  await player.slide('up');
  await player.choose('Stock');
  await player.choose('Upgrade');
  await player.hears('The part is at its highest level');
  await player.slide('up');

  await upgrade('Muzzle');
  // A second tap while the first request is unanswered must only bring the notice of waiting.
  await player.doubleTap();
  await player.hears('Waiting for the server');
  // Other servers take the price first.
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, gold(40000));
  // The gun with its muzzle at level 2 is the answer that ends the waiting; the gold alone
  // doesn't.
  player.server.says(S2C_ARMS_RESPONSE, gun(2));
  await player.hears('Upgraded: Damage 20');
  // The third tap, but only the second request: the tap during the wait sent none. Requests carry
  // the level the part has, so 1 is followed by 2.
  await player.doubleTap();
  assert.deepEqual(
    player.server.asked(C2S_ARMS_COMPONENT_UPDATE_REQUEST).map(({ level }) => level),
    [1, 2],
  );
});

test('from a lobby a gun and a throwable are changed, and every way leads back there', async () => {
  const player = await onPanel('battleTower/BattleTowerMainPanel', { account });
  await give(player, 11002, 11003);
  await player.choose('Loadout');
  await player.choose('Z3 rifle');
  await player.hears('Z3 rifle\nLevel 1 equipped');
  await player.slide('right');
  // The given rifle stands beside the equipped one and reads its level without 'equipped'.
  await player.hears(/^.*AWB98 rifle\nLevel 1\n.*Piercing shot/s);
  await player.doubleTap();
  await player.doubleTap();
  await player.choose('Equip');
  await player.hears('Now equipped');
  // Equipping again changes nothing, but the player is told so instead of hearing silence.
  await player.doubleTap();
  await player.hears('This is equipped');
  for (const _panel of [1, 2, 3]) await player.slide('up');
  // The slot reads the new gun's name and nothing more, which shows that the loadout has taken
  // over the change.
  await player.hears(/^AWB98 rifle$/);
  await player.choose('Grenade');
  await player.choose('Scout drone\nCan be made\nYou have 10');
  await player.hears('This is equipped');
  await player.slide('up');
  await player.focus('Scout drone');
  await player.slide('up');
  // One more step up ends on the lobby's own item, where the walk began.
  await player.focus('Loadout');
});

test('empty slots say so, and the next player finds nothing of the last one', async () => {
  const player = await onPanel('equip/EquipTallyPanel', {
    before(server) {
      globalData.GlobalGameData_enterEquipType = 0;
      server.says(S2C_USER_INFO_RESPONSE, { id: 7, name: 'Ann' });
      // The first player has a throwable equipped and a collector's weapon, so there is something
      // that could be left behind.
      server.says(S2C_ARMS_LIST_RESPONSE, { list: [{ tid: 15001, lv: 1, isequip: 1, count: 3 }] });
      server.says(S2C_MEMORIAL_ARMS_LIST_RESPONSE, { type: 1, list: [{ id: 11004 }] });
    },
  });
  await player.focus('Grenade');
  LoginServer.registAll();
  await player.wait(1);
  // The second player comes into the same running game, and no list of arms is sent for him:
  // anything still shown would be Ann's.
  player.server.says(S2C_USER_INFO_RESPONSE, { id: 8, name: 'Bob' });
  await player.wait(1);
  SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameStartScene, 'equip/EquipTallyPanel');
  await player.choose('Grenades and drones Nothing equipped');
  await player.hears('You have nothing here');
  await player.slide('left');
  await player.doubleTap();
  await player.hears('Fire power 0.');
  await player.slide('up');
  await player.choose('Collection', "Collector's weapons", 'Y931 anniversary rifle');
  // Ann owned 11004, which is this rifle. For Bob the button must read as the bare word.
  assert.equal(await player.read('Equip'), 'Equip');
});

test('a whole relation is put on at once, and its levels tell what is near', async () => {
  const player = await onPanel('equip/EquipMainPanel', { account });
  await give(player, 11002, 13002);
  await player.choose('Gear sets');
  await player.hears(/^Modular armour 1: equipped/);
  await player.choose('Executioner 1: owned, \nEquip：APX96 rifle、Y3 carbine、P350 pistol、Training vest');
  // A set with a missing arm comes first: it is refused as a whole, not put on in part.
  await player.choose('Iron vest not owned');
  await player.choose('Equip all four');
  await player.hears("You don't own all four yet");
  await player.slide('up');
  await player.choose('quality 1');
  await player.choose('All levels');
  // The levels above the present one tell what they would bring, before the player has them.
  await player.focus('Executioner 2, \n18 percent');
  await player.focus('Executioner 3, \nSome of your shots');
  await player.slide('up');
  await player.choose('Equip all four');
  await player.hears('Now equipped');
  // Back in the list, the set that was only owned before now reads as equipped.
  await player.hears(/^Executioner 1: equipped/);
  await player.doubleTap();
  await player.doubleTap();
  await player.choose('Equip all four');
  await player.hears('Already equipped');
});

test('by sight a relation shows its level, which is that of its lowest arm and not always in its name', async () => {
  // One arm of each of the four kinds, at levels 3, 4, 5 and 6, so the lowest is 3.
  const list = [11001, 12001, 13001, 14001].map((tid, place) => ({ tid, lv: 3 + place }));
  const player = await onPanel('Relation/RelationMainPanel', {
    screenReader: false,
    before: (server) => server.says(S2C_ARMS_LIST_RESPONSE, { list }),
  });
  // Reads the labels that are drawn and keeps those that begin with 'lv.'; an empty list drops the
  // others.
  const levels = () =>
    onScreen(player.machine.platform, Label).flatMap(({ text }) => (text.startsWith('lv.') ? text : []));
  // The first set shows 3 although its name ends in 1; the other three show 1.
  assert.deepEqual(levels(), ['lv.3', 'lv.1', 'lv.1', 'lv.1']);
  await player.press('Modular armour 1');
  await player.wait(0.2);
  assert.deepEqual(levels(), ['lv.3']);
});

test("a collector's piece is heard, and is put on and taken off beside the others", async () => {
  const player = await onPanel('collectionroom/CollectionroommailPanel', { account });
  await give(player, 12004);
  await player.choose('Medals');
  await player.hears('You have 10, \nHonour medal, \n10 won in all');
  await player.slide('up');
  await player.choose("Collector's weapons");
  await player.choose('P1127 winter pistol');
  // A piece can be listened to before it is owned; only equipping it is refused.
  await player.choose('Listen to it');
  await player.hears('KQ_Gun_Update_Close_2511Snowman');
  await player.choose('Equip');
  await player.hears('Not owned');
  await player.slide('up');
  await player.choose('Y931 anniversary rifle, \nA long-range rifle for the anniversary, \nOwned');
  await player.focus('Listen to it');
  await player.choose('Equip');
  await player.hears('Now equipped');
  // Looks into the server's record, since the spoken words alone would not show that the change
  // was kept.
  assert.deepEqual(recordOf(player, account).wornPieces, [11004]);
  await player.slide('up');
  await player.choose('carbine for the anniversary', 'Equip');
  await player.hears('Now equipped');
  // The second piece joins the first instead of taking its place.
  assert.deepEqual(recordOf(player, account).wornPieces, [11004, 12004]);
  // The same button takes off a piece that is worn, and leaves the other one on.
  await player.doubleTap();
  await player.hears('Removed');
  assert.deepEqual(recordOf(player, account).wornPieces, [11004]);
});

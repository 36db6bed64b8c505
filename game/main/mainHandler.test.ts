/*
 * Plays the server over a test line to a started core and checks what becomes of the player's
 * holdings and arms. Messages go in through line.says; the results are read from itemDataModel and
 * equipDataModel, and from the changes and signals that two listeners record. The server sends new
 * totals, so the expected gains and losses are differences from what the models held before. Only
 * the recordings are emptied between tests: the models are shared, so each test first sends the
 * amounts it builds on.
 */
import assert from 'node:assert/strict';
import { before, beforeEach, test } from 'node:test';
import { startCore } from '../../play/core';
import type { Line } from '../../play/driver/line';
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemChange, NUMBERTYPE } from '../bag/itemKinds';
import { equipDataModel } from '../equip/equipDataModel';
import { AudioManager } from '../Manager/core/AudioManager';
import { registEvent } from '../Manager/core/event';
import { LoginServer } from '../net/LoginServer';
import { S2C_ARMS_LIST_RESPONSE } from '../proto/MessageArms_pb';
import {
  S2C_CURRENCY_INFO_RESPONSE,
  S2C_ITEM_COMMON_LIST_RESPONSE,
  S2C_ITEM_MEDAL_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_LIST_RESPONSE,
  S2C_ITEM_PACKAGE_SELECTED_RESPONSE,
  S2C_LEVEL_INFO_RESPONSE,
  S2C_NUMBER_CHANGE_RESPONSE,
} from '../proto/MessageItem_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

const { DIAMOUD, COMMON, WEAPON, PACKAGE, MEDAL } = ITEMTYEP;
const changes: ItemChange[] = [];
/**
 * Counts the currency-updated events of the platform, which are separate from the change that
 * panels hear.
 */
let signals = 0;
let line: Line;

before(async () => {
  const core = await startCore();
  LoginServer.registAll();
  line = core.lines[0];
  line.open();
  // This listener stands in for a panel. It gets what the handler makes of the message, not the
  // message itself, so a change that is held back never lands in the list.
  registEvent(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, {}, (change: ItemChange) => changes.push(change));
  core.platform.systemEvents.on('currency-updated', {}, () => {
    signals += 1;
  });
});

// Empties the array in place, for the listener keeps pushing to this same one.
beforeEach(() => {
  changes.length = 0;
  signals = 0;
});

/** Each as kind, id and the new count; answers what came of each, or null when no panel has heard of it. */
function change(...list: [type: number, tid: number, count: number][]) {
  // A test may call this several times, so the former answer has to go before changes[0] can mean
  // this message.
  changes.length = 0;
  line.says(S2C_NUMBER_CHANGE_RESPONSE, { list: list.map(([type, tid, count]) => ({ type, tid, count })) });
  // An empty list and null differ: [] is a change that was told but lists nothing, null is one
  // that no listener got.
  return changes[0]?.itemList.map(({ addCount }) => addCount) ?? null;
}

test('a change tells what has come and gone, of whatever kind', () => {
  // The starting amounts for the cases below: gold 100 makes 130 a gain of 30, diamonds 20 make 5
  // a loss of 15.
  line.says(S2C_CURRENCY_INFO_RESPONSE, { gold: 100, diamond: 20, energy: 5, energymax: 60 });
  line.says(S2C_ITEM_MEDAL_LIST_RESPONSE, { list: [{ tid: 101, count: 2, total: 9 }] });
  // The order matters, for each case builds on the ones before: 200001 goes to 5 and then to 2,
  // which tells -3, and 15001 goes to 4 and then to 7, which tells 3. Where undefined is expected,
  // the entry is still in the list but has no addCount.
  const cases: [why: string, entry: [number, number, number], told: number | undefined][] = [
    ['gold gained', [DIAMOUD, NUMBERTYPE.GOLD, 130], 30],
    ['diamonds spent', [DIAMOUD, NUMBERTYPE.DIAMOND, 5], -15],
    ['entries are only counted', [DIAMOUD, NUMBERTYPE.FBENTERNUM, 3], undefined],
    ['the energy cap comes with the currencies', [DIAMOUD, NUMBERTYPE.ENERGYMAX, 99], undefined],
    ['the first of its kind', [COMMON, 200001, 5], 5],
    ['the same again', [COMMON, 200001, 2], -3],
    ['a medal', [MEDAL, 101, 5], 3],
    ['an unknown medal', [MEDAL, 999, 5], undefined],
    ['a gun', [WEAPON, 11002, 1], 1],
    ['grenades', [WEAPON, 15001, 4], 4],
    ['more grenades', [WEAPON, 15001, 7], 3],
    ['a kind that this client does not know', [8, 1, 1], undefined],
  ];
  for (const [why, entry, told] of cases) assert.deepEqual(change(entry), [told], why);
  // The 99 sent above has left the cap of 60 alone.
  assert.equal(itemDataModel.userEnergyMax, 60);
  assert.equal(itemDataModel.fbEnterNum, 3);
  // The total grows by the gain, not by the new count: 9 and the 3 gained from 2 to 5 make 12.
  assert.equal(itemDataModel.medalModel[0].total, 12);
  assert.equal(equipDataModel.userEquipInfo[15001]?.count, 7);
  // Two entries for one package in a single message are reckoned one after the other: from 0 to 1,
  // then from 1 to 4.
  assert.deepEqual(change([PACKAGE, 300001, 1], [PACKAGE, 300001, 4]), [1, 3]);
  // Losses are no rewards, so an entry with addCount -5 isn't listed.
  assert.equal(
    itemDataModel.checkRewardtItem({ itemList: [{ id: 1, type: 1, count: 0, addCount: -5 }] }).length,
    0,
  );
});

test('a level has its own cue, and energy comes back without a word', (t) => {
  const cue = t.mock.method(AudioManager.getInstance(), 'playLevelUpSoundEffect');
  line.says(S2C_LEVEL_INFO_RESPONSE, { level: 4, experience: 3 });
  assert.equal(itemDataModel.getUserNextLevelExpString(), '3/16');
  // The change is told, but its list is empty: a new level isn't listed as a gain.
  assert.deepEqual(change([DIAMOUD, NUMBERTYPE.LEVEL, 5]), []);
  assert.equal(itemDataModel.level, 5);
  // Brings energy to a known 10, so that the next message is a gain of exactly one.
  change([DIAMOUD, NUMBERTYPE.ENERGY, 10]);
  // One point from 10 to 11 is kept from the panels, yet the model has to store it. The two points
  // from 11 to 13 are told again.
  assert.equal(change([DIAMOUD, NUMBERTYPE.ENERGY, 11]), null);
  assert.equal(itemDataModel.userEnergy, 11);
  assert.deepEqual(change([DIAMOUD, NUMBERTYPE.ENERGY, 13]), [2]);
  // Five messages since the counter was emptied, five signals; the two messages about the level
  // give one cue.
  assert.deepEqual([signals, cue.mock.callCount()], [5, 1]);
});

test('the bag has packages first, leaves out what is used up or unknown, and shares materials', () => {
  const items = (...ids: number[]) => ({ list: ids.map((tid) => ({ tid, count: 1, time: 0 })) });
  line.says(S2C_ITEM_COMMON_LIST_RESPONSE, items(205001, 200002, 206005, 205019, 299999));
  line.says(S2C_ITEM_PACKAGE_LIST_RESPONSE, items(300002, 300001));
  line.says(S2C_ITEM_PACKAGE_SELECTED_RESPONSE, items(400001));
  // A count of 0 uses the item up, so 200002 must be missing from the bag below.
  change([COMMON, 200002, 0]);
  const ids = (list: { id: number }[]) => list.map(({ id }) => id);
  assert.deepEqual(ids(itemDataModel.getBagItemList()), [300001, 300002, 400001, 206005, 205001]);
  assert.deepEqual(ids(itemDataModel.getType2ItemList()), [205001]);
  // 299999 is left out of the bag, but its count is kept and can be asked for; its name is empty.
  assert.equal(itemDataModel.getItemNumberById(299999), 1);
  assert.equal(itemDataModel.getItemNameByIdAndType(299999, COMMON), '');
});

test('prices are paid with what can be spent', () => {
  line.says(S2C_CURRENCY_INFO_RESPONSE, { gold: 50, lottery: 9 });
  const canPay = (type: number, id: number, count: number) =>
    itemDataModel.getItemIsFullByData({ type, id, count });
  // Having exactly the price is enough: 50 of 50 is full, 51 is not. The amount he has is answered
  // either way.
  assert.deepEqual(canPay(DIAMOUD, NUMBERTYPE.GOLD, 50), { isFull: true, haveDataCount: 50 });
  assert.deepEqual(canPay(DIAMOUD, NUMBERTYPE.GOLD, 51), { isFull: false, haveDataCount: 50 });
  // The 9 sent above don't count here: lottery can't be used to pay, so the answer is 0.
  assert.deepEqual(canPay(DIAMOUD, NUMBERTYPE.LOTTERY, 1), { isFull: false, haveDataCount: 0 });
});

test('an arm that is worn can be levelled up when the player has what it costs', () => {
  const arm = { tid: 11001, isequip: 1, lv: 1, count: 1, componentlist: [] };
  // Called without its object, so the method must not rely on `this`.
  const levelUp = equipDataModel.checkShowEquipLevelUpRedPoint;
  line.says(S2C_ARMS_LIST_RESPONSE, { list: [arm] });
  change([COMMON, 201001, 50], [DIAMOUD, NUMBERTYPE.GOLD, 4999]);
  assert.equal(levelUp(), false);
  // One gold more, from 4999 to 5000, is all that differs from the refusal above, so the material
  // is already sufficient.
  change([DIAMOUD, NUMBERTYPE.GOLD, 5000]);
  assert.equal(levelUp(), true);
  // The materials and the gold are still there; only the arm is no longer worn.
  line.says(S2C_ARMS_LIST_RESPONSE, { list: [{ ...arm, isequip: 0 }] });
  assert.equal(levelUp(), false);
});

/*
 * Feeds server messages to the handlers and checks what the data models, the storage and the voice
 * make of them. One core is started for the whole run and `line` is its newest connection,
 * replaced whenever logIn is called. The tests therefore share state and run in order: names,
 * belongings and spoken texts of one are still there in the next, and a test that needs a clean
 * start makes it itself.
 */
import assert from 'node:assert/strict';
import { before, test } from 'node:test';
import { startCore } from '../../play/core';
import type { Line } from '../../play/driver/line';
import { arsenalsDataModel } from '../arsenals/arsenalsDataModel';
import { equipDataModel } from '../equip/equipDataModel';
import { friendDataModel } from '../friend/friendDataModel';
import { registEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import {
  C2S_CREATE_ROLE_REQUEST,
  S2C_ERROR_RESPONSE,
  S2C_GUIDE_LIST_RESPONSE,
  S2C_LOCATION_RESPONSE,
  S2C_TIME_DATA_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../proto/MessageAccount_pb';
import { S2C_ARMS_LIST_RESPONSE, S2C_PRODUCING_PROGRESS_INFO_RESPONSE } from '../proto/MessageArms_pb';
import { S2C_FRIEND_APPLY_NOTIFY_RESPONSE } from '../proto/MessageIm_pb';
import { getStringByTag } from '../texts/stringGet';
import { LoginServer } from './LoginServer';
import { userDataHandler } from './userDataHandler';
import { userDataModel } from './userDataModel';

let core: Awaited<ReturnType<typeof startCore>>;
let line: Line;

before(async () => {
  core = await startCore();
  logIn();
});

function logIn(): void {
  LoginServer.registAll();
  // registAll opens a new connection, so the newest entry is the one that network listens to;
  // messages on an older line would be ignored.
  line = core.lines[core.lines.length - 1];
  line.open();
}

test('a new role gets the region of its country, or the one for strangers', () => {
  const regionOf = (country?: string) => {
    globalData.GlobalCountryCity = { country };
    userDataHandler.C2S_CREATE_ROLE_REQUEST({ name: 'Ada', sex: 2 });
    // The first entry has to be the request just made, so this relies on `asked` handing over only
    // what has come since its last call.
    const [{ countrycode, city }] = line.asked(C2S_CREATE_ROLE_REQUEST);
    assert.equal(city, countrycode);
    return countrycode;
  };
  // The lookup is exact: 'DE' gives 44, while 'de', a name that isn't a country code and no
  // country at all fall back to 137.
  assert.deepEqual(['CN', 'DE', 'de', '浙江', undefined].map(regionOf), [1, 44, 137, 137, 137]);
});

test('the location answer is kept for later logins, a failed one too', () => {
  const storedAfter = (data: string) => {
    line.says(S2C_LOCATION_RESPONSE, { data });
    const { country, city, region } = globalData.GlobalCountryCity;
    assert.equal(city, country);
    assert.equal(core.platform.storage.get('country1'), country);
    return `${country} ${region}`;
  };
  // The code arrives as a string here and still counts as success.
  assert.equal(storedAfter('{"code":"200","data":{"region":"DE"}}'), 'DE DE');
  // An answer that isn't JSON, or holds no object, leaves the previous location as it was.
  for (const unreadable of ['null', '<html>502']) assert.equal(storedAfter(unreadable), 'DE DE');
  // These can be read but report a failure or lack the region, so the default replaces 'DE' in
  // memory and in the storage.
  for (const bad of ['{"code":500}', '{"code":200,"data":{}}', '{"code":200}']) {
    assert.equal(storedAfter(bad), '浙江 330000', bad);
  }
});

test('the player record names the region; zero means the first one', () => {
  const records: unknown[] = [];
  // 5 is the id of S2C_USER_INFO_RESPONSE, under which receive passes on what the handler returns.
  // The record must arrive exactly once.
  registEvent(5, {}, (record) => records.push(record));
  const info = { id: 7, name: 'Ada', sex: 2, countrycode: 0, city: 0 };
  line.says(S2C_USER_INFO_RESPONSE, info);
  const { countrycode, city, reginalData } = userDataModel.model;
  assert.deepEqual([countrycode, city, reginalData?.des], [1, 1, 'CN']);
  assert.deepEqual(records, [userDataModel.model]);
  assert.match(globalData.GlobalData_PlayerInfo, /^玩家信息:\nid:7\nname:Ada\nsex:2\n/);
});

test('what comes before its player is named stays his, and the next player finds nothing of the last one', () => {
  // Earlier tests have named a player on this core; without this the arms below would come to
  // somebody who already has a role.
  globalData.GlobalData_S2C_USER_INFO_RESPONSE = { name: '' };
  friendDataModel.forget();
  const tellArms = (tid: number, ordered: number) => {
    line.says(S2C_ARMS_LIST_RESPONSE, { list: [{ tid, isequip: 1, lv: 1, count: 1 }] });
    line.says(S2C_PRODUCING_PROGRESS_INFO_RESPONSE, { tid: 1, count: ordered });
  };
  const belongingsOf = (id: number) => {
    line.says(S2C_USER_INFO_RESPONSE, { id, name: id ? 'Ada' : '' });
    const arms = Object.keys(equipDataModel.userEquipInfo);
    return [arms, arsenalsDataModel.produceInfo.count, friendDataModel.applyNums];
  };
  tellArms(11001, 5);
  line.says(S2C_FRIEND_APPLY_NOTIFY_RESPONSE);
  assert.deepEqual(belongingsOf(0), [['11001'], 5, 1], 'the first, who has no role yet');
  // The connection is the same as before, so the name only completes the player who already owns
  // these things.
  assert.deepEqual(belongingsOf(7), [['11001'], 5, 1], 'the same with his new role');
  logIn();
  assert.deepEqual(belongingsOf(8), [[], 0, 0], 'the next one, who has none');
  logIn();
  tellArms(11002, 6);
  // The arms came after the login but before the name, so they belong to player 9; 11001 and the
  // friend request are gone with the earlier player.
  assert.deepEqual(belongingsOf(9), [['11002'], 6, 0], 'and one whose arms come first');
});

test('the guides go on after the step that was finished last', () => {
  const nextAfter = (...steps: number[]) => {
    line.says(S2C_GUIDE_LIST_RESPONSE, { list: steps.map((tid) => ({ tid })) });
    return userDataModel.getNextGuideInfo()?.id;
  };
  assert.equal(nextAfter(), undefined);
  // The highest finished step counts, not the last in the list: after 1003 comes 1004, although
  // 1001 stands behind it.
  assert.equal(nextAfter(1003, 1001), 1004);
  assert.equal(nextAfter(1001, 1021), undefined);
  userDataModel.guideList.push({ id: 2001 });
  // The next id isn't simply one more: 2001 is followed by 2003.
  assert.equal(userDataModel.getNextGuideInfo()?.id, 2003);
  assert.equal(nextAfter(9999), undefined);
});

test('refusals are spoken, and a region change says how long it still takes', async () => {
  const heardFor = async (errorcode: number) => {
    // The spoken texts pile up over the whole run, so only those added after this point belong to
    // the refusal.
    const before = core.spoken.length;
    line.says(S2C_ERROR_RESPONSE, { errorcode, params: [] });
    await core.wait(10);
    return core.spoken.slice(before).join('|');
  };
  assert.equal(await heardFor(15), getStringByTag(900016));
  assert.equal(await heardFor(33), getStringByTag(900034));
  // With a regionWait of 86_400 seconds, 7260 are left, which is told as 2 hours. The extra 60
  // seconds keep the time that passes meanwhile from turning it into 1.
  const changeareatime = Math.floor(core.platform.clock.now() / 1000) - 86_400 + 2 * 3600 + 60;
  line.says(S2C_TIME_DATA_RESPONSE, { renametime: 0, changeareatime });
  assert.equal(await heardFor(33), getStringByTag(900034) + getStringByTag(1700015, { num1: 2 }));
  assert.deepEqual([await heardFor(0), await heardFor(12), await heardFor(34)], ['', '', '']);
  // 999 has no entry in ErrorCodecfg, so textOf takes the text of entry 1, while the code itself
  // is still kept.
  assert.equal(await heardFor(999), getStringByTag(900002), 'an error that this client does not know');
  assert.equal(GlobalTTSManager.errorCode, 999);
  // The list covers every test above, since they all share this core.
  assert.deepEqual(core.opened, [], 'no other screen opens');
});

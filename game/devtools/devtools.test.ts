/*
 * Runs the developers' overlay, its console, the drop-down and the cheat menu inside a played
 * game. Each test starts a game of its own, acts through presses, keys and slides or directly on a
 * component found by its node path, and then looks at what was heard, logged or asked of the host.
 * The short waits between an action and its check give the game time to act on it, so they can't
 * simply be dropped. Where the platform itself is the point, one of its methods is mocked.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { EditBox, Label } from '../../platform/platform';
import { nodeAt } from '../../play/driver/backstage';
import type { GamePlayer } from '../../play/driver/gamePlayer';
import { hasHeard, timesHeard } from '../../play/driver/transcript';
import { play } from '../../play/play';
import { globalData } from '../Manager/core/globalData';
import { txGvoice } from '../message/voice/txGvoice';
import { DropDown } from './DropDown';
import { GMBTN } from './GMBTN';
import { GmPanel } from './GmPanel';

/**
 * The build's serverSelect is what brings the buttons: the first test plays the same account
 * without it and finds the overlay empty.
 */
const asDeveloper = (screenReader = false) =>
  play({ account: 'test001', build: { serverSelect: 1 }, screenReader });

/**
 * Types straight into the box, with no press or focus before it. A wrong path types nothing and
 * raises no error here, so the failure shows only in a later check.
 */
async function type(player: GamePlayer, path: string, text: string): Promise<void> {
  nodeAt(player, path)?.component(EditBox)?.type(text);
  await player.wait(0.1);
}

test('players have the overlay, which moves their voice messages along, but none of its buttons', async () => {
  const player = await play({ account: 'test001' });
  assert.deepEqual(nodeAt(player, 'GMBTN')?.children, []);
  txGvoice.gvoice_Play('hello');
  await player.wait(0.1);
  assert.ok(player.machine.host.calls.some(({ method }) => method === 'DownloadRecordedFile'));
});

test('the console sets the switches that are filled without a gap, and then posts its event', async (t) => {
  const player = await asDeveloper();
  const setSwitch = t.mock.method(player.machine.platform.audio, 'setSwitch');
  await player.press('GM');
  // The second pair has a name but no value. The third is complete but comes after that gap, so
  // only "a" and "b" may reach setSwitch.
  const boxes = { Name1: 'a', Value1: 'b', Name2: 'c', Name3: 'e', Value3: 'f' };
  for (const [box, text] of Object.entries(boxes))
    await type(player, `GMBTN/GmPanel/doubleSwitchInput${box}`, text);
  await type(player, 'GMBTN/GmPanel/doublePostNameInputValue', 'KQ_UI_Deny');
  await player.press('播放');
  await player.hears('KQ_UI_Deny');
  assert.deepEqual(
    setSwitch.mock.calls.map((call) => call.arguments),
    [['a', 'b', 999888]],
  );
});

test("the drop-down lists a map's sounds, and plays the one that is chosen", async () => {
  const player = await asDeveloper();
  await player.press('GM');
  await player.wait(0.1);
  const box = 'GMBTN/GmPanel/DropDownBox';
  await player.pressAt(box);
  await player.wait(0.1);
  // Takes the sixth child of the list. Its node name is "item_" and the sound's event, from which
  // the test learns what it should hear and read.
  const { name } = nodeAt(player, `${box}/DropDown List/content`)?.children[5] ?? assert.fail();
  await player.pressAt(`${box}/DropDown List/content/${name}`);
  await player.wait(0.1);
  const event = name.replace('item_', '');
  await player.hears(event);
  assert.equal(nodeAt(player, `${box}/Label`)?.component(Label)?.text, event);
  // Choosing has to remove the opened list as well as set the label.
  assert.equal(nodeAt(player, `${box}/DropDown List`), null);
});

test('a drop-down whose template is wrong stays shut, and says what is wrong', async () => {
  const player = await asDeveloper();
  await player.press('GM');
  const dropDown = nodeAt(player, 'GMBTN/GmPanel/DropDownBox')?.component(DropDown) ?? assert.fail();
  const sound = { template: 'Template', labelItem: 'Label', spriteItem: '' };
  // Each case spoils one setting and names the complaint that belongs to it.
  for (const [wrong, fault] of [
    [{ template: '' }, /is not assigned/],
    [{ template: 'Label' }, /must have a child Node with a Toggle/],
    [{ labelItem: 'content' }, /The Item Label must be on the item/],
    [{ spriteItem: 'content' }, /The Item Sprite must be on the item/],
  ] as const) {
    // The sound settings go in first and the wrong one over them, so that the fault of one case
    // doesn't last into the next.
    Object.assign(dropDown, sound, wrong);
    dropDown.show();
    assert.equal(dropDown.isShow, false);
    assert.match(player.ends.logged.at(-1) ?? '', fault);
  }
});

test("the panel's buttons reach the host and the texts, and it gives the screen back when it closes", async () => {
  const player = await asDeveloper(true);
  const { calls } = player.machine.host;
  await player.press('控制台');
  for (const [button, order] of [
    ['打开麦克风', /mic/i],
    ['关闭麦克风', /mic/i],
    ['开始录音', /StartRecord/],
    ['结束录音', /StopRecord/],
  ] as const) {
    // Only calls made after this press count. The first two buttons share a pattern, so an earlier
    // call could otherwise pass for the second.
    const before = calls.length;
    await player.press(button);
    assert.match(
      calls
        .slice(before)
        .map(({ method }) => method)
        .join(),
      order,
      button,
    );
  }
  await player.press('测试音频回调');
  await player.hears('Play_KQ_Player_Footstep_Level1');
  for (const button of ['停止all声音', '恢复All声音']) await player.press(button);
  await player.hears('KQ_BGM1_Loop');
  await player.press('切换中文');
  assert.equal(globalData.GlobalData_Translate, 'china');
  await player.press('切换英文');
  await player.press('关闭当前界面');
  await player.hears('Lone Hero');
  const before = player.heard.length;
  await player.key('ArrowRight');
  await player.hears('Team raid');
  // One step to the right adds exactly two entries to what was heard. A console that still
  // listened to the keys could add more.
  assert.equal(player.heard.length - before, 2);
  await player.key('Enter');
  // Counted from before the arrow key, so the one click has to come from Enter.
  assert.equal(timesHeard(player, 'KQ_UI_Click_Right', before), 1);
});

test('the operations that have no button work for whoever binds them', async (t) => {
  const player = await asDeveloper();
  const { host, platform } = player.machine;
  await player.press('GM');
  const overlay = nodeAt(player, 'GMBTN')?.component(GMBTN) ?? assert.fail();
  // Hides the global console for the rest of this test.
  const console = nodeAt(player, 'GMBTN/GmPanel')?.component(GmPanel) ?? assert.fail();
  const given = (name: string) =>
    host.calls.filter(({ method }) => method === name).map(({ given }) => given);
  overlay.btn3();
  overlay.copyTestText();
  overlay.startPlayRecord();
  console.testSpeech();
  await player.wait(0.1);
  assert.deepEqual(given('OnBuyProduct'), [['80000', '1']]);
  assert.equal(player.ends.copied.length, 1);
  assert.equal(given('DownloadRecordedFile').length, 1);
  await player.hears('第二段测试语音', 15);

  const setVolume = t.mock.method(platform.audio, 'setVolume');
  await type(player, 'GMBTN/GmPanel/objcetValue', '999888');
  // Nobody has moved the slider, so it still stands at its share of 0.5, which makes 50. The
  // layout's own caption has a narrow colon and the expected one a wide colon, so the check proves
  // that the text was written anew.
  console.onSlider();
  assert.equal(setVolume.mock.calls[0].arguments[0], 999888);
  assert.equal(nodeAt(player, 'GMBTN/GmPanel/slider/Label')?.component(Label)?.text, '音量：50');

  const get = t.mock.method(platform, 'get');
  // The order matters: the first body fills the notice, and the second, which can't be parsed,
  // must leave it as it was.
  for (const body of ['{"title":"News"}', 'no JSON']) {
    get.mock.mockImplementation(async () => ({ status: 200, body }));
    overlay.noticeServer();
    await player.wait(0.1);
    assert.deepEqual(globalData.GlobalData_noticeObj, { title: 'News' });
  }
});

test('a cheat is sent when all its values are there, and what it gives arrives', async () => {
  const player = await asDeveloper(true);
  await player.press('控制台');
  await player.press('增加道具界面');
  await player.hears('增加机甲');
  // Two steps down from the first entry lead to the third, the one that adds props.
  for (const _step of [1, 2]) await player.slide('down');
  await player.hears('增加道具');
  await player.key('Enter');
  for (const [key, value] of [
    ['proptype', '1'],
    ['id', '3'],
    ['sum', '77'],
  ]) {
    await player.hears(key);
    await player.tap();
    await player.wait(0.3);
    // The line break stands for Enter. Without it the form would only speak the text, and the
    // sending row would later do nothing.
    await type(player, 'Canvas/NodeList/debugNodeSettingPanel/inputValue', `${value}\n`);
    await player.hears(`${key}:${value}`);
    // Goes on to the next key and, after "sum", to the row that sends, where the Enter below is
    // pressed.
    await player.key('ArrowDown');
  }
  await player.key('Enter');
  await player.hears('Received Gold:77');
  assert.ok(hasHeard(player, /增加成功/));
});

test('the test of push-to-talk records from its first second to the release, or for half a minute', async () => {
  const player = await asDeveloper();
  const { pushToTalk } = nodeAt(player, 'GMBTN')?.component(GMBTN) ?? assert.fail();
  // Counts starts and stops together, and over the whole test, so the numbers below go on from
  // case to case.
  const steps = () =>
    player.machine.host.calls.filter(({ method }) => /^gvoice_St.*Record$/.test(method)).length;
  // Half a second never starts a recording. Two seconds start one, and the release stops it, which
  // makes 2. In 31 seconds it starts and also stops by itself, so the count is 4 before the
  // release, which adds nothing.
  for (const [seconds, whileHeld, afterwards] of [
    [0.5, 0, 0],
    [2, 1, 2],
    [31, 4, 4],
  ]) {
    pushToTalk.onButtonPress();
    await player.wait(seconds);
    assert.equal(steps(), whileHeld);
    pushToTalk.onButtonRelease();
    await player.wait(1);
    assert.equal(steps(), afterwards);
  }
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { EditBox, Label } from '../../platform/platform';
import type { GamePlayer } from '../../play/driver/gamePlayer';
import { play } from '../../play/play';
import { txGvoice } from '../message/txGvoice';
import { GMBTN } from './GMBTN';

const asDeveloper = (screenReader = false) =>
  play({ account: 'test001', build: { serverSelect: 1 }, screenReader });
const nodeAt = ({ machine }: GamePlayer, path: string) => machine.platform.scenes.root?.find(path);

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
  const tap = async (path: string) => {
    const at = nodeAt(player, path)?.toWorld({ x: 0, y: 0 }) ?? assert.fail(path);
    for (const kind of ['start', 'end'] as const) player.machine.touch(kind, 1, at);
    await player.wait(0.1);
  };
  const box = 'GMBTN/GmPanel/DropDownBox';
  await tap(box);
  const { name } = nodeAt(player, `${box}/DropDown List/content`)?.children[5] ?? assert.fail();
  await tap(`${box}/DropDown List/content/${name}`);
  const event = name.replace('item_', '');
  await player.hears(event);
  assert.equal(nodeAt(player, `${box}/Label`)?.component(Label)?.text, event);
  assert.equal(nodeAt(player, `${box}/DropDown List`), null);
});

test('a cheat is sent when all its values are there, and what it gives arrives', async () => {
  const player = await asDeveloper(true);
  await player.press('控制台');
  await player.press('增加道具界面');
  await player.hears('增加机甲');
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
    await type(player, 'Canvas/NodeList/debugNodeSettingPanel/inputValue', `${value}\n`);
    await player.hears(`${key}:${value}`);
    await player.key('ArrowDown');
  }
  await player.key('Enter');
  await player.hears('Received Gold:77');
  assert.ok(player.heard.some(({ speech }) => speech === '增加成功'));
});

test('the test of push-to-talk records from its first second to the release, or for half a minute', async () => {
  const player = await asDeveloper();
  const { pushToTalk } = nodeAt(player, 'GMBTN')?.component(GMBTN) ?? assert.fail();
  const steps = () =>
    player.machine.host.calls.filter(({ method }) => /^gvoice_St.*Record$/.test(method)).length;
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

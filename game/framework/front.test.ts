/*
 * Plays whole panels as a player meets them, with keys, slides, taps and touches going in and
 * speech coming out. Most tests open a small shelf of rows through `onShelf`, then disturb it with
 * a pop-up, a change of scene, new rows or an answer from the server. They check what is heard,
 * and what is not: for silence a test first lets time pass, since a speech that came too late
 * would otherwise go unnoticed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { hasHeard, lastSpoken } from '../../play/driver/transcript';
import { onPanel } from '../../play/onPanel';
import { play } from '../../play/play';
import { globalData } from '../Manager/core/globalData';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';
import { UIManager } from '../Manager/core/UIManager';
import { request } from '../net/messages';
import { S2C_NUMBER_CHANGE_RESPONSE } from '../proto/MessageItem_pb';
import { C2S_INVITATION_TASK_LIST_REQUEST, S2C_INVITATION_TASK_LIST_RESPONSE } from '../proto/MessageTask_pb';
import { PopUp } from './dialogs/popUp';
import { list, menu } from './layout/families';
import { touch } from './touch';

class Question extends PopUp {
  /**
   * No focus is named, so `show` takes the first item: the question is read out, and 'Confirm' is
   * one step to the right.
   */
  argsPanelData() {
    this.show({ question: 'Leave the game?', yes: 'Confirm' });
  }
}

/** A shelf whose rows come and go, and that notes what happens to it. */
async function onShelf(rows: string[], hasReturn = true) {
  const happened: string[] = [];
  // Filled in by `argsPanelData`, so it can be used only once the panel has opened.
  let opened!: Shelf;
  // Declared inside the function so that it closes over this call's rows and notes; two shelves in
  // one test don't mix theirs.
  class Shelf extends touch<string> {
    argsPanelData() {
      opened = this;
      this.openReturnMenu = hasReturn;
      this.showRows(rows, (row) => row);
    }
    onRow = () => this.askServer(() => request(C2S_INVITATION_TASK_LIST_REQUEST));
    close = () => happened.push('closed');
    override onPressHoldEnd = () => happened.push('let go');
  }
  // The prefab of the panel 'test/Shelf' is entered as 'ui/test/Shelf'. The question comes along
  // with the shelf, so that a test can open it on top.
  const content = {
    components: { Shelf, Question },
    prefabs: {
      'ui/test/Shelf': () => list(),
      'ui/test/Question': () => menu([{ name: 'question' }, { name: 'yes' }]),
    },
  };
  const player = await onPanel('test/Shelf', { content });
  return { player, shelf: opened, happened };
}

const panels = UIManager.getInstance();
/**
 * Doesn't wait for the pop-up to appear, which lets a test act while it is still opening.
 */
const askToLeave = () => panels.openPanel('test/Question');

test('a panel that opens beneath a pop-up gets neither keys nor voice until that has gone', async () => {
  const { player, shelf } = await onShelf(['Jam', 'Tea']);
  askToLeave();
  await player.hears('Leave the game?');
  panels.closeOpenPanel('Shelf', 'test/Shelf');
  await player.wait(2);
  // Spoken from beneath the pop-up, so it must not become the last thing heard.
  shelf.say('The jam is sold out');
  await player.wait(2);
  assert.equal(lastSpoken(player), 'Leave the game?');
  await player.key('ArrowRight');
  await player.hears('Confirm');
  await player.key('ArrowUp');
  await player.hears('Jam');
  await player.key('ArrowRight');
  await player.hears('Tea');
});

test('no panel lands in a scene that is being left', async () => {
  const { player } = await onShelf(['Jam']);
  SceneManager.getInstance().goLoadScene('GameStartScene', 'test/Shelf');
  // Asked for while the scene is still changing, so this one must never be heard. The same call
  // after the wait must work, which shows that only the change of scene held it back.
  askToLeave();
  await player.wait(2);
  assert.ok(!hasHeard(player, 'Leave the game?'));
  askToLeave();
  await player.hears('Leave the game?');
  await player.slide('right');
  await player.hears('Confirm');
});

test('an empty list can be walked once it has filled', async () => {
  // The two rounds take the two ways through `refreshRows`. With a return item the list isn't
  // without items, and the rows are changed in place; without one there is nothing to focus, and
  // `showRows` starts afresh with the same `fill`.
  for (const hasReturn of [true, false]) {
    const { player, shelf } = await onShelf([], hasReturn);
    shelf.refreshRows(['Jam', 'Tea']);
    await player.hears('Jam');
    await player.slide('right');
    await player.hears('Tea');
  }
});

test('a list that loses its last page while the focus is elsewhere shows the page before', async () => {
  const rows = ['Jam', 'Tea', 'Oil', 'Rye', 'Ale', 'Fig'];
  const { player, shelf } = await onShelf(rows);
  await player.focus('Back');
  // On the return item no row has the focus, so `changeRows` moves none. It still has to bring the
  // page back to one that has rows, or a touch would find empty slots.
  shelf.refreshRows(rows.slice(0, 5));
  await player.explore('Oil');
});

test('a panel that is opened again is not closed first, but a hold on it ends', async () => {
  const { player, happened } = await onShelf(['Jam']);
  player.machine.touch('start', 1, { x: 0, y: 0 });
  await player.wait(1);
  panels.openPanel('test/Shelf');
  // Checked without a wait: the hold has to end during `openPanel` itself. The finger is still
  // down, so no lifting can have caused the note.
  assert.deepEqual(happened, ['let go']);
});

test('a wait ends with the answer to its request, and with no other message', async () => {
  const { player } = await onShelf(['Jam']);
  await player.doubleTap();
  // An unrelated message, which must leave the wait as it is: the next double tap sends no second
  // request.
  player.server.says(S2C_NUMBER_CHANGE_RESPONSE, { type: 2 });
  await player.hears('Waiting for the server');
  await player.doubleTap();
  assert.equal(player.server.asked(C2S_INVITATION_TASK_LIST_REQUEST).length, 1);
  player.server.says(S2C_INVITATION_TASK_LIST_RESPONSE);
  await player.wait(1);
  const before = player.heard.length;
  // Long enough for another waiting notice to come if the wait had not ended.
  await player.wait(20);
  assert.deepEqual(player.heard.slice(before), []);
});

test('one item waits, and the others go on working', async () => {
  const { player } = await onShelf(['Jam', 'Tea']);
  await player.choose('Jam', 'Tea', 'Jam', 'Tea');
  // Four choices make two requests, since the second choice of each row falls into that row's own
  // wait.
  assert.equal(player.server.asked(C2S_INVITATION_TASK_LIST_REQUEST).length, 2);
  await player.hears('Waiting for the server');
  player.server.says(S2C_INVITATION_TASK_LIST_RESPONSE);
  await player.hears('Waiting for the server', 6);
  // The focus is on 'Tea', chosen last. The one answer went to the request of 'Jam', so 'Tea'
  // still waits and sends nothing.
  await player.doubleTap();
  assert.equal(player.server.asked(C2S_INVITATION_TASK_LIST_REQUEST).length, 0, 'that answered the first');
});

test('a note before a panel is heard also where each speech cuts the one before', async () => {
  const player = await play({ account: 'test001', start: 'page' });
  globalData.GlobalData_TouchExplor = true;
  GlobalTTSManager.TTSShowTipsSpeak('Screen dark');
  panels.openPanel('main/GameMainPanel');
  // One pattern for both, so the note must come first and the panel's text must not replace it.
  await player.hears(/Screen dark.*Lone Hero/);
});

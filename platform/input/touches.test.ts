/*
 * Runs a headless game with a single scene and checks whom a touch reaches, how it bubbles, and
 * what buttons, toggles and text fields report. Each test builds its own Canvas through one
 * helper, sends touches to it and compares the notes that its listeners left in an array. The
 * notes are often read with splice(0), which also empties the array, so that the next check sees
 * only what came later. Within a test the order of steps matters, because changed nodes and passed
 * time carry over.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NodeData } from '../assets/content';
import { startTestGame, type TestGame } from '../headless/testGame';
import type { Node, Touch } from '../types';
import { Button, EditBox, Toggle } from '../widgets';

const full = { width: 1450, height: 700 };
/**
 * Reaches from x 60 to 140, so a tap at the default x of 100 meets its middle.
 */
const button: NodeData = { name: 'button', x: 100, width: 80, height: 60, button: true };

async function screen(
  ...children: NodeData[]
): Promise<{ game: TestGame; canvas: Node; tap: (x?: number) => void }> {
  const game = await startTestGame({
    scenes: { main: { name: 'main', children: [{ name: 'Canvas', ...full, children }] } },
  });
  const tap = (x = 100) => {
    game.touch('start', 1, { x, y: 0 });
    game.touch('end', 1, { x, y: 0 });
  };
  return { game, canvas: game.root.find('Canvas') as Node, tap };
}

/** Notes on whom a touch came down. */
function listen(nodes: Node[], heard: string[], stops = true): void {
  for (const node of nodes) {
    node.touch.on('start', node, (touch: Touch) => {
      heard.push(node.name);
      // With stops false the touch bubbles on, so the ancestors that listen are noted too,
      // innermost first.
      if (stops) touch.stop();
    });
  }
}

test('a touch goes to the front-most node that listens, then up, never to what lies behind', async () => {
  const inside: NodeData = { name: 'inside', width: 50, height: 50 };
  const { canvas, tap } = await screen(
    { name: 'behind', ...full },
    { name: 'front', ...full, children: [inside, { name: 'above', ...full, active: false }] },
    { name: 'shade', ...full },
  );
  const heard: string[] = [];
  const [behind, front] = canvas.children;
  listen([behind, canvas], heard);
  listen([...front.children, front], heard, false);
  // The changes add up from case to case: in the fourth, "behind" still has draw order 1 and
  // covers "front", yet "inside" is found first because lifted nodes are searched before the rest
  // of the canvas. "shade" is in front at the start but has no listener, so touches pass through
  // it.
  const cases: [string, number, () => void, string[]][] = [
    ['it bubbles until it is stopped', 0, () => {}, ['inside', 'front', 'Canvas']],
    ['beside the inner node', 200, () => {}, ['front', 'Canvas']],
    ['a higher draw order lies above', 0, () => (behind.drawOrder = 1), ['behind']],
    [
      '9,999 lies above the whole canvas',
      0,
      () => (front.children[0].drawOrder = 9999),
      ['inside', 'front', 'Canvas'],
    ],
    ['hidden nodes feel nothing', 0, () => (front.active = false), ['behind']],
  ];
  for (const [what, x, change, expected] of cases) {
    change();
    tap(x);
    assert.deepEqual(heard.splice(0), expected, what);
  }
});

test('a touch stays with its node, knows its way, and ends when the node is hidden', async () => {
  const { game, canvas } = await screen({ name: 'talk', width: 100, height: 100 });
  const [talk] = canvas.children;
  const heard: unknown[] = [];
  let kept: Touch | undefined;
  for (const kind of ['start', 'move', 'end', 'cancel']) {
    talk.touch.on(kind, talk, (touch: Touch) => {
      kept = touch;
      heard.push([kind, touch.id, touch.at.x, touch.moved.x, touch.startedAt.x]);
    });
  }
  game.touch('start', 7, { x: 10, y: 0 });
  game.touch('start', 8, { x: 0, y: 0 });
  // Far outside the box, which ends at x 50, but the finger still belongs to the node: moved is
  // 400 - 10 = 390.
  game.touch('move', 7, { x: 400, y: 0 });
  game.touch('end', 7, { x: 401, y: 0 });
  // The record kept from an earlier event is the one that later events update.
  assert.equal(kept?.at.x, 401);
  // Only finger 8 is still down, so it alone gets a cancel.
  game.hide();
  assert.deepEqual(heard.splice(0), [
    ['start', 7, 10, 0, 10],
    ['start', 8, 0, 0, 0],
    ['move', 7, 400, 390, 10],
    ['end', 7, 401, 1, 10],
    ['cancel', 8, 0, 0, 0],
  ]);
  game.touch('start', 7, { x: 0, y: 0 });
  talk.active = false;
  // This move makes the finger forget its node, since whether the node is shown is looked up only
  // when an event arrives. The end therefore goes unheard, and only the start is counted.
  game.touch('move', 7, { x: 5, y: 0 });
  talk.active = true;
  game.touch('end', 7, { x: 5, y: 0 });
  assert.equal(heard.length, 1);
});

test('a button is clicked when the finger is lifted on it, and only while it may be', async () => {
  const { game, canvas, tap } = await screen({ name: 'panel', ...full }, button);
  const heard: string[] = [];
  const widget = canvas.find('button')?.component(Button) as Button;
  widget.name = 'friend';
  listen([canvas.children[0], canvas], heard);
  const first = {};
  widget.clicks.on('click', first, (clicked: Button) => heard.push(`first ${clicked.name}`));
  widget.clicks.on('click', {}, () => heard.push('second'));
  tap();
  assert.deepEqual(heard.splice(0), ['first friend', 'second'], 'and nobody else feels it');
  widget.clicks.off('click', first);
  game.touch('start', 1, { x: 100, y: 0 });
  assert.ok(widget.isPressed);
  game.touch('end', 1, { x: 300, y: 0 });
  assert.deepEqual(heard.splice(0), [], 'lifted elsewhere');
  // A button that takes no fingers doesn't listen either, so the tap falls through to the panel
  // behind it, which stops it before the Canvas.
  for (const key of ['interactable', 'enabled'] as const) {
    widget[key] = false;
    tap();
    widget[key] = true;
    assert.deepEqual(heard.splice(0), ['panel'], `not ${key}`);
  }
  tap();
  assert.deepEqual(heard, ['second']);
});

test('a press that a late frame has held up is still the second of a double click', async () => {
  const { game, canvas, tap } = await screen(button);
  const pressed = canvas.children[0].component(Button);
  // The second press comes 500 ms after the tap. Taken as it is, that is past the 300 ms limit;
  // with 400 ms of waiting subtracted the gap is 100 ms, and it counts.
  for (const [waited, isSecond] of [
    [0, false],
    [400, true],
  ] as const) {
    tap();
    await game.pass(0.5);
    for (const kind of ['start', 'end'] as const) game.touch(kind, 1, { x: 100, y: 0 }, 'mouse', waited);
    assert.equal(pressed?.isPressedAgain, isSecond);
    // Keeps the rounds apart, so that the next tap is not itself the second of a pair.
    await game.pass(1);
  }
});

test('only the player makes a toggle and a text field tell', async () => {
  const fields: NodeData[] = [
    { ...button, name: 'toggle', button: false, toggle: { checked: true } },
    { ...button, name: 'field', x: -100, button: false, editBox: {} },
  ];
  const { canvas, tap } = await screen(...fields);
  const heard: string[] = [];
  const toggle = canvas.find('toggle')?.component(Toggle) as Toggle;
  toggle.touches.on('toggle', {}, ({ checked }: Toggle) => heard.push(String(checked)));
  // Set by code, this leaves no note; the two taps then turn it to true and back to false.
  toggle.checked = false;
  tap();
  tap();
  assert.deepEqual(heard.splice(0), ['true', 'false']);

  const box = canvas.find('field')?.component(EditBox) as EditBox;
  for (const news of ['editing-did-began', 'text-changed', 'editing-did-ended']) {
    box.edits.on(news, {}, ({ text }: EditBox) => heard.push(`${news} ${text}`));
  }
  box.text = 'by the game';
  tap(-100);
  box.type('by the player\n');
  box.leave();
  assert.deepEqual(heard, [
    'editing-did-began by the game',
    'text-changed by the player\n',
    'editing-did-ended by the player\n',
  ]);
});

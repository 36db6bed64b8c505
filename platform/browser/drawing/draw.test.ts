/*
 * Runs the drawing in a real browser and measures what the page then shows. The code above each
 * check is a string: one module is opened once, hangs its helpers on globalThis, and the tests
 * send it short scripts that build nodes, call `frame` and return plain data to compare here.
 * `frame` hands the stage's changed nodes to `draw`, so a change shows only after it. Positions
 * are figured for a window of 1450 by 700, the same as the design size, where one unit is one
 * pixel.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { openBrowser, openCode } from '../../../tools/browser';

/** A scene whose nodes the tests change; `frame` draws, and counts what that has written to the page. */
const code = `
import './platform/browser/drawing/theme.css';
import './platform/browser/drawing/scene.css';
import { createDrawing } from './platform/browser/drawing/draw';
import { createRuler } from './platform/browser/drawing/ruler';
import { SceneNode } from './platform/nodes/node';
import { Stage, stage, useStage } from './platform/nodes/stage';
import { Camera, EditBox, Label, Sprite } from './platform/widgets';
import { usePlatform } from './platform/current';

const view = document.body.appendChild(document.createElement('div'));
view.className = 'view';
view.lang = 'ar';
await document.fonts.load('600 40px ' + getComputedStyle(view).fontFamily);
const textWidth = createRuler(view);
usePlatform({ view: { textWidth } });
useStage(new Stage({ now: () => 0 }));
const draw = createDrawing(view, async (frame) => '<svg viewBox="0 0 1 1"><title>' + frame + '</title></svg>');
const watch = new MutationObserver(() => {});
watch.observe(view, { subtree: true, childList: true, attributes: true, characterData: true });

const node = (name, parent, fields) => {
  const made = new SceneNode(name);
  Object.assign(made.addComponent(Label), { wraps: true, text: name });
  parent.add(Object.assign(made, { width: 100, height: 100 }, fields));
  return made;
};
const root = new SceneNode('root');
root.becomeRoot();
root.appear();
const canvas = node('canvas', root);
const frame = () => {
  draw(stage.takeChanged(), { width: 1450, height: 700 });
  return watch.takeRecords().length;
};
const boxOf = (name) => [...view.querySelectorAll('div')].find((box) => box.firstChild?.data === name);
const placeOf = (name) => {
  const { x, y, width, height } = boxOf(name).getBoundingClientRect();
  return [x, y, width, height].map(Math.round);
};
/** The names that can be seen at a point, the front-most first. */
const seenAt = (x, y) => {
  for (const box of view.querySelectorAll('div')) box.style.pointerEvents = 'auto';
  return document.elementsFromPoint(x, y).map((box) => box.firstChild?.data).filter(Boolean);
};
Object.assign(globalThis, { node, root, canvas, frame, boxOf, placeOf, seenAt, Camera, EditBox, Label, Sprite });
`;

/**
 * All tests share this page, and most of their nodes stay on it. `boxOf` takes the first box with
 * a given text, so a name used twice would find the older node.
 */
let browser: Browser;
let page: Page;
before(async () => {
  browser = await openBrowser();
  page = await openCode(browser, code);
});
after(() => browser.close());

test('nodes stand where the tree puts them, counted from the middle and upwards', async () => {
  const places = await page.evaluate(`(() => {
    const panel = node('panel', canvas, { x: 100, y: 50, scaleX: 2, scaleY: 2 });
    node('item', panel, { x: 10, y: 20 });
    frame();
    return [placeOf('panel'), placeOf('item')];
  })()`);
  // The middle is at 725, 350. The panel's centre lies at 825, 300, and its doubled size of 200
  // puts its corner at 725, 200. The item's offset is doubled too, to 20 and 40: centre 845, 260,
  // corner 745, 160.
  assert.deepEqual(places, [
    [725, 200, 200, 200],
    [745, 160, 200, 200],
  ]);
  await page.setViewportSize({ width: 725, height: 700 });
  // No frame is drawn here: the view's ResizeObserver alone rescales the scene, some time after
  // the resize, so the test has to wait for it.
  await page.waitForFunction(`placeOf('panel')[2] === 100`);
  assert.deepEqual(await page.evaluate(`placeOf('panel')`), [363, 275, 100, 100]);
  // The later tests count on the full size.
  await page.setViewportSize({ width: 1450, height: 700 });
  await page.waitForFunction(`placeOf('panel')[2] === 200`);
});

test('the front-most node is seen: by draw order, by place, and above the whole canvas when it is lifted', async () => {
  const seen = await page.evaluate(`(() => {
    const steps = [];
    const look = () => (frame(), steps.push(seenAt(225, 350).slice(0, 4).join(' ')));
    const menu = node('menu', canvas, { x: -500, drawOrder: 999 });
    const list = node('list', canvas, { x: -500 });
    const [a, b] = ['a', 'b'].map((name) => node(name, list));
    look();
    a.toFront();
    look();
    b.drawOrder = 9999;
    look();
    list.active = false;
    look();
    list.active = true;
    b.destroyNow();
    look();
    return steps;
  })()`);
  // The menu leads by its draw order although the list is younger. Lifted, b passes even the menu,
  // which is outside its own parent. Hiding the list must hide b as well, though b's box then lies
  // directly in that of the canvas.
  assert.deepEqual(seen, ['menu b a list', 'menu a b list', 'b menu a list', 'menu', 'menu a list']);
});

test('a camera shows what it films from its own place and enlarged, turned nodes too', async () => {
  const places = await page.evaluate(`(() => {
    const field = node('field', canvas, { x: 30, y: 10 });
    node('plank', field, { x: 100, height: 20, angle: 90 });
    const eye = node('eye', canvas);
    Object.assign(eye.addComponent(Camera), { films: ['field'], zoom: 2 });
    const seen = [0, 130].map((x) => ((eye.x = x), frame(), placeOf('plank')));
    field.destroyNow();
    eye.destroyNow();
    return seen;
  })()`);
  // Turned upright, the plank is 20 by 100, and 40 by 200 when enlarged. Its centre is 130, 10
  // from the middle, so 260, 20 on the page: 985, 330, with the corner at 965, 230. With the eye
  // at 130 the distance across is 0, which leaves 725 - 20 = 705.
  assert.deepEqual(places, [
    [965, 230, 40, 200],
    [705, 230, 40, 200],
  ]);
});

test('a frame writes what has changed and nothing else', async () => {
  const writes = await page.evaluate(`(() => {
    const nodes = Array.from({ length: 20 }, (_, place) => node('text' + place, canvas, { y: place }));
    frame();
    const still = frame();
    nodes[3].component(Label).text = 'new';
    const text = frame();
    nodes[4].x = 5;
    const moved = frame();
    nodes[5].x = 5;
    nodes[5].x = 0;
    return { still, text, moved, back: frame() };
  })()`);
  // Each figure counts mutation records. A node that is moved and put back before the frame must
  // cost no write at all.
  assert.deepEqual(writes, { still: 0, text: 1, moved: 1, back: 0 });
});

test('a text goes on changing in a browser that translates the page', async () => {
  // Plays the translator by swapping the text node, but only where the box allows translation. The
  // scene forbids it, so the swap is left out; without that ban the new text would go to a node no
  // longer on the page.
  const text = await page.evaluate(`(() => {
    const rounds = node('52 rounds', canvas);
    frame();
    const box = boxOf('52 rounds');
    if (box.translate) box.replaceChildren('52 Schuss');
    rounds.component(Label).text = '51 rounds';
    frame();
    return box.textContent;
  })()`);
  assert.equal(text, '51 rounds');
});

test('a field keeps the keyboard, whatever comes beside or above it', async () => {
  // The changes pile up: a lifted node, an ordinary sibling, then a new size for the root. Moving
  // the field's box in the page, even to the same place, would take the focus away.
  const isTyping = await page.evaluate(`(() => {
    const box = node('typed', canvas).addComponent(EditBox);
    frame();
    box.focus();
    const changes = [
      () => node('pop-up', canvas, { drawOrder: 9999 }),
      () => node('note', canvas),
      () => (root.width += 1),
    ];
    return changes.map((change) => (change(), frame(), document.activeElement.tagName === 'TEXTAREA'));
  })()`);
  assert.deepEqual(isTyping, [true, true, true]);
});

test('a text that is too long for its place shrinks until it fits, but no more than it must', async () => {
  // A range measures the text itself, as the box keeps its size whatever it holds. The tighter
  // direction counts: a text 135 wide in 150 and 30 high in 60 gives 0.9.
  const shares = await page.evaluate<number[]>(`(() => {
    const places = [
      ['Geschwindigkeitsbegrenzung', 150, 60],
      ['Antigua & Barbuda', 250, 50],
      ['two short lines in a place for one', 400, 60],
      ['many words that go on and on '.repeat(8).trim(), 300, 100],
      ['more and more '.repeat(40).trim(), 700, 210],
    ].map(([name, width, height]) => node(name, canvas, { width, height }));
    frame();
    return places.map(({ name, width, height }) => {
      const range = document.createRange();
      range.selectNodeContents(boxOf(name));
      const text = range.getBoundingClientRect();
      return Math.max(text.width / width, text.height / height);
    });
  })()`);
  // Above 1 the text sticks out, with a thousandth allowed for rounding; at 0.8 or less it has
  // shrunk too far.
  for (const [place, share] of shares.entries())
    assert.ok(share > 0.8 && share <= 1.001, `text ${place}: ${share}`);
});

test('an Arabic text runs from right to left, also where it holds Latin names and numbers', async () => {
  // Latin words keep their own direction inside Arabic, so Tom comes before Big when counted from
  // the right. The last text has no Arabic letter and stays left to right, which puts its number
  // rightmost.
  for (const [text, fromTheRight] of [
    ['Mira,متصل,20001', ['Mira', 'متصل', '20001']],
    ['مخطط APX96: 12', ['مخطط', 'APX96', '12']],
    ['مخطط Z3 50 وحدة', ['Z3', '50', 'وحدة']],
    ['إلى Mira, Big Tom', ['Mira', 'Tom', 'Big']],
    ['Freya, 20012', ['20012', 'Freya']],
  ] as const) {
    // The box is found by being new, since `boxOf` would need the drawn text to equal the name
    // exactly. Sorting by left edge, greatest first, leaves the list as it is only if the order is
    // right. The text stands in single quotes in the script, so it can't hold one itself.
    const seen = await page.evaluate(`(() => {
      node('${text}', canvas, { width: 900 });
      const before = new Set(document.querySelectorAll('div'));
      frame();
      const { firstChild } = [...document.querySelectorAll('div')].findLast((box) => !before.has(box));
      const leftOf = (word) => {
        const range = document.createRange();
        range.setStart(firstChild, firstChild.data.indexOf(word));
        range.setEnd(firstChild, range.startOffset + word.length);
        return range.getBoundingClientRect().left;
      };
      return ${JSON.stringify(fromTheRight)}.sort((one, other) => leftOf(other) - leftOf(one));
    })()`);
    assert.deepEqual(seen, fromTheRight);
  }
});

test('a system in high contrast shows the same picture, walls and all', async () => {
  await page.evaluate(`node('wall', canvas).addComponent(Sprite).surface = 'wall', frame()`);
  const usual = await page.screenshot();
  await page.emulateMedia({ forcedColors: 'active' });
  // Compares the pictures byte for byte, so nothing else may change between them. The page stays
  // in forced colours afterwards, which a test added below would inherit.
  assert.ok(usual.equals(await page.screenshot()));
});

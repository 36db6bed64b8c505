/*
 * Plays small made-up panels the way a player would and checks what is heard, which panel is open
 * and what is framed. The panels extend touch and are registered in one content object, from which
 * the helper at opens one for each test. The test then slides, taps, presses keys or clicks, and
 * waits for the sounds and words that must follow. Some tests also call the panel manager or send
 * an event themselves, to stand for things that happen without the player. The order of the
 * awaited sounds matters, since many steps rely on where the focus was left.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Sprite } from '../../platform/platform';
import { edgesOf, panelInFront } from '../../play/driver/onScreen';
import { hasHeard, timesHeard } from '../../play/driver/transcript';
import { onPanel } from '../../play/onPanel';
import { Dice } from '../../play/wandering/dice';
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { JumpManager } from '../Manager/core/JumpManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { UIManager } from '../Manager/core/UIManager';
import { list, menu } from './layout/families';
import { ownMenus } from './layout/menus';
import { touch } from './touch';

/**
 * Merged into the event types only, so that hear and sendEvent accept these two names; nothing of
 * it exists at run time.
 */
declare module '../Manager/core/event' {
  interface EventData {
    rain: unknown;
    delivery: unknown;
  }
}

/**
 * The order counts in the tests. With five rows to a page, Elder ends the first page and Fig
 * begins the second, while Kiwi and Lime stand on a third that isn't full.
 */
const fruits = [
  'Apple',
  'Banana',
  'Cherry',
  'Date',
  'Elder',
  'Fig',
  'Grape',
  'Hazel',
  'Iris',
  'Jasmine',
  'Kiwi',
  'Lime',
];

/**
 * A row is itself the text that is shown, and onRow gets the same string back for the row in
 * focus.
 */
class FruitPanel extends touch<string> {
  argsPanelData() {
    this.showRows(fruits, (fruit) => fruit);
  }
  onRow(fruit: string) {
    GlobalTTSManager.TTSSpeak(`You eat the ${fruit}`);
  }
  /**
   * As a string it is opened in place of this panel, by slide up as well as by Escape.
   */
  back = 'test/MarketPanel';
}

class MarketPanel extends touch {
  argsPanelData() {
    // The method is passed unbound; hear registers it together with the panel. It has to be called
    // at each opening, because closing ends it.
    this.hear('rain', this.rain);
    this.show({ fruit: 'Fruit stand', bell: 'Bell' });
  }
  /**
   * Arrow functions keep the panel as this; the base class calls them as members of this object.
   * The fruit stand takes the market's place, while the bell opens over it.
   */
  actions = {
    fruit: () => this.go('test/FruitPanel'),
    bell: () => UIManager.getInstance().openPanel('test/BellPanel', 'Ding'),
  };
  rain() {
    GlobalTTSManager.TTSSpeak('It rains');
  }
}

/** A pop-up. */
class BellPanel extends touch {
  /**
   * The return menu is switched on again before each opening, so it must be switched off here
   * every time.
   */
  argsPanelData(sound: string) {
    this.openReturnMenu = false;
    this.show({ sound, stop: 'Stop it' });
  }
  /**
   * The item sound has no action, so choosing it only reads it again.
   */
  actions = { stop: () => this.dismiss() };
  back() {
    this.dismiss();
  }
}

/** Stands in a scene that shares nothing. */
class CampPanel extends touch<string> {
  /**
   * The data decides which kind of panel it is: rows that can be paged, or two items known by
   * name.
   */
  argsPanelData(isOpen: boolean) {
    if (isOpen) this.showRows(fruits, (fruit) => fruit);
    else this.show({ item1: 'Fire', item2: 'Tent' });
  }
  /**
   * A method, because a plain path could not pass on the word Home.
   */
  back() {
    this.go('test/BellPanel', 'Home');
  }
}

/** Goods come and go while people look at them. */
class StallPanel extends touch {
  private seconds = 0;
  argsPanelData() {
    // The delivery gives eggs its first text and changes that of fish, through refresh, which must
    // neither speak nor move the focus.
    this.hear('delivery', () => this.refresh({ fish: 'Fresh fish', eggs: 'Eggs' }));
    this.everySecond(() => {
      this.seconds += 1;
      if (this.seconds % 5 === 0) this.say(`Open for ${this.seconds} seconds`);
    });
    // Eggs start without a text, and the focus starts on bread, the last item, so that the
    // delivery changes what lies before it.
    this.show({ fish: 'Fish', eggs: null, bread: 'Bread' }, 'bread');
  }
  actions = {
    bread: () => {
      // The note comes before the change of panel, so that its words precede those of the market.
      this.tell('The bread is yours');
      this.go('test/MarketPanel');
    },
  };
  back = 'test/MarketPanel';
}

/**
 * Prefabs are found under the panel's path with ui/ before it: test/BellPanel needs
 * ui/test/BellPanel. The components go by their class names.
 */
const content = {
  components: { FruitPanel, MarketPanel, BellPanel, CampPanel, StallPanel },
  prefabs: {
    'ui/test/FruitPanel': () => list(),
    'ui/test/MarketPanel': () => menu([{ name: 'fruit' }, { name: 'bell', icon: 'speaker' }]),
    'ui/test/BellPanel': () => menu([{ name: 'sound' }, { name: 'stop' }]),
    'ui/test/CampPanel': () => list({}, { outside: ownMenus() }),
    'ui/test/StallPanel': () => menu([{ name: 'fish' }, { name: 'eggs' }, { name: 'bread' }]),
  },
};
const at = (panel: string, options = {}) => onPanel(`test/${panel}`, { content, ...options });

// Apple is read at the opening, so eleven slides reach Lime. The next one is denied and reads
// Back, from where the way back begins with Lime again.
test('twelve rows in five places are walked to their end and back', async () => {
  const player = await at('FruitPanel');
  await player.hears('Apple');
  for (const fruit of fruits.slice(1)) {
    await player.slide('right');
    await player.hears('KQ_UI_Select_Right');
    await player.hears(fruit);
  }
  await player.slide('right');
  await player.hears('KQ_UI_Deny');
  await player.hears('Back');
  for (const fruit of [...fruits].reverse()) {
    await player.slide('left');
    await player.hears(fruit);
  }
  await player.slide('left');
  await player.hears('KQ_UI_Deny');
});

// Nothing is awaited between the two calls, so the house is still loading when the empty path
// takes it away. The second of waiting lets a late picture show itself. A missing sprite would
// give undefined and fail too.
test('a picture that was taken away while it loaded stays away', async () => {
  const player = await at('MarketPanel');
  const market = panelInFront(player.machine.platform) ?? assert.fail();
  market.paint('bell/icon', 'image/icons#house');
  market.paint('bell/icon', '');
  await player.wait(1);
  assert.equal(market.find('bell/icon')?.component(Sprite)?.frame, null);
});

// From Back the focus returns to Elder, the last row of the page. The next step must turn the page
// to Fig, and the double tap must act on that very row.
test('a found return item does not shift the rows', async () => {
  const player = await at('FruitPanel');
  await player.explore('Back');
  await player.slide('left');
  await player.hears('Elder');
  await player.slide('right');
  await player.hears('Fig');
  await player.doubleTap();
  await player.hears('You eat the Fig');
});

test('a finger finds the top bar, and a double tap jumps', async () => {
  const player = await at('FruitPanel');
  await player.goTo('Guide book');
  await player.hears('KQ_UI_Click_Left');
  await player.hears('KQ_UI_Menu_Open');
  await player.hears('How to play');
  assert.equal(UIManager.getInstance().getPanel('FruitPanel'), false);
});

// Each try is two taps with a pause of 0.2 to 0.28 seconds, then a second of rest that parts it
// from the next try. The taps may start up to 120 apart on each axis, and a finger drifts by up to
// 25. Exactly 40 means that no pair was missed, counted twice or taken for a slide.
test('a slow hand that shakes chooses what it has heard, wherever it taps', async () => {
  const player = await at('FruitPanel');
  await player.hears('Apple');
  const dice = new Dice(1);
  const shake = (most: number) => dice.between(-most, most);
  for (let tries = 0; tries < 40; tries += 1) {
    const place = { x: shake(900), y: shake(500) };
    for (const pause of [dice.between(0.2, 0.28), 1]) {
      const start = { x: place.x + shake(60), y: place.y + shake(60) };
      player.machine.touch('start', 1, start);
      await player.wait(dice.between(0.05, 0.2));
      player.machine.touch('end', 1, { x: start.x + shake(25), y: start.y + shake(25) });
      await player.wait(pause);
    }
  }
  assert.equal(timesHeard(player, 'You eat the Apple'), 40);
});

// No await may stand between the key and the check: it would let later tasks run and hide a delay.
test('a step is heard in the same task as its key', async () => {
  const { machine, heard, hears } = await at('MarketPanel');
  await hears('Fruit stand');
  const before = heard.length;
  machine.key('down', { code: 'ArrowRight', keyCode: 39 });
  assert.deepEqual(
    heard.slice(before).map(({ sound, speech }) => sound ?? speech),
    ['KQ_UI_Select_Right', 'Bell'],
  );
});

test('keys belong to the panel in front, which gives the focus back', async () => {
  const player = await at('MarketPanel');
  await player.focus('Bell');
  await player.key('Enter');
  await player.hears('Ding');
  await player.key('ArrowRight');
  await player.hears('Stop it');
  await player.key('Enter');
  await player.hears('KQ_UI_Menu_Close');
  await player.hears('Bell');
  await player.key('ArrowLeft');
  await player.hears('Fruit stand');
  await player.key('Enter');
  await player.hears('Apple');
  await player.key('Escape');
  await player.hears('KQ_UI_Menu_Close');
  await player.hears('Fruit stand');
});

// The spaces in the second path must not make it another panel. Both requests are made before the
// first can finish, and so is the jump further down.
test('a panel that is asked for twice comes once, with the newest data; a jump calls it off', async () => {
  const player = await at('MarketPanel');
  await player.hears('Fruit stand');
  const panels = UIManager.getInstance();
  panels.openPanel('test/BellPanel', 'Ding');
  panels.openPanel('test/ BellPanel ', 'Dong');
  await player.hears('Dong');
  assert.equal(hasHeard(player, 'Ding'), false);
  await player.slide('up');
  await player.hears('Fruit stand');

  panels.openPanel('test/BellPanel', 'Ding');
  JumpManager.getInstance().JumpPanelByName('test/FruitPanel');
  await player.hears('Apple');
  await player.wait(1);
  assert.equal(panels.getPanel('BellPanel'), false);
});

test('a closed panel hears nothing more', async () => {
  const player = await at('MarketPanel');
  sendEvent('rain');
  await player.hears('It rains');
  await player.key('Enter');
  await player.hears('Apple');
  sendEvent('rain');
  await player.wait(1);
  assert.equal(timesHeard(player, 'It rains'), 1);
});

// Comparing the length of the whole record catches sounds as well as words.
test('news changes a panel without a word, and leaves the player where he is', async () => {
  const player = await at('StallPanel');
  await player.hears('Bread');
  const before = player.heard.length;
  sendEvent('delivery');
  await player.wait(0.3);
  assert.equal(player.heard.length, before);
  await player.slide('left');
  await player.hears('Eggs');
  await player.slide('left');
  await player.hears('Fresh fish');
});

// Fish has no action by name. The camp's Apple is a row, but its panel has no onRow, so that too
// falls through to reading again.
test('an item that only tells something is read again when it is chosen', async () => {
  const player = await at('StallPanel');
  await player.focus('Fish');
  await player.key('Enter');
  await player.hears('KQ_UI_Click_Right');
  await player.hears('Fish');
  await player.doubleTap();
  await player.hears('Fish');
  const camp = await at('CampPanel', { scene: 'GameLoginScene', data: true });
  await camp.hears('Apple');
  await camp.doubleTap();
  await camp.hears('Apple');
});

test('a note is heard before the panel on which the player then is', async () => {
  const player = await at('MarketPanel');
  UIManager.getInstance().closeOpenPanel('MarketPanel', 'test/StallPanel');
  await player.choose('Bread');
  await player.hears('The bread is yours');
  await player.hears('Fruit stand');
});

// Six more seconds carry the count past 10, so a timer that outlived its panel would be heard.
test('what a panel counts ends with it', async () => {
  const player = await at('StallPanel');
  await player.hears('Open for 5 seconds', 7);
  await player.key('Escape');
  await player.hears('Fruit stand');
  await player.wait(6);
  assert.equal(hasHeard(player, 'Open for 10 seconds'), false);
});

// The path to nextPage runs through CampPanel itself, whereas the shared menu hangs directly under
// Canvas.
test('where nothing is shared a panel leads back and turns its pages by its own menus', async () => {
  const player = await at('CampPanel', { scene: 'GameLoginScene', data: false });
  await player.focus('Tent');
  await player.choose('Back');
  await player.hears('Home');

  const seeing = await at('CampPanel', { scene: 'GameLoginScene', data: true, screenReader: false });
  await seeing.pressAt('Canvas/CampPanel/MainChangePage/nextPage');
  await seeing.press('Fig');
  await seeing.press('Back');
  assert.equal(UIManager.getInstance().getPanel('BellPanel'), true);
});

// The frame is compared by its edges with the focused item. An arrow key brings it back before
// each kind of click, a row and a page button, so that each has something to take away.
test('who sees is shown where the arrow keys have taken him, also on a question, until he clicks', async () => {
  const player = await at('MarketPanel', { screenReader: false });
  const framed = () => edgesOf(player.machine.platform, 'MainRangeIcon');
  const item = (name: string) => edgesOf(player.machine.platform, name);
  assert.equal(framed(), undefined);
  await player.key('ArrowRight');
  assert.deepEqual(framed(), item('bell'));
  await player.key('Enter');
  assert.deepEqual(framed(), item('sound'));
  await player.press('Stop it');
  assert.equal(framed(), undefined);

  await player.press('Fruit stand');
  assert.equal(framed(), undefined);
  for (const click of [
    () => player.press('Banana'),
    () => player.pressAt('Canvas/MainChangePage/nextPage'),
  ]) {
    await player.key('ArrowLeft');
    assert.notEqual(framed(), undefined);
    await click();
    assert.equal(framed(), undefined);
  }
});

// Only speech is ruled out here; sounds may still be heard.
test('by sight the same panels are used with buttons, and nothing is spoken', async () => {
  const player = await at('MarketPanel', { screenReader: false });
  assert.equal(globalData.GlobalData_TouchExplor, false);
  await player.press('Fruit stand');
  await player.press('Banana');
  const panels = UIManager.getInstance();
  assert.equal(panels.getPanel('FruitPanel'), true);
  await player.press('Back');
  assert.equal(panels.getPanel('MarketPanel'), true);
  await player.press('Guide book');
  await player.wait(0.1);
  assert.equal(panels.getPanel('IllustrateMainPanel'), true);
  assert.equal(
    player.heard.some(({ speech }) => speech),
    false,
  );
});

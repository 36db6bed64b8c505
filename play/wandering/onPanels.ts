/** What a player could do on the panel in front, by ear or by sight. */
import type { touch } from '../../game/framework/touch';
import { EditBox, type Node, WebView } from '../../platform/platform';
import type { GamePlayer } from '../driver/gamePlayer';
import { buttonsOnScreen, isByEar, onScreen, panelInFront, placeOf } from '../driver/onScreen';
import type { Dice } from './dice';
import { backKey, type Errands, type Gesture, middleOf, touchAt, waiting } from './gesture';

/** Of a longer list he tries the first rows and one more. */
const firstRows = 12;
/**
 * The names on the left are what a slide takes, those on the right are the keys for the same ways.
 */
const arrows = { right: 'ArrowRight', left: 'ArrowLeft', up: 'ArrowUp', down: 'ArrowDown' } as const;
type Way = keyof typeof arrows;
const ways = Object.keys(arrows) as Way[];
const typed = ['20001', '10001', '0', '99999999999', 'test002', 'x', ' ', ''];

/**
 * Builds a table from an errand's name to a function that makes its gestures, so nothing is done
 * until an errand is picked and run. The names are made of the place and the item, by which a
 * caller can ask for one, as in "top bar: message". When two errands get the same name, the later
 * one replaces the earlier.
 */
export function errandsOnPanel(player: GamePlayer, panel: touch, dice: Dice): Errands {
  const place = placeOf(player.machine.platform);
  const errands = isByEar() ? byEar(player, panel, dice) : bySight(player);
  errands[`${panel.node.name}: escape`] = () => [{ name: 'Escape', act: () => player.key('Escape') }];
  errands['the back key'] = () => [backKey(player)];
  // Some panels lead on by themselves.
  errands[`${place}: wait`] = () => [waiting(player, 3)];
  const [field] = onScreen(player.machine.platform, EditBox);
  if (field) {
    // The server's commands couldn't name an account that is called by a blank.
    const text = dice.oneOf(typed.filter((text) => text !== ' ' || place !== 'AccountLoginPanel'));
    // The text was drawn when the table was built, so the gesture's name tells exactly what gets
    // typed.
    errands[`${place}: type`] = () => [{ name: `type "${text}"`, act: async () => field.type(`${text}\n`) }];
  }
  const [page] = onScreen(player.machine.platform, WebView);
  if (page) {
    const { login } = player.ends;
    // Stands in for the page's own answer: for the login test001 the message is
    // login?account=test001&ticket=local-test001.
    const logIn = async () =>
      page.receive(`login?account=${login}&ticket=local-${login}`, player.server.http);
    errands[`${place}: log in`] = () => [{ name: 'log in on the page', act: logIn }];
  }
  return errands;
}

function byEar(player: GamePlayer, panel: touch, dice: Dice): Errands {
  const { list, node } = panel;
  const place = placeOf(player.machine.platform);
  // Compares the panel itself, not its name: a second panel of the same name counts as another
  // place, and the errand stops there.
  const isHere = () => panelInFront(player.machine.platform) === panel;
  const explore = (item: Node): Gesture => ({
    name: `explore ${item.name}`,
    act: () => touchAt(player, middleOf(item), 0.3),
  });

  /** Slides until nothing is left of the way, and chooses. */
  function* fetch(stepsLeft: () => number): Iterable<Gesture> {
    if (list.inTopBar && list.slots[0]) yield explore(list.slots[0]);
    // The first distance limits the number of slides, while the distance itself is measured anew
    // before each. From 3 steps away he slides at most three times, fewer if he arrives early. If
    // the focus doesn't move he still stops after three, and then chooses whatever has it.
    for (let steps = Math.abs(stepsLeft()); steps > 0 && isHere() && stepsLeft() !== 0; steps -= 1) {
      yield go(player, dice, stepsLeft() > 0 ? 'right' : 'left');
    }
    if (isHere()) yield choose(player, dice);
  }

  const errands: Errands = {
    [`${node.name}: back`]: () => [go(player, dice, 'up')],
    [`${node.name}: down`]: () => [go(player, dice, dice.oneOf(['left', 'right'])), go(player, dice, 'down')],
  };
  const rows = list.rows?.length ?? 0;
  // Without a focused row he counts as standing just past the last. With 5 rows, row 3 is then 3 -
  // 5 = -2, two slides to the left.
  const rowNow = () => (list.focusedRow < 0 ? rows : list.focusedRow);
  for (let row = 0; row < Math.min(rows, firstRows); row += 1) {
    errands[`${place}: row ${row}`] = () => fetch(() => row - rowNow());
  }
  if (rows > firstRows) {
    // The draw is bounded by 60 rows, so in a list of 200 he needn't slide through to the far end.
    const row = Math.floor(dice.between(firstRows, Math.min(rows, 60)));
    errands[`${place}: a later row`] = () => fetch(() => row - rowNow());
  }
  // Where there are rows, single items get no errands: the rows stand for them.
  for (const item of rows > 0 ? [] : list.inTopBar ? list.slots : list.items) {
    errands[`${place}: ${item.name}`] = () => fetch(() => list.items.indexOf(item) - list.selectIdx);
  }
  for (const item of list.topItems) {
    // Items of the top bar are touched directly instead of slid to. The touch may already have led
    // elsewhere, hence the check before he chooses.
    errands[`top bar: ${item.name}`] = function* () {
      yield explore(item);
      if (isHere()) yield choose(player, dice);
    };
  }
  return errands;
}

function bySight(player: GamePlayer): Errands {
  const { platform } = player.machine;
  const top = panelInFront(platform)?.list.topItems.map(({ name }) => name) ?? [];
  const place = placeOf(platform);
  const errands: Errands = {};
  // A button that the top bar also has is filed under "top bar" whatever the place, so the same
  // errand keeps its name from panel to panel. Without a panel in front the list of such names is
  // empty and each button belongs to the place.
  for (const { name, node } of buttonsOnScreen(platform)) {
    const press = { name: `press ${name}`, act: () => touchAt(player, middleOf(node)), chosen: name };
    errands[`${top.includes(name) ? 'top bar' : place}: ${name}`] = () => [press];
  }
  return errands;
}

/** Anything that a hand can do, whether it makes sense here or not. */
export function whimOnPanel(player: GamePlayer, dice: Dice): Gesture {
  const { machine, wait } = player;
  const { width, height } = machine.platform.view.designSize;
  // The middle of the screen is 0, 0: with a width of 1000, x lies between -500 and 500.
  const at = {
    x: Math.round(dice.between(-0.5, 0.5) * width),
    y: Math.round(dice.between(-0.5, 0.5) * height),
  };
  const [first, second] = [dice.oneOf(ways), dice.oneOf(ways)];
  const seconds = dice.between(0.2, 3);
  // Each candidate is built, with its own draws, before one is taken. Choosing stands here twice
  // and so comes up more often, while waiting and the back key share one entry.
  return dice.oneOf<Gesture>([
    ...ways.map((way) => go(player, dice, way)),
    choose(player, dice),
    choose(player, dice),
    { name: `tap at ${at.x}, ${at.y}`, act: () => touchAt(player, at).then(() => wait(0.35)) },
    { name: `explore at ${at.x}, ${at.y}`, act: () => touchAt(player, at, 0.3) },
    { name: `double tap and stay ${seconds.toFixed(1)} s`, act: () => player.doubleHold(seconds) },
    { name: `stroke ${first} and ${second}`, act: () => player.stroke(first, second) },
    { name: 'Escape', act: () => player.key('Escape') },
    { name: 'Backspace', act: () => player.key('Backspace') },
    dice.oneOf([waiting(player, seconds), backKey(player)]),
  ]);
}

function go(player: GamePlayer, dice: Dice, way: Way): Gesture {
  return dice.oneOf([
    { name: `slide ${way}`, act: () => player.slide(way) },
    { name: arrows[way], act: () => player.key(arrows[way]) },
  ]);
}

/**
 * The focused name is read when the gesture is made, not when it is done. Errands by ear therefore
 * make it after their slides; made sooner, it would name the item where he started. By sight there
 * is no focus to name.
 */
function choose(player: GamePlayer, dice: Dice): Gesture {
  const chosen = isByEar() ? panelInFront(player.machine.platform)?.focusedName : undefined;
  return dice.oneOf([
    { name: `double tap on ${chosen}`, act: player.doubleTap, chosen },
    { name: `Enter on ${chosen}`, act: () => player.key('Enter'), chosen },
  ]);
}

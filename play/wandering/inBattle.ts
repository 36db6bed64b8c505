/*
 * Offers what a player can do in a battle as gestures, and plays nothing until the act of one is
 * called. The errands lead to a named end, except for the last, which hands over to whimInBattle.
 * That draws a move for each thumb and a pair of keys, then picks among them. The Dice are shared
 * by these draws, so the order of throws decides what a seed brings.
 */
import { JoystickCtrl } from '../../game/battle/input/JoystickCtrl';
import type { GamePlayer } from '../driver/gamePlayer';
import type { Hand } from '../driver/hand';
import { onScreen, placeOf } from '../driver/onScreen';
import type { Dice } from './dice';
import { backKey, type Errands, type Gesture, waiting } from './gesture';
import { command } from './outsideEvents';

const ways = ['left', 'right', 'up', 'down'] as const;
const opposite = { left: 'right', right: 'left', up: 'down', down: 'up' } as const;
const keys = ['KeyW', 'KeyA', 'KeyS', 'KeyD', 'KeyE', 'KeyQ', 'Space', 'ShiftLeft', 'Tab'] as const;
const strikes = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Space', 'Enter', 'Escape'] as const;

export function errandsInBattle(player: GamePlayer, dice: Dice): Errands {
  const place = placeOf(player.machine.platform);
  // Gives back a function, so the command and the wait are made only when the errand is begun.
  const end = (outcome: string) => () => [command(player, `end NAME ${outcome}`), waiting(player, 1)];
  return {
    [`${place}: win`]: end('win'),
    [`${place}: lose`]: end('lose'),
    [`${place}: cut`]: () => [command(player, 'drop NAME'), waiting(player, 1)],
    // Goes left and back to the right, the stroke that battleActions knows as the menu; the item
    // below goes down and up, its throw.
    [`${place}: menu`]: () => [waiting(player, 1), stroke(player.rightZone, 'right', 'left')],
    [`${place}: item`]: () => [waiting(player, 1), stroke(player.rightZone, 'right', 'down')],
    [`${place}: anything`]: () => [whimInBattle(player, dice)],
  };
}

/** He fights without a plan, at times with both hands at once. */
export function whimInBattle(player: GamePlayer, dice: Dice): Gesture {
  // Thumbs, keys and time are drawn even when the back key is returned instead, so a throw added
  // or moved here changes what later throws of the same seed bring.
  const [left, right] = [leftThumb(player, dice), rightThumb(player, dice)];
  const [held, struck] = [dice.oneOf(keys), dice.oneOf(strikes)];
  const seconds = dice.between(0.05, 1);
  const strike = () => player.key(struck).then(() => player.wait(seconds));
  if (dice.hits(0.01)) return backKey(player);
  // The right thumb fills two of five equal entries, and with the entry for both hands it takes
  // part in three of five.
  return dice.oneOf<Gesture>([
    left,
    right,
    right,
    { name: `${left.name}, ${right.name}`, act: () => Promise.all([left.act(), right.act()]) },
    { name: `${held} with ${struck}`, act: () => player.holdKey(held, strike) },
  ]);
}

function leftThumb({ leftZone, walk, machine }: GamePlayer, dice: Dice): Gesture {
  const way = dice.oneOf(ways);
  // Two entries of three are 90, so at least two walks in three go that way.
  const degrees = dice.oneOf([90, 90, Math.round(dice.between(0, 360))]);
  const seconds = dice.between(0.1, 2);
  const walking = {
    name: `walk to ${degrees} for ${seconds.toFixed(1)} s`,
    act: () => walk(degrees, seconds),
  };
  // With a stick, walking fills two of five entries; without one the list shrinks to three and no
  // walk is offered, though its angle and time were drawn.
  const hasStick = onScreen(machine.platform, JoystickCtrl).length > 0;
  return dice.oneOf<Gesture>([
    ...(hasStick ? [walking, walking] : []),
    { name: 'left: double tap', act: leftZone.doubleTap },
    { name: `left: slide ${way}`, act: () => leftZone.slide(way) },
    stroke(leftZone, 'left', way),
  ]);
}

function rightThumb({ rightZone }: GamePlayer, dice: Dice): Gesture {
  const way = dice.oneOf(ways);
  const seconds = dice.between(0.3, 2);
  return dice.oneOf<Gesture>([
    { name: 'right: tap', act: rightZone.tap },
    { name: `right: hold ${seconds.toFixed(1)} s`, act: () => rightZone.hold(seconds) },
    {
      name: `right: slide ${way}`,
      act: () => rightZone.slide(way),
    },
    stroke(rightZone, 'right', way),
  ]);
}

function stroke(hand: Hand, side: string, way: (typeof ways)[number]): Gesture {
  return { name: `${side}: stroke ${way} and back`, act: () => hand.stroke(way, opposite[way]) };
}

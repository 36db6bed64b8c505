import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Touch } from '../../platform/platform';
import { Gestures } from './gestures';
import type { GestureZone } from './gestureZone';

/**
 * Waits are in seconds, hands in milliseconds: 0.2 here is the 200 of "up 200". The cases sit
 * right at these values, so changing one means changing their numbers, too: 130 aside still pairs
 * with the first tap, 151 no longer does.
 */
const limits = {
  _enableDoubleClicked: true,
  _waitDoubleClickedTime: 0.2,
  _longPressWaitTime: 0.25,
  _doublelongPressWaitTime: 0.25,
  _longPressMoveLength: 200,
  _widestDoubleTap: 150,
};
/**
 * With 50, "right90" at once becomes a slide and its hold timer is cancelled, so 400 + 400 ms
 * still make a stroke with a corner. With 200 the same finger would begin to hold after 250 ms.
 */
const battle = { _longPressMoveLength: 50 };

/**
 * What a hand does, and which hooks that raises. A number lets so many milliseconds pass; "right120" moves the
 * finger; "aside120" lays it down that far beside where "down" does; "b:" is a second finger.
 */
const cases: [what: string, hand: string, hooks: string, own?: Partial<typeof limits>][] = [
  ['a tap waits for a second one', 'down 50 up 199', ''],
  ['and counts when none follows', 'down 50 up 200', 'onSingleClick'],
  ['two taps are a double tap and nothing else', 'down 50 up 199 down 50 up 500', 'onDoubleClick'],
  ['a hand that shakes taps twice, too', 'down left20 up 199 aside130 left20 up 500', 'onDoubleClick'],
  [
    'two taps far apart are none, but the second may begin one',
    'down 50 up 50 aside151 50 up 50 aside151 50 up 500',
    'onDoubleClick',
  ],
  [
    'a dab elsewhere before exploring holds nothing',
    'down 50 up 50 aside151 250 up 500',
    'onPressHoldStart explore onPressHoldEnd',
  ],
  ['nor does it take the focus from who slides', 'down 50 up 50 aside151 right100 up 500', 'onSlideRight'],
  ['two slow taps are two', 'down 50 up 210 down 50 up 210', 'onSingleClick onSingleClick'],
  [
    'without double taps every tap counts at once',
    'down 50 up down 50 up',
    'onSingleClick onSingleClick',
    { _enableDoubleClicked: false },
  ],
  ['a finger that wavers still taps', 'down right30 up 200', 'onSingleClick'],
  ['beyond that it slides', 'down right31 up 200', 'onSlideRight'],
  ['the longer axis decides', 'down left60 up50 up 200', 'onSlideLeft'],
  ['and up or down when both are equal', 'down left50 down50 up', 'onSlideDown'],
  [
    'a slide after a tap leaves no half double tap behind',
    'down 50 up 50 down right100 up 900 down 50 up 200',
    'onSlideRight onSingleClick',
  ],
  ['strokes with a corner have a name', 'down right100 left100 up', 'onGestureRightLeft'],
  ['short strokes leave no trace', 'down right100 up80 right100 up', 'onGestureRightRight'],
  ['a short second stroke leaves a slide', 'down up100 right80 up', 'onSlideUp'],
  [
    'a finger that only presses harder does not cut its stroke',
    'down right100 right0 right100 up',
    'onSlideRight',
  ],
  ['a still finger holds', 'down 250 up', 'onPressHoldStart explore onPressHoldEnd'],
  [
    'and explores wherever it goes',
    'down 250 right5 up',
    'onPressHoldStart explore onPressHoldMove explore onPressHoldEnd',
  ],
  ['a slow slide has become a hold', 'down right200 250 up', 'onPressHoldStart explore onPressHoldEnd'],
  ['a finger that has gone far does not', 'down right201 250 up', 'onSlideRight'],
  [
    'it may take its time where little room is left for holding',
    'down right90 400 left90 400 up',
    'onGestureRightLeft',
    battle,
  ],
  ['but not for ever', 'down right90 501 up', '', battle],
  [
    'a second tap that stays',
    'down 50 up 50 down 250 right5 up 500',
    'onDoublePressHoldStart onDoublePressHoldMove onDoublePressHoldEnd',
  ],
  ['two fingers mean nothing', 'down b:down 50 up b:up 300', ''],
  [
    'a palm that rests ends its hold with the first finger that is lifted, and the next one counts',
    'down 250 b:down b:up 50 b:down 50 b:right100 b:up 300 up',
    'onPressHoldStart explore onPressHoldEnd onSlideRight',
  ],
  [
    'only the finger that stays after a double tap moves and ends that hold: a palm means nothing',
    'down 50 up down 250 b:aside500 b:right5 b:up b:down b:cancel 50 right5 up 300',
    'onDoublePressHoldStart onDoublePressHoldMove onDoublePressHoldEnd',
  ],
  [
    'which ends though a palm still rests there, and the next finger counts',
    'down 50 up down 250 b:down up b:up 300 down 50 up 300',
    'onDoublePressHoldStart onDoublePressHoldEnd onSingleClick',
  ],
  ['a lost finger ends like a lifted one', 'down right100 cancel', 'onSlideRight onPressHoldCancel'],
  ['what is closed in the middle begins afresh', 'down 100 reset 300 up down 50 up 200', 'onSingleClick'],
];

for (const [what, hand, hooks, own] of cases) {
  test(`${what}: ${hand}`, () => assert.equal(play(hand, { ...limits, ...own }), hooks));
}

function play(hand: string, settings: typeof limits): string {
  let now = 0;
  let timers: { due: number; run: () => void }[] = [];
  const raised: string[] = [];
  // Limits are looked up first, then the timer; whatever else `Gestures` asks for becomes a
  // function that notes its own name when called. `onGesture` notes its argument instead, hence
  // "onGestureRightLeft" in the cases. Finger counts and points are dropped.
  const zone = new Proxy(settings, {
    get(_, name) {
      if (name in settings) return settings[name as keyof typeof settings];
      if (name === 'afterTouches') return after;
      return (given: unknown) => raised.push(name === 'onGesture' ? String(given) : String(name));
    },
  }) as unknown as GestureZone;
  const gestures = new Gestures(zone);
  const fingers = new Map<string, Touch>();

  function after(seconds: number, run: () => void) {
    // Counts from the present `now`: a tap lifted at 50 is due at 250, so "up 199" ends at 249
    // with nothing raised.
    const timer = { due: now + seconds * 1000, run };
    timers.push(timer);
    return { cancel: () => (timers = timers.filter((other) => other !== timer)) };
  }

  function pass(ms: number): void {
    now += ms;
    // Taken off the list before they run, so that each runs once. The clock has already made its
    // whole jump, so a timer set by one of them counts from the new time and waits for a later
    // number.
    const due = timers.filter((timer) => timer.due <= now);
    timers = timers.filter((timer) => timer.due > now);
    for (const { run } of due) run();
  }

  for (const step of hand.split(' ')) {
    // Digits tell a move from a lift: "up80" moves, "up" lifts. "250" has no letters and passes
    // time; without "b:" the finger is "a:".
    const [, finger = 'a:', doing, by] = /^(b:)?([a-z]*)(\d*)$/.exec(step) ?? [];
    if (!doing) pass(Number(by));
    else if (doing === 'reset') gestures.reset();
    else if (doing === 'aside' || (doing === 'down' && !by)) {
      const at = { x: Number(by), y: 0 };
      // The ids must differ, for `Gestures` keeps one path per id. `startedAt` stays as it is
      // through later moves: 30 from it is still a tap, 31 a slide.
      const touch = {
        id: finger === 'a:' ? 1 : 2,
        at,
        startedAt: at,
        moved: at,
        isSecond: false,
        moment: now,
        stop() {},
      };
      fingers.set(finger, touch);
      gestures.start(touch);
    } else {
      // The finger must have come down before. It stays in the map after "up" or "reset", so a
      // late "up" still reaches `end`, which finds no path and raises nothing.
      const touch = { ...(fingers.get(finger) as Touch), moment: now };
      if (by) {
        // Up is positive y, as in `Path`. "right0" gives a move of 0, 0, which `Path` ignores.
        const [x, y] = { right: [1, 0], left: [-1, 0], up: [0, 1], down: [0, -1] }[doing] ?? [0, 0];
        const moved = { x: x * Number(by), y: y * Number(by) };
        const next = { ...touch, moved, at: { x: touch.at.x + moved.x, y: touch.at.y + moved.y } };
        // Kept so that the next move, or the lift, starts from where this one ended.
        fingers.set(finger, next);
        gestures.move(next);
      } else if (doing === 'up') gestures.end(touch);
      else gestures.cancel(touch);
    }
  }
  // Timers still pending are not run; a hand that should show a late click has to end with enough
  // time.
  return raised.join(' ');
}

/*
 * Runs the speaker against pretended browsers and checks when the end of a text is reported, what
 * is told about the voice, and what reaches the browser's queue. Each test puts its own
 * `speechSynthesis` and `FakeUtterance` on `globalThis` before it calls `createSpeaker`, which
 * would otherwise settle for the silent speaker. The speaker sets handlers on the utterance, the
 * fake calls them, and a list collects what follows. Time passes by `clock.move` alone. The
 * globals stay until the next test replaces them, so the tests must not overlap.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createClock } from '../headless/clock';
import { createSpeaker } from './speaker';

/** What a browser does with one text, and what must come of it. */
interface Case {
  name: string;
  browser(text: FakeUtterance): void;
  /** When the end is reported, in seconds: at once, by the length of the text, or after long waiting. */
  ends: 'at once' | 'by length' | 'at last';
  unheard: boolean;
}

class FakeUtterance {
  voice = null;
  onstart: (() => void) | null = null;
  onend: (() => void) | null = null;
  onerror: ((event: { error: string }) => void) | null = null;
  constructor(readonly text: string) {}
}

const cases: Case[] = [
  {
    name: 'says it',
    browser(text) {
      text.onstart?.();
      text.onend?.();
    },
    ends: 'at once',
    unheard: false,
  },
  {
    name: 'is interrupted by another page',
    browser(text) {
      text.onstart?.();
      text.onerror?.({ error: 'interrupted' });
    },
    ends: 'at once',
    unheard: false,
  },
  {
    name: 'fails',
    // An error of this kind leads straight into the wait for the length of the text, without the
    // second of patience that a quiet browser gets first.
    browser: (text) => text.onerror?.({ error: 'synthesis-failed' }),
    ends: 'by length',
    unheard: true,
  },
  { name: 'has no voice and keeps quiet about it', browser() {}, ends: 'by length', unheard: true },
  {
    name: 'falls silent in the middle',
    browser: (text) => text.onstart?.(),
    ends: 'at last',
    unheard: false,
  },
];

for (const { name, browser, ends, unheard } of cases) {
  test(`a browser that ${name}: the end of the text comes ${ends}, and only once`, async () => {
    const clock = createClock();
    const heard: string[] = [];
    let isFreed = false;
    const speechSynthesis = {
      speak: (text: FakeUtterance) => clock.after(10, () => browser(text)),
      cancel: () => {
        isFreed = true;
      },
      getVoices: () => [],
    };
    Object.assign(globalThis, { speechSynthesis, SpeechSynthesisUtterance: FakeUtterance });
    const speaker = createSpeaker(clock, (speaks) => speaks || heard.push('unheard'), 'en');
    const how = { language: 'en', rate: 0.5, pitch: 1, volume: 1 };
    speaker.speak('Main menu, with seven things in it', how, () => heard.push('end'));
    // The end must have come by these times, and must not have come by those in `before`. A quiet
    // browser gets 1 s of patience and then the length of the text, together less than 5 s.
    const seconds = { 'at once': 0.1, 'by length': 5, 'at last': 30 };
    const before = { 'at once': 0, 'by length': 0.5, 'at last': 8 };
    await clock.move(before[ends] * 1000);
    assert.ok(!heard.includes('end'));
    await clock.move((seconds[ends] - before[ends]) * 1000);
    assert.deepEqual(heard, unheard ? ['unheard', 'end'] : ['end']);
    await clock.move(60_000);
    assert.equal(heard.at(-1), 'end');
    assert.equal(heard.length, unheard ? 2 : 1);
    // Where the browser never reported an end, the speaker has to cancel, or the text would stay
    // in front of all later ones.
    assert.equal(isFreed, ends !== 'at once', 'nothing holds up the next text');
  });
}

test('a text that is cut ends too, in a later task and before the next one', async () => {
  const clock = createClock();
  const heard: string[] = [];
  const speechSynthesis = {
    speak: () => heard.push('text'),
    cancel: () => heard.push('silence'),
    getVoices: () => [],
  };
  Object.assign(globalThis, { speechSynthesis, SpeechSynthesisUtterance: FakeUtterance });
  const speaker = createSpeaker(clock, () => {}, 'en');
  const how = { language: 'en', rate: 0.5, pitch: 1, volume: 1 };
  speaker.speak('Bag', how, () => heard.push('bag'));
  speaker.speak('Mail', how, () => heard.push('mail'));
  speaker.cancel();
  speaker.cancel();
  // 'Mail' cuts 'Bag', the first `cancel` cuts 'Mail', and the second finds nothing left to cut.
  // No end is in the list yet, because `ended` waits for a later task even when the cut is
  // immediate.
  assert.deepEqual(heard, ['text', 'silence', 'text', 'silence']);
  await clock.move(0);
  assert.deepEqual(heard.splice(0), ['text', 'silence', 'text', 'silence', 'bag', 'mail']);
  await clock.move(60_000);
  assert.deepEqual(heard, [], 'neither is said again');
});

/**
 * Firefox, where one queue serves all pages: it begins only when `isFree`. A page that cancels before never speaks again if
 * another one was `speaking`, and loses its next text otherwise.
 */
function createFirefox(clock: ReturnType<typeof createClock>, begun: string[]) {
  let current: FakeUtterance | undefined;
  let hasBegun = false;
  let queue: FakeUtterance[] = [];
  const advance = () => {
    [current] = queue;
    hasBegun = false;
    clock.after(20, firefox.begin);
  };
  const firefox = {
    isFree: false,
    speaking: true,
    // A text that is sounding stays at the front of the queue, but doesn't count as waiting.
    get pending() {
      return queue.length > (hasBegun ? 1 : 0);
    },
    speak(text: FakeUtterance) {
      assert.ok(!queue.includes(text), 'it would be said twice');
      queue.push(text);
      if (!current) advance();
    },
    begin() {
      if (!firefox.isFree || hasBegun || !current) return;
      hasBegun = true;
      begun.push(current.text);
      current.onstart?.();
    },
    cancel() {
      assert.ok(hasBegun || !firefox.speaking, 'the page would be silent for ever');
      const cut = current;
      // What sounds stays in front until its end is reported, and the rest goes. If nothing has
      // begun, the queue is emptied, and the `shift` below then takes a text that was added within
      // the 20 ms.
      queue = queue.slice(0, hasBegun ? 1 : 0);
      clock.after(20, () => {
        // Several cancels may aim at the same text. The first to get here moves the queue on, and
        // the others must not drop the successor.
        if (!cut || current !== cut) return;
        queue.shift();
        advance();
        // Told only after the queue has moved on, so that the speaker can see from `pending`
        // whether its next text is still there or must be given anew.
        cut.onend?.();
      });
    },
    getVoices: () => [{ name: 'Zira', lang: 'en-US', voiceURI: 'urn:moz-tts:sapi:Zira?en-US' }],
  };
  return firefox;
}

test('in Firefox a page that cuts what waits behind another page’s text goes on speaking, and quick steps are heard at once', async () => {
  const clock = createClock();
  const begun: string[] = [];
  const speechSynthesis = createFirefox(clock, begun);
  Object.assign(globalThis, { speechSynthesis, SpeechSynthesisUtterance: FakeUtterance });
  const speaker = createSpeaker(clock, () => {}, 'en');
  const how = { language: 'en', rate: 0.5, pitch: 1, volume: 1 };
  const step = async (...texts: string[]) => {
    for (const text of texts) {
      speaker.speak(text, how, () => {});
      await clock.move(5);
    }
  };
  await step('Bag', 'Mail', 'Store');
  await clock.move(500);
  speechSynthesis.isFree = true;
  speechSynthesis.begin();
  await clock.move(100);
  // 'Bag' is in front and begins, but its `onstart` cancels at once, which clears 'Mail' and
  // 'Store' away too. When the end of 'Bag' is reported, the speaker gives 'Store' anew, the only
  // one still wanted.
  assert.deepEqual(begun.splice(0), ['Bag', 'Store']);
  await step('Friends', 'Tasks', 'Base');
  await clock.move(100);
  assert.deepEqual(begun.splice(0), ['Base']);

  // A text that never begins, though nobody speaks, holds up no others.
  speechSynthesis.isFree = speechSynthesis.speaking = false;
  speaker.speak('Welcome', how, () => {
    speechSynthesis.isFree = true;
    speaker.speak('Main menu', how, () => {});
  });
  // 'Welcome' is cancelled after its patience and its length, as nobody speaks. 'Main menu' is
  // added within the 20 ms of that cancel and lost with it, so it is heard only because the
  // speaker gives it a second time.
  await clock.move(5000);
  assert.deepEqual(begun, ['Main menu']);
});

test('the voices of Windows speak three times as fast at most in Chrome, too, and faster with every step of the setting', () => {
  // Chrome and Firefox turn the rate into whole steps from -10 to 10, each in a way of its own.
  const browsers = [
    { voiceURI: 'Microsoft Zira - English (United States)', tenfold: 10 },
    { voiceURI: 'urn:moz-tts:sapi:Microsoft Zira Desktop?en-US', tenfold: 3 },
  ];
  for (const { voiceURI, tenfold } of browsers) {
    const steps: number[] = [];
    const speechSynthesis = {
      // At setting 60 Chrome is asked for 10 ** 0.2002, which makes 2.002 and is cut to step 2.
      // Without the speaker's factor of 1.001, a rounding error could leave slightly less than 2,
      // and so step 1.
      speak: ({ rate }: { rate: number }) =>
        steps.push(Math.trunc((10 * Math.log(Math.fround(rate))) / Math.log(tenfold))),
      cancel() {},
      getVoices: () => [{ name: 'Zira', lang: 'en-US', localService: true, voiceURI }],
    };
    Object.assign(globalThis, { speechSynthesis, SpeechSynthesisUtterance: FakeUtterance });
    const speaker = createSpeaker(createClock(), () => {}, 'en');
    for (let setting = 0; setting <= 100; setting += 10)
      speaker.speak('Bag', { language: 'en', rate: setting / 100, pitch: 1, volume: 1 }, () => {});
    assert.deepEqual(steps, [-10, -8, -6, -4, -2, 0, 2, 4, 6, 8, 10]);
  }
});

test('a voice that is too slow for one text isn’t missing, but one that says none of two is', async () => {
  const clock = createClock();
  const told: string[] = [];
  let begins = false;
  const speechSynthesis = {
    speak: (text: FakeUtterance) => begins && text.onstart?.(),
    cancel() {},
    getVoices: () => [{ name: 'own', lang: 'en' }],
  };
  Object.assign(globalThis, { speechSynthesis, SpeechSynthesisUtterance: FakeUtterance });
  const speaker = createSpeaker(clock, (speaks) => told.push(speaks ? 'speaks' : 'missing'), 'en');
  for (const text of ['slow', 'quick', 'slow', 'slow again']) {
    begins = text === 'quick';
    told.push(text);
    speaker.speak(text, { language: 'en', rate: 0.5, pitch: 1, volume: 1 }, () => {});
    await clock.move(5000);
  }
  // 'quick' sets the count of unheard texts back to zero, so the 'slow' after it is a first one
  // again, and only 'slow again' makes two in a row.
  assert.deepEqual(told, ['slow', 'quick', 'speaks', 'slow', 'slow again', 'missing']);
});

test('the voices are looked through again when they have changed, or a text stays unheard', async () => {
  const clock = createClock();
  let looks = 0;
  let begins = true;
  const speechSynthesis = {
    onvoiceschanged() {},
    speak: (text: FakeUtterance) => begins && text.onstart?.(),
    cancel() {},
    getVoices() {
      looks += 1;
      return [{ name: 'own', lang: 'en' }];
    },
  };
  Object.assign(globalThis, { speechSynthesis, SpeechSynthesisUtterance: FakeUtterance });
  const speaker = createSpeaker(clock, () => {}, 'en');
  const say = async () => {
    looks = 0;
    speaker.speak('Bag', { language: 'en', rate: 0.5, pitch: 1, volume: 1 }, () => {});
    await clock.move(5000);
    return looks > 0;
  };
  assert.deepEqual([await say(), await say()], [true, false]);
  speechSynthesis.onvoiceschanged();
  assert.deepEqual([await say(), await say()], [true, false]);
  begins = false;
  // The answer is dropped, because the speaker itself calls `getVoices` when a text stays unheard,
  // and that counts as a look. Whether the voices were forgotten shows only with the next text,
  // which begins.
  await say();
  begins = true;
  assert.equal(await say(), true);
});

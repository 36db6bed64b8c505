/*
 * Reads the colours of the style sheet from its text, works out how bright each is, and fails when
 * a text and its surface are too near in brightness. No browser is needed for it.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

/**
 * The path counts from the working directory, so the tests must be run from the project's root.
 */
const theme = readFileSync('platform/browser/drawing/theme.css', 'utf8');

/** How bright a colour is for the eye, from 0 to 1. */
function brightness(name: string): number {
  const digits = new RegExp(`--${name}: #(\\w{6})`).exec(theme)?.[1] ?? assert.fail(`No colour ${name}`);
  const [red, green, blue] = [0, 2, 4].map((place) => {
    const share = Number.parseInt(digits.slice(place, place + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const pairs = ['ground', 'panel', 'item'].flatMap((surface) =>
  ['text', 'quiet', 'accent', 'warning'].map((text) => [text, surface]),
);

test('every text can be read by weak eyes: 7 to 1 against each surface on which it stands', () => {
  for (const [text, surface] of [...pairs, ['on-accent', 'accent']]) {
    const [bright, dark] = [brightness(text), brightness(surface)].sort((one, other) => other - one);
    // The brighter one stands on top, so white on black gives 1.05 / 0.05 = 21, and two equal
    // colours give 1.
    const contrast = (bright + 0.05) / (dark + 0.05);
    assert.ok(contrast >= 7, `${text} on ${surface}: ${contrast.toFixed(1)}`);
  }
});

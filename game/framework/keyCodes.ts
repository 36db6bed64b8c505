/** The keys that panels know, by their codes. The digits follow their zeros. */
export const keyCodes = {
  backspace: 8,
  enter: 13,
  escape: 27,
  space: 32,
  left: 37,
  up: 38,
  right: 39,
  down: 40,
  zero: 48,
  padZero: 96,
  f12: 123,
} as const;

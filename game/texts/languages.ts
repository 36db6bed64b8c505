/** The languages of the game, under the names that configuration and tables use. */
export const languages = [
  'arab',
  'china',
  'danish',
  'english',
  'france',
  'german',
  'indonesia',
  'portugal',
  'russian',
  'spain',
  'traditional',
  'turkey',
  'yuenan',
] as const;

export type Language = (typeof languages)[number];

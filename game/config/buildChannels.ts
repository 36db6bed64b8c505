/**
 * The ways by which the game reaches its players. `hotUpdataSele` says which one a build is made for, and with it where
 * its configuration lies, in which app it runs, and how its players pay.
 */
export const BuildChannel = {
  test: 0,
  main: 1,
  hongKong: 2,
  china: 3,
  rustore: 4,
  hongKongTest: 5,
  chinaTest: 6,
  google: 7,
} as const;

/** What the operator calls them, in the same order. */
export const channelLabels = [
  ...['velk2_test', 'velk2', 'velk2_hk', 'velk2_cn'],
  ...['velk2_rs', 'velk2_hkts', 'velk2_cnts', 'velk2_gg'],
];

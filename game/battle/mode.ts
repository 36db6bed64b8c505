/** There is one battle; a mode is a record that says how it differs. */

/** All that the field learns of the mode that it serves. */
export interface FieldRules {
  /** What the other players look like. */
  others: 'mate' | 'opponent';
  /** Whether a weapon that appears, and that nobody has dropped, is told to everybody. */
  announcesWeaponLoot: boolean;
  /** What is said of a boss who comes during the battle; absent where he comes without a word. */
  bossText?(name: string, region: string): string;
}

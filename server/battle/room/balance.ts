/** The numbers that all battles on the field share; each mode has its own at its top. Times are milliseconds. */
export const balance = {
  /** What a player has without armour. */
  health: 1000,
  /** The share of his health that each medical kit gives back. */
  healing: { 16001: 0.5, 16002: 1 } as Record<number, number>,
  /** From a death until the player can move again, and until he can be hurt again. */
  revival: { heldFor: 2000, safeFor: 5000 },
  skills: {
    chance: 0.25,
    /** So many times the damage, so many more targets, so many degrees. */
    deadly: 2,
    pierced: 2,
    spread: 60,
  },
  /** The share of its damage that a shot does too close, and to any but its first target. */
  glancing: 0.5,
  bots: { shotEvery: 600, hitChance: 0.5, handling: 1000 },
  /** Every so many fallen monsters leave something behind. */
  lootEvery: 3,
  points: { monster: 10, boss: 100 },
};

/** 1 to 5, by a player's level. */
export const difficultyAt = (level: number) => Math.min(5, 1 + Math.floor((level - 1) / 20));

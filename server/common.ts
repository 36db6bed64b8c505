/** What the server keeps that belongs to nobody alone. Plain data, like an account: it is saved as it stands. */
export interface Common {
  /** When the world was made, in seconds. */
  founded: number;
}

export function newCommon(now: number): Common {
  return { founded: now };
}

import type { Serving } from '../driver/localServer';

/** A world in which hegemony and world boss are open, in whichever time zone it stands. */
export const noon: Serving = { start: new Date(2025, 11, 25, 12).getTime() / 1000 };

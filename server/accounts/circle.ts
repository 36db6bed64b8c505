/** The people around one account: friends, those who want to be, and what has passed between them. */
import type { Account } from './account';
import { people } from './people';

/** A wish to be friends; `id` is the other player. */
interface Application {
  id: number;
  sent: number;
}

/** A gift of energy; `id` is the other player. */
export interface Gift {
  id: number;
  sent: number;
  /** 0 while it waits. */
  collected: number;
}

/** Players are named by their ids. Every time is in seconds. */
export interface Circle {
  /** A friend stays one while he is blocked. */
  friends: number[];
  blocked: number[];
  /** Those he has lately fought beside or against, the last one first. */
  recent: number[];
  applications: { received: Application[]; sent: Application[] };
  gifts: { received: Gift[]; sent: Gift[] };
  /** When he last came, and when he was last there. */
  entered: number;
  seen: number;
}

const mostRecent = 20;

/** Those whom he can call on: not the blocked ones. */
export function friendsOf({ circle }: Account): number[] {
  return circle.friends.filter((id) => !circle.blocked.includes(id));
}

/** For the start of a battle: those who are in it with him become his recent players. */
export function noteMates({ id, circle }: Account, mates: readonly number[]): void {
  const others = mates.filter((mate) => mate !== id);
  circle.recent = [...new Set([...others, ...circle.recent])].slice(0, mostRecent);
}

export function emptyCircle(now: number): Circle {
  return {
    ...{ friends: [], blocked: [], recent: [], entered: now, seen: now },
    applications: { received: [], sent: [] },
    gifts: { received: [], sent: [] },
  };
}

/** Something on every list: eight friends, five of them online, and two gifts to collect. */
export function livelyCircle(now: number): Circle {
  const ids = people.map(({ id }) => id);
  return {
    ...emptyCircle(now),
    friends: ids.slice(0, 8),
    recent: ids.slice(8, 10),
    blocked: ids.slice(-1),
    applications: { received: [{ id: ids[11], sent: now }], sent: [] },
    gifts: { received: ids.slice(0, 2).map((id) => ({ id, sent: now, collected: 0 })), sent: [] },
  };
}

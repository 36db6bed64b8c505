/** Tells those who listen which walls their circle touches. Nothing is pushed back: stopping is their own affair. */
import { attempt } from '../errors';
import { stage } from '../nodes/stage';
import type { Contact, ContactListener } from '../types';
import type { Collider } from '../widgets/collider';
import { bodiesOf, bodyOf, isSolid } from './bodies';
import { overlapOf } from './shapes';

const touchedBy = new WeakMap<Collider, readonly Contact[]>();

/** Once a frame: ended contacts, new ones, then every one that stands, the deepest last. */
export function reportContacts(): void {
  for (const collider of stage.colliders) {
    const { listener } = collider;
    if (!listener) continue;
    const before = touchedBy.get(collider) ?? [];
    const now = isSolid(collider) ? contactsOf(collider) : [];
    touchedBy.set(collider, now);
    attempt(() => tell(listener, before, now));
  }
}

function contactsOf(collider: Collider): Contact[] {
  const circle = bodyOf(collider);
  return bodiesOf('wall')
    .flatMap((wall) => {
      const overlap = overlapOf(circle, wall);
      return overlap ? { other: wall.collider, ...overlap } : [];
    })
    .sort((one, other) => one.depth - other.depth);
}

function tell(listener: ContactListener, before: readonly Contact[], now: readonly Contact[]): void {
  const lacks = (contacts: readonly Contact[], { other }: Contact) =>
    !contacts.some((one) => one.other === other);
  for (const contact of before) if (lacks(now, contact)) listener.onEndContact(contact);
  for (const contact of now) if (lacks(before, contact)) listener.onBeginContact(contact);
  for (const contact of now) listener.onPreSolve(contact);
}

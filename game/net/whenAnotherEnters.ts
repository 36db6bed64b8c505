/** A device may be handed on without a restart, and the next player must find nothing of the last one's. */
import { registEvent, unregistEvent } from '../Manager/core/event';

/** Calls `forget` when the server names another player than before, which is ahead of all that it tells of him. */
export function whenAnotherEnters(owner: object, forget: () => void): void {
  // Every login registers anew.
  unregistEvent('playerChanged', owner);
  registEvent('playerChanged', owner, forget);
}

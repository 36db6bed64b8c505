/** A device may be handed on without a restart, and the next player must find nothing of the last one's. */
import { registEvent, unregistEvent } from '../Manager/core/event';

/**
 * Calls `forget` when the server names another player than before. It may tell of a player before it names him, so
 * the first one, and one who has just got his role, keep what is there.
 */
export function whenAnotherEnters(owner: object, forget: () => void): void {
  // Every login registers anew.
  unregistEvent('playerChanged', owner);
  registEvent('playerChanged', owner, (last) => {
    if (last) forget();
  });
}

/** Asks a player to be friends, unless it is plain that he can't be. */
import type { touch } from '../framework/touch';
import { userDataModel } from '../net/userDataModel';
import { friendDataModel } from './friendDataModel';
import { friendHandler } from './friendHandler';

/** What is said when the server has passed the application on. */
export const applicationSent = 1200051;

export function applyTo(panel: touch, id: number): void {
  if (friendDataModel.isMyLimit()) panel.tell(900025);
  else if (friendDataModel.isFriendExist(id)) panel.tell(900022);
  else if (id === userDataModel.model.id) panel.tell(900023);
  // No message could carry so large an id.
  else if (id >= 2 ** 31) panel.tell(900012);
  else panel.askServer(() => friendHandler.C2S_ADD_FRIEND_REQUEST(id));
}

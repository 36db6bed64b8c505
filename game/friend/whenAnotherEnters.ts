/** A device may be handed on without a restart, and the next player must find nothing of the last one's. */
import { registEvent, unregistEvent } from '../Manager/core/event';
import { userDataModel } from '../net/userDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

const lastPlayers = new WeakMap<object, number | undefined>();

/** Calls `forget` when the server names another player than before, which is ahead of all that it tells of him. */
export function whenAnotherEnters(owner: object, forget: () => void): void {
  unregistEvent(S2CMsgDefine.S2C_USER_INFO_RESPONSE, owner);
  registEvent(S2CMsgDefine.S2C_USER_INFO_RESPONSE, owner, () => {
    const { id } = userDataModel.model;
    if (lastPlayers.get(owner) !== id) forget();
    lastPlayers.set(owner, id);
  });
}

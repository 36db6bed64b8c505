/** A profile and a sender's menu are reached from many places, and lead back to the one that has opened them. */
import type { touch } from '../framework/touch';
import { FriendPanelEnum } from './FriendPanelEnum';
import { friendDataModel } from './friendDataModel';

export function goBackToOpener(panel: touch): void {
  const { panelName = FriendPanelEnum.FRIEND_OPERATION, params = '' } = friendDataModel.popPanel() ?? {};
  panel.go(panelName, params);
}

/** The panels between which friends and chat find their way back. */
export const FriendPanelEnum = {
  FRIEND_MAIN: 'friend/FriendMainPanel',
  FRIEND_PEOPLE: 'friend/FriendPeoplePanel',
  FRIEND_OPERATION: 'friend/FriendOperationPanel',
  FRIEND_APPLY_LIST: 'friend/FriendApplyListPanel',
  FRIEND_APPLY_OPERATION: 'friend/FriendApplyOperationPanel',
  FRIEND_BLACK_LIST: 'friend/FriendBlockingListPanel',
  FRIEND_BLOCKING_OPERATION: 'friend/FriendBlockingOperationPanel',
  FRIEND_PLAYER_OPERATION: 'friend/FriendPlayerOperationPanel',
  FRIEND_PLAYER_LIST: 'friend/FriendPlayerListPanel',
  MESSAGE_CHAT_WORLD: 'message/MessageWorldPanel',
  MESSAGE_CHAT_LIST: 'message/MessageListPanel',
} as const;

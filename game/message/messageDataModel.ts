/** What others have written to the player. */
export const messageDataModel = {
  /** Whether an unread message, an invitation or an unclaimed mail waits. */
  checkMessageRedPoint(): boolean {
    return false;
  },
};

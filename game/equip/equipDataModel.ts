/** The player's arms, and what he wears. */
export const equipDataModel = {
  /** Whether an arm that he wears, or one of its components, can be levelled up now. */
  checkShowEquipLevelUpRedPoint(): boolean {
    return false;
  },
};

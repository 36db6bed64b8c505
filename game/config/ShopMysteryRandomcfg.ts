/** Kept for the chances of the mystery shop's slots; the server draws them, and it has no rows. */
export const ShopMysteryRandomcfg: Record<number, never> = {};

/** Which frames each atlas holds, by its path. */
export const atlases: Record<string, readonly string[]> = {};

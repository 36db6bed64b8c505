/** Where the pictures are that rows of the tables name. */

export const armPicture = ({ icon }: { icon: string }) => `image/itemIcon/armsPlist#${icon}`;

/** Of a player's level. */
export const titleEmblem = ({ icon1 }: { icon1: string }) => `image/battle/junxianPlist#${icon1}`;

/** Of his tier in the hegemony. */
export const tierEmblem = ({ icon1 }: { icon1: string }) => `image/battle/RankPlist#${icon1}`;

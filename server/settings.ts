/** What can be chosen when the server starts. Times are seconds. */
export interface Settings {
  /** How long it takes to win back a point of energy. */
  energyEvery: number;
  /** How often an invented player has something to say to somebody who is online. */
  companyEvery: number;
  /** How long the search for a raid or for hegemony takes, and how long a raid party waits for its last member. */
  searchTime: number;
  roomWait: number;
  /** How long a computer friend takes to follow an invitation, and how often one invites the player. */
  friendAnswers: number;
  invitationEvery: number;
  /** A client that is silent for longer is gone. Browsers slow the timers of hidden pages, so be patient. */
  idleLimit: number;
  /** How often a world that is kept is written, if it has changed. */
  saveEvery: number;
  /** The share of their usual time after which survival's peace ends and hegemony's doors close. */
  phasePace: number;
  /** What the values of players are multiplied by on their way to the field, where clients divide them again. */
  valueFactor: number;
  /** Where the server believes every player to be: a two-letter country code, or nothing when it can't tell. */
  location: string;
  /** How the client is told to log in: 1 by account name, 4 by the ticket of the login page. */
  loginType: 1 | 4;
  /** What the client's configuration says besides the usual, for instance { iswhite: 1 }. */
  configuration: Record<string, string | number>;
  /** Whether the orders of desktop builds, which have no payment service, count as paid at once. */
  desktopsPay: boolean;
  /** Whether a newer version of the game's files is offered. */
  update: boolean;
  /** The origins of the game's own pages; no other page in a browser may talk to the server. */
  pages: string[];
}

export const usual: Settings = {
  energyEvery: 360,
  companyEvery: 240,
  searchTime: 3,
  roomWait: 180,
  friendAnswers: 2,
  invitationEvery: 900,
  idleLimit: 90,
  saveEvery: 0.5,
  phasePace: 1,
  valueFactor: 1,
  location: 'CN',
  loginType: 1,
  configuration: {},
  desktopsPay: true,
  update: false,
  pages: [],
};

/** Nobody who tries something out wants to wait. */
export const quick: Partial<Settings> = {
  energyEvery: 10,
  companyEvery: 20,
  searchTime: 1,
  roomWait: 15,
  friendAnswers: 1,
  invitationEvery: 120,
  phasePace: 0.25,
};

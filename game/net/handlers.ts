/** The features' handlers, in the order in which they register: the first to ask for a message gets it. */
const order = [
  'friendHandler',
  'loginHandler',
  'heartbeatHandler',
  'userDataHandler',
  'mainHandler',
  'gamePlayerHandler',
  'gameFBPlayerHandler',
  'gameSSPlayerHandler',
  'gameBWPlayerHandler',
  'mailHandler',
  'shopHandler',
  'monthweekCardHandler',
  'trainersHandler',
  'teamHandler',
  'rankHandler',
  'arsenalsHandler',
  'messageHandler',
  'taskHandler',
  'gachaHandler',
  'rechargeHandler',
  'towerHandler',
];

export interface Handler {
  registAll(): void;
}

let handlers: Record<string, Handler> = {};

/** Called by the start file; features that aren't there yet are simply missing. */
export function useHandlers(found: Record<string, Handler>): void {
  handlers = found;
}

export function registAllHandlers(): void {
  for (const name of order) handlers[name]?.registAll();
}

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
] as const;

interface Handler {
  registAll(): void;
}

let handlers: Handler[] = [];

/** Called by the start file, since the connection may not import the features. */
export function useHandlers(found: Record<(typeof order)[number], Handler>): void {
  handlers = order.map((name) => found[name]);
}

export function registAllHandlers(): void {
  for (const handler of handlers) handler.registAll();
}

/**
 * The order in which handlers register: the first to ask for a message gets it. A new handler needs no entry here;
 * it follows these.
 */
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
export function useHandlers(found: Record<(typeof order)[number], Handler> & Record<string, Handler>): void {
  const names = new Set([...order, ...Object.keys(found)]);
  handlers = [...names].map((name) => found[name]);
}

export function registAllHandlers(): void {
  for (const handler of handlers) handler.registAll();
}

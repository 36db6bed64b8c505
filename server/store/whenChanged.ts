import type { Player } from '../player';

/**
 * For what opens and closes with the clock. Makes a check for every second, which calls `send` when `stateOf` says
 * something else than at the last look on this connection.
 */
export function whenChanged(stateOf: (player: Player) => unknown, send: (player: Player) => void) {
  const told = new WeakMap<Player, string>();
  return {
    send(player: Player): void {
      told.set(player, JSON.stringify(stateOf(player)));
      send(player);
    },
    check(player: Player): void {
      if (told.has(player) && told.get(player) !== JSON.stringify(stateOf(player))) this.send(player);
    },
  };
}

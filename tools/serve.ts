/** The game on this machine: its pages, and one port above them the game server. */
import { context, type Plugin } from 'esbuild';
import { type GameServer, type ServerOptions, startServer } from '../server/server';
import { pages } from './pages';
import { indexGame } from './prepare/gameIndex';
import { joinTexts } from './prepare/texts';

/** Words and new panels reach the player like any other change. */
const preparing: Plugin = {
  name: 'preparing',
  setup: ({ onStart }) =>
    onStart(async () => {
      await joinTexts();
      indexGame();
    }),
};

/**
 * With the scripts in `more` beside the pages. Call esbuild's `stop` in the end: the builder is a process of its own,
 * and would go on alone.
 */
export async function serveGame(
  port: number,
  options: ServerOptions = {},
  ...more: string[]
): Promise<GameServer> {
  const building = await context({
    ...pages,
    entryPoints: [...pages.entryPoints, ...more],
    plugins: [preparing],
    write: false,
  });
  await building.rebuild();
  const server = await startServer({ ...options, port: port + 1 });
  // Each request gets what the files say by then: to see a change, load the page again.
  await building.serve({ host: '127.0.0.1', port }).catch(async (error) => {
    await server.stop();
    throw error;
  });
  return server;
}

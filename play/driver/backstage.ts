/** What no ear can tell: the rare looks at the scene, and at what the server keeps. */
import assert from 'node:assert/strict';
import type { Account } from '../../server/accounts/account';
import type { GamePlayer } from './gamePlayer';

export function sceneOf({ machine }: Pick<GamePlayer, 'machine'>): string | undefined {
  return machine.platform.scenes.root?.name;
}

/** The account itself, which a test may change. */
export function recordOf({ server }: Pick<GamePlayer, 'server'>, login: string): Account {
  return server.account(login) ?? assert.fail(`${login} has not entered`);
}

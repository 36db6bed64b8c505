/** What no ear can tell: the rare looks at the scene, at what the phone was told, and at what the server keeps. */
import assert from 'node:assert/strict';
import type { Node } from '../../platform/platform';
import { type Account, counterOf } from '../../server/accounts/account';
import { Counter } from '../../server/goods/goods';
import type { GamePlayer } from './gamePlayer';
import { panelInFront } from './onScreen';

type Device = Pick<GamePlayer, 'machine'>;
type Served = Pick<GamePlayer, 'server'>;

export function sceneOf({ machine }: Device): string | undefined {
  return machine.platform.scenes.root?.name;
}

/** The name of the one in front. */
export function panelOf({ machine }: Device): string | undefined {
  return panelInFront(machine.platform)?.node.name;
}

export function nodeAt({ machine }: Device, path: string): Node | null {
  return machine.platform.scenes.root?.find(path) ?? null;
}

/** What the game has asked of its phone, oldest first: each as the method, and what was given to it. */
export function hostCalls({ machine }: Device, methods: RegExp): [method: string, ...given: unknown[]][] {
  return machine.host.calls
    .filter(({ method }) => methods.test(method))
    .map(({ method, given }) => [method, ...given]);
}

/** The account itself, which a test may change. */
export function recordOf({ server }: Served, login: string): Account {
  return server.account(login) ?? assert.fail(`${login} has not entered`);
}

export function diamondsOf(player: Served, login: string): number {
  return counterOf(recordOf(player, login), Counter.diamonds);
}

/** How many messages with such a name have passed between the server and its players, either way. */
export function timesSent({ server }: Served, name: RegExp): number {
  return server.log.filter((frame) => name.test(frame.name)).length;
}

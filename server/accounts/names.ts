/** What a player may call himself. */
import { ErrorCode } from '../../game/proto/MessageError_pb';
import type { World } from '../world';
import { people } from './people';

/** Up to 24 visible characters, blanks only inside, and nobody else's. */
export function faultOfName(world: World, name: string): ErrorCode | undefined {
  if (!/^\P{C}{1,24}$/u.test(name) || name !== name.trim()) return ErrorCode.ERROR_NAME;
  const taken = [...world.accounts.values(), ...people].some((player) => player.name === name);
  return taken ? ErrorCode.ERROR_NAMEEXIST : undefined;
}

/** Accounts that the whitelist rule turns away from the ticket logins. */
import { byId, range } from './rows';

const three = (number: number) => String(number).padStart(3, '0');

export const whitelistcfg: Record<number, { id: number; name: string }> = byId(
  range(1, 149).map((id) => ({ id, name: id < 50 ? `kqtest${three(id)}` : `test${three(id - 49)}` })),
);

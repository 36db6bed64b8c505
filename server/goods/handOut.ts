/** What testers give a player, at the terminal or by the cheat menu. */
import { armscfg } from '../../game/config/armscfg';
import { ItemCommoncfg } from '../../game/config/ItemCommoncfg';
import { ItemPackagecfg } from '../../game/config/ItemPackagecfg';
import { ItemPiececfg } from '../../game/config/ItemPiececfg';
import { ItemSelectcfg } from '../../game/config/ItemSelectcfg';
import { Medalcfg } from '../../game/config/Medalcfg';
import type { Player } from '../player';
import { Counter, Kind } from './goods';
import { Reason, roomFor, trade } from './trade';

/** What there is of each kind: an account is saved, and must not hold what no client knows. */
const things: Record<number, object | undefined> = {
  [Kind.counter]: Object.fromEntries(Object.values(Counter).map((id) => [id, true])),
  [Kind.item]: ItemCommoncfg,
  [Kind.arm]: armscfg,
  [Kind.package]: ItemPackagecfg,
  [Kind.choice]: ItemSelectcfg,
  [Kind.piece]: ItemPiececfg,
  [Kind.medal]: Medalcfg,
};

/** Answers why not, when nothing was given. */
export function handOut(player: Player, type: number, id: number, count: number): string | undefined {
  if (!(id in (things[type] ?? {}))) return `There is no thing ${id} of kind ${type}.`;
  const room = roomFor(player.account, type, id);
  if (count > room) return `That is too many: ${player.account.login} can hold ${room} more.`;
  if (count < 1) return 'The count must be 1 or more.';
  trade(player, { gain: [{ type, id, count }], reason: Reason.gift });
}

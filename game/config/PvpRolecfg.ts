/** The player in hegemony. */
import { type RoleRow, role } from './field/role';
import { byId } from './rows';

export const PvpRolecfg: Record<number, RoleRow> = byId([role]);

/** The player in a team raid. */
import { type RoleRow, role } from './field/role';
import { byId } from './rows';

export const PveGroupRolecfg: Record<number, RoleRow> = byId([role]);

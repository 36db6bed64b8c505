/** The player in survival, world boss and tower. */
import { type RoleRow, role } from './field/role';
import { byId } from './rows';

export const PvepRolecfg: Record<number, RoleRow> = byId([role]);

/** Names that the game gives, and those that it knows. */
import { platform } from '../../../../platform/platform';
import { FamilyNamecfg } from '../../../config/FamilyNamecfg';
import { FemaleNamecfg } from '../../../config/FemaleNamecfg';
import { MaleNamecfg } from '../../../config/MaleNamecfg';
import { whitelistcfg } from '../../../config/whitelistcfg';

/** A name for a new player: 1 is male, all else female. */
export function getRandomName(sex: number): string {
  const { familyName } = FamilyNamecfg[drawnFrom(FamilyNamecfg) + 1];
  if (sex === 1) return familyName + MaleNamecfg[drawnFrom(MaleNamecfg)].Name;
  return familyName + FemaleNamecfg[drawnFrom(FemaleNamecfg)].femaleName;
}

/** Whether the account belongs to a tester; capitals count. */
export function whitelistList(account: string): boolean {
  return Object.values(whitelistcfg).some(({ name }) => name === account);
}

/** A row's number by chance, from 1; the table's last row is never drawn. */
function drawnFrom(table: object): number {
  return Math.floor(platform.random() * (Object.keys(table).length - 1)) || 1;
}

/** What most modes agree on. */
import { getStringByTag } from '../texts/stringGet';
import type { Weapon } from './records';

/** In the order in which every mode applies them. */
export const monsterLists = [
  'enemyAppear',
  'enemyDie',
  'enemyUnderAttack',
  'enemyAttack',
  'enemyMove',
  'enemyDisappear',
] as const;

/** What players do, likewise. */
export const playerLists = [
  'playerAttack',
  'playerUnderAttack',
  'playerOtherAttack',
  'playerUnderOtherAttack',
  'playerMoves',
  'playerReloads',
  'playerChanges',
  'playerRolls',
  'playerPicks',
] as const;

export function bossText(name: string, region: string): string {
  return getStringByTag(8510015, { num1: name, num2: region });
}

/** The name that is spoken in battle, which says the gun's range first. */
export function gunName({ tid }: Pick<Weapon, 'tid'>): string {
  return getStringByTag(`80${tid}`);
}

/** The monsters of hegemony: three sets of four guards who stand still, and four tanks that are dropped in. */
import { fights, type MonsterRow, ninja, rider, soldier, tank, tankBoss } from './field/monsters';
import { byId, range } from './rows';

const guards = (set: number): MonsterRow[] =>
  [soldier, { ...rider, amplify: 110 }, ninja, tank].map((figure, place) => ({
    ...figure,
    ...fights(200, [10000, 15000]),
    id: 10001 + 100 * set + place,
    name: 8601301 + 100 * place + set,
    speed: 0,
  }));

const roaming = [100, 350];
const tanks: MonsterRow[] = [
  { speed: 10, ...fights(200, [4000, 4500], roaming) },
  { speed: 10, ...fights(200, [10000, 12000], roaming) },
  { speed: 22, ...fights(150, [1000, 2000], roaming) },
  { speed: 25, ...fights(50, [2000, 2500], roaming) },
].map((kind, place) => ({
  ...tankBoss,
  ...kind,
  id: 10301 + place,
  name: 8601701 + place,
  foot_music: 300023,
}));

export const PvpMonstercfg: Record<number, MonsterRow> = byId([...range(0, 2).flatMap(guards), ...tanks]);

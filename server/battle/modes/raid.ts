/** Team raid: three against waves of monsters, one area after the other, and then against five bosses. */
import { PveGroupMonstercfg } from '../../../game/config/PveGroupMonstercfg';
import type { Account } from '../../accounts/account';
import { experience, gold } from '../../goods/goods';
import { type Entrant, isBoss } from '../room/actors';
import { recruit } from '../room/Bot';
import { Field } from '../room/Field';
import { distance, nearest, type Point } from '../room/geometry';
import type { Course, Setting } from '../room/mode';
import { BattleType } from '../running';
import { difficultyFor, enterTeam, materialsOf, monsterAt, peopleIn, teamHasWon, toughened } from './common';

const teamSize = 3;
const limit = 600;
/** The kinds of each wave. */
const waves = [
  [1, 2, 5, 1],
  [3, 4, 6, 2, 1],
  [7, 8, 1, 2, 3, 5],
  [4, 5, 6, 7, 8, 3],
  [101],
  [102],
  [103],
  [104],
  [105],
];
/** At the first difficulty. */
const [ordinary, boss] = [
  { health: 350, attack: 10 },
  { health: 2800, attack: 16 },
];
/** Too weak to win by themselves, whoever watches them. */
const matesStrength = 0.15;
const materials = [201002, 202002, 203002, 204002];
const points = { victory: 500, secondLeft: 1 };
/** A wave comes where it is heard, but can't see the team yet. */
const [nearestWave, waveSpread] = [330, 130];
/** Milliseconds in which to get one's bearings, pick things up and reload, and after which a boss is joined by the next. */
const [breather, reinforcement] = [4000, 40_000];

export function raid({ chance, settings }: Setting, accounts: Account[], invited: Entrant[]): Course {
  const difficulty = difficultyFor(accounts[0]);
  const field = new Field(chance, settings.valueFactor, {
    mapId: 10000 + difficulty,
    revivals: 0,
    lootOf: materialsOf(materials, difficulty, chance),
  });
  const { land } = field;
  const mates = recruit(teamSize - accounts.length, chance, invited);
  const bots = enterTeam(field, land.places[0], {
    battle: BattleType.raid,
    accounts,
    mates,
    difficulty,
    strength: matesStrength,
  });
  const coming = [...waves];
  let quietSince = 0;
  let sentAt = 0;

  function nextPlace(): Point {
    const [leader = land.places[0]] = peopleIn(field, bots);
    const apart = land.places.filter((place) => distance(place, leader) >= nearestWave);
    const heard = apart.filter((place) => land.isClear(leader, place));
    return nearest(heard, leader) ?? nearest(apart, leader) ?? leader;
  }

  function sendWave(): void {
    const place = nextPlace();
    sentAt = field.time;
    for (const kind of coming.shift() ?? []) {
      const strength = toughened(kind > 100 ? boss : ordinary, difficulty);
      const row = PveGroupMonstercfg[monsterAt(difficulty, kind)];
      field.spawn(row, land.spotAround(place, 0, waveSpread, chance, [...field.monsters.values()]), strength);
    }
  }

  return {
    type: BattleType.raid,
    field,
    bots,
    limit,
    start: () => ({ Masterid: accounts[0].id }),
    step() {
      if (field.monsters.size > 0) quietSince = field.time;
      const isBossAlone = field.monsters.size === 1 && [...field.monsters.values()].some(isBoss);
      const isDue =
        field.time - quietSince > breather || (isBossAlone && field.time - sentAt > reinforcement);
      if (isDue && coming.length > 0) sendWave();
    },
    hasWon: teamHasWon(field, bots, () => coming.length === 0 && field.monsters.size === 0),
    settle({ tally, carried }, isWon) {
      const secondsLeft = Math.max(0, Math.round(limit - field.time / 1000));
      const score =
        (tally.score + (isWon ? points.victory + points.secondLeft * secondsLeft : 0)) * difficulty;
      const earned = score > 0 ? [gold(2 * score), experience((isWon ? 20 : 5) * difficulty)] : [];
      return { score, gain: [...earned, ...carried] };
    },
  };
}

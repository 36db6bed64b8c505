/** World boss: a team against a mech that hides among its copies, and a bomber who lays bombs at their feet. */
import { PvepMapChangecfg } from '../../../game/config/PvepMapChangecfg';
import { PvepMonstercfg } from '../../../game/config/PvepMonstercfg';
import type { Account } from '../../accounts/account';
import { gold, Kind } from '../../goods/goods';
import type { Entrant, Monster } from '../room/actors';
import { Field } from '../room/Field';
import { distance } from '../room/geometry';
import { strike } from '../room/hits';
import type { Course, Setting } from '../room/mode';
import { BattleType } from '../running';
import { difficultyFor, enterTeam, monsterAt, peopleIn, teamHasWon } from './common';

const limit = 600;
/** Each summons the kind that follows its own. */
const [mech, bomber] = [108, 110];
/** At the first difficulty; a boss has this health for each of the team's people. */
const [boss, copy, bomb] = [
  { health: 9000, attack: 30 },
  { health: 300, attack: 10 },
  { health: 150, attack: 150 },
];
/** Milliseconds: until the bomber joins the mech at the latest, between two summons, and until a bomb goes off. */
const [bomberComes, summonsEvery, fuse] = [90_000, 15_000, 7000];
const mostSummons = 2;
const matesStrength = 0.3;
const medals = { forABoss: 101, forBoth: 102 };

export function worldBoss({ chance, settings }: Setting, accounts: Account[], mates: Entrant[]): Course {
  const difficulty = difficultyFor(accounts[0]);
  const field = new Field(chance, settings.valueFactor, { mapId: 40001, revivals: 2 });
  const deck = field.land.places[4];
  field.beginPhase(PvepMapChangecfg[20000]);
  const bots = enterTeam(field, deck, {
    battle: BattleType.boss,
    accounts,
    mates,
    difficulty,
    strength: matesStrength,
  });
  const rowOf = (kind: number) => PvepMonstercfg[monsterAt(Math.min(3, difficulty), kind)];
  const coming = [mech, bomber];
  const bosses: Monster[] = [];

  function sendBoss(): void {
    const kind = coming.shift();
    if (!kind) return;
    const [leader = deck] = peopleIn(field, bots);
    const strength = { health: boss.health * difficulty * accounts.length, attack: boss.attack };
    const monster = field.spawn(rowOf(kind), field.land.spotAround(leader, 340, 400, chance), strength);
    bosses.push(monster);
    field.after(summonsEvery, () => summon(monster));
  }

  /** A boss summons only while somebody fights it, since its driver's client chooses the summon's place. */
  function summon(summoner: Monster): void {
    const { driver, row, hp, id } = summoner;
    if (hp === 0) return;
    field.after(summonsEvery, () => summon(summoner));
    const summons = [...field.monsters.values()].filter(({ parent }) => parent === summoner);
    if (!driver || summons.length >= mostSummons) return;

    field.tell('MSkills', { MonsterId: id, Skillid: PvepMonstercfg[row.id].skillid[0] });
    const laysBombs = row === rowOf(bomber);
    const { health, attack } = laysBombs ? bomb : copy;
    const strength = { health: health * difficulty, attack };
    const summoned = field.spawn(
      PvepMonstercfg[row.id + 1],
      laysBombs ? driver : summoner,
      strength,
      summoner,
    );
    if (laysBombs) field.after(fuse, () => explode(summoned));
  }

  /** A bomb spares nobody near it, not even the bomber. */
  function explode(charge: Monster): void {
    if (!field.monsters.has(charge.id)) return;
    field.vanish(charge);
    const victims = [
      ...peopleIn(field, bots).filter((one) => field.isVulnerable(one)),
      ...field.monsters.values(),
    ];
    for (const victim of victims) {
      const isThere = victim.kind === 'fighter' || field.monsters.has(victim.id);
      if (isThere && distance(charge, victim) <= charge.row.att_distance) strike(field, charge, victim);
    }
  }

  const fallen = () => bosses.filter(({ hp }) => hp === 0).length;
  sendBoss();
  field.after(bomberComes, sendBoss);
  return {
    type: BattleType.boss,
    field,
    bots,
    limit,
    start: () => ({ Groupid: accounts[0].id }),
    step() {
      if (fallen() > 0) sendBoss();
    },
    hasWon: teamHasWon(field, bots, () => coming.length === 0 && field.monsters.size === 0),
    settle(_fighter, isWon) {
      const felled = fallen();
      const gain = [
        { type: Kind.medal, id: medals.forABoss, count: 2 * felled * difficulty },
        { type: Kind.medal, id: medals.forBoth, count: isWon ? difficulty : 0 },
        gold(1000 * felled * difficulty),
      ];
      return { bosses: felled, gain: gain.filter(({ count }) => count > 0) };
    },
  };
}

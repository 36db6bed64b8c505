/** Survival: six players among monsters. When the peace is over they may rob each other, and radios call them out. */
import { gameParam } from '../../../game/config/GameParamscfg';
import { PvepMapChangecfg } from '../../../game/config/PvepMapChangecfg';
import { PvepMonstercfg } from '../../../game/config/PvepMonstercfg';
import type { Account } from '../../accounts/account';
import { experience, gold, Kind } from '../../goods/goods';
import type { Entrant, Fighter } from '../room/actors';
import { Bot, type Errand, recruit } from '../room/Bot';
import { Field, type Strength } from '../room/Field';
import { distance, type Point } from '../room/geometry';
import type { Course, Setting } from '../room/mode';
import { wornBy } from '../room/weapons';
import { BattleType } from '../running';
import {
  botArms,
  difficultyFor,
  entrant,
  materialsOf,
  monsterAt,
  noticeTakes,
  peopleIn,
  toughened,
} from './common';

const players = 6;
const limit = 480;
const monsters = 20;
/** At the first difficulty. */
const [ordinary, prisoner] = [
  { health: 350, attack: 14 },
  { health: 4200, attack: 30 },
];
/** With it a beginner lives through a minute of their fire. */
const botsStrength = 0.2;
const materials = [201003, 202003, 203003, 204003];
const radio = gameParam('exitItem');
const points = { player: 50, escape: 300 };
/** Milliseconds: until the last computer player comes, until the door is shut for people, and between two new monsters. */
const [latecomer, admission, regrowth] = [20_000, 60_000, 8000];
/** How far computer players hear a rival, and how far from everybody a new monster appears. */
const [earshot, unseen] = [450, 240];

export function survival({ chance, settings }: Setting, first: Account): Course {
  const difficulty = difficultyFor(first);
  const [peace, war] = [1, 0].map((before) => PvepMapChangecfg[10000 + 2 * difficulty - before]);
  const escaped = new Set<Fighter>();
  const field: Field = new Field(chance, settings.valueFactor, {
    mapId: 20000 + difficulty,
    revivals: 2,
    lootOf: materialsOf(materials, difficulty, chance),
    fighterFell(fighter, killer) {
      if (killer) rob(fighter, killer);
    },
    picks(fighter, { goods }) {
      if (goods[0].id !== radio) return undefined;
      escaped.add(fighter);
      field.leave(fighter);
      return {};
    },
  });
  const { land } = field;
  const starts = chance.shuffled(land.places);
  const nextStart = () => starts[field.fighters.length % starts.length];
  const [late, ...punctual] = recruit(players - 1, chance);
  const bots: Bot[] = [];

  const hunt: Errand = (bot) => {
    bot.pickUp([...field.loot.values()].filter(({ goods }) => goods[0].id !== radio));
    const rivals = field.standing.filter((other) => field.isFairGame(bot.fighter, other));
    return (
      bot.nearestWithin(earshot, rivals) ??
      bot.nearestWithin(earshot, field.monsters.values()) ??
      bot.stroll()
    );
  };

  function enterBot(who: Entrant): void {
    const fighter = field.enter(who, botArms(difficulty), nextStart(), {
      strength: botsStrength / difficulty,
    });
    bots.push(new Bot(field, fighter, hunt));
  }

  function spawn(kind: number, spot: Point, strength: Strength): void {
    field.spawn(
      PvepMonstercfg[monsterAt(Math.min(4, difficulty), kind)],
      spot,
      toughened(strength, difficulty),
    );
  }

  /** Near a place, and never in anybody's face. */
  function grow(around: Point): void {
    const spot = land.spotAround(around, 100, 420, chance);
    if (field.standing.every((fighter) => distance(fighter, spot) > unseen)) {
      spawn(chance.between(1, 8), spot, ordinary);
    }
  }

  function regrow(): void {
    if (field.monsters.size < monsters) grow(chance.pick(land.places));
    field.after(regrowth, regrow);
  }

  function endPeace(): void {
    const cell = land.emitter(war.remove_sound[0]) ?? land.places[0];
    field.beginPhase(war);
    // The first difficulty has no boss of its own.
    field.after(noticeTakes, () => spawn(difficulty > 1 ? 101 : 106, cell, prisoner));
    // A radio names itself to whoever stands there, and the others turn to it. Both would cut the news.
    field.after(2 * noticeTakes, dropRadios);
  }

  function dropRadios(): void {
    // Nobody may have to search for the way out: one radio lands within earshot of each of the people.
    const nearPeople = peopleIn(field, bots).map((person) => land.spotAround(person, 220, 300, chance));
    for (const spot of [...land.places, ...nearPeople])
      field.drop([{ type: Kind.item, id: radio, count: 1 }], spot);
  }

  field.beginPhase(peace);
  field.enter(entrant(first), wornBy(first, BattleType.survival), nextStart());
  for (const who of punctual) enterBot(who);
  field.after(latecomer, () => enterBot(late));
  field.after(war.time * 1000 * settings.phasePace, endPeace);
  field.after(regrowth, regrow);
  for (let tries = 0; field.monsters.size < monsters && tries < 1000; tries += 1)
    grow(starts[tries % starts.length]);

  return {
    type: BattleType.survival,
    field,
    bots,
    limit,
    admits(account) {
      const seat = bots.find(({ fighter }) => !fighter.out);
      if (!seat || field.phase !== peace || field.time > admission || difficultyFor(account) !== difficulty)
        return false;
      field.leave(seat.fighter);
      field.enter(entrant(account), wornBy(account, BattleType.survival), nextStart());
      return true;
    },
    hasWon: (fighter) => fighter.out && escaped.has(fighter),
    settle({ tally, carried }, isWon) {
      const score = (tally.score + (isWon ? points.escape : 0)) * difficulty;
      // Who doesn't get out brings home only every other thing.
      const kept = carried.filter((_, place) => isWon || place % 2 === 0);
      const earned = score > 0 ? [gold(3 * score), experience((isWon ? 15 : 5) * difficulty)] : [];
      return { score, gain: [...earned, ...kept] };
    },
  };
}

/** The winner takes a third of the other's points, at least those for a player, and half of what he carries. */
function rob(loser: Fighter, winner: Fighter): void {
  const lost = Math.floor(loser.tally.score / 3);
  const won = Math.max(lost, points.player);
  const goods = loser.carried.splice(0, Math.ceil(loser.carried.length / 2));
  loser.tally.score -= lost;
  winner.tally.score += won;
  winner.carried.push(...goods);
  loser.log.push({ isHis: false, name: winner.who.name, points: lost, goods });
  winner.log.push({ isHis: true, name: loser.who.name, points: won, goods });
}

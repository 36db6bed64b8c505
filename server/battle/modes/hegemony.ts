/** Hegemony: six players against each other with what they find, on a map that closes in, until one is left. */
import { basicArms } from '../../../game/config/armscfg';
import { sum } from '../../../game/config/numbers';
import { PvpMapChangecfg } from '../../../game/config/PvpMapChangecfg';
import { PvpMonstercfg } from '../../../game/config/PvpMonstercfg';
import { tierOf } from '../../../game/config/ranklevelcfg';
import { range } from '../../../game/config/rows';
import { type Account, counterOf } from '../../accounts/account';
import { isUsedUp } from '../../accounts/loadout';
import { Counter } from '../../goods/goods';
import type { Entrant, Fighter } from '../room/actors';
import { Bot, type Errand, recruit } from '../room/Bot';
import { Field } from '../room/Field';
import type { Course, Setting } from '../room/mode';
import { borrowed, type Weapon, wornBy } from '../room/weapons';
import { BattleType } from '../running';
import { entrant, noticeTakes } from './common';
import { asLoot, basicSuit, findable, isBetter, loseWeapon, takeWeapon } from './suits';
import { Zones } from './Zones';

const players = 6;
const limit = 1200;
const [guard, tank] = [
  { health: 600, attack: 150 },
  { health: 3000, attack: 100 },
];
/** By the emblem of the weakest player's tier. A beginner lives through a minute of their fire, whatever they have found. */
const botsStrength = (emblem: number) => 0.4 + 0.6 * (emblem - 1);
const merit = { byPlace: [30, 15, 5, -5, -10, -15], kill: 5, death: 2 };
/** Milliseconds until the last computer player comes. */
const latecomer = 20_000;
/** How far computer players hear a rival while there is room to avoid each other. */
const earshot = 500;
/** The guards of each region have their own name. */
const guardSets: Record<string, number> = { houqinzhongxin: 10000, fashejidi: 10100 };

export function hegemony({ chance, settings }: Setting, accounts: Account[]): Course {
  const field: Field = new Field(chance, settings.valueFactor, {
    mapId: 30001,
    revivals: 2,
    lootOf: () => asLoot(chance.pick(findable)),
    picks: (fighter, loot) => takeWeapon(field, fighter, loot),
    fighterFell(fighter, killer) {
      if (killer) {
        fighter.log.push({ isHis: false, name: killer.who.name, points: merit.death, goods: [] });
        killer.log.push({ isHis: true, name: fighter.who.name, points: merit.kill, goods: [] });
      }
      const losses = loseWeapon(field, fighter);
      fighter.born = zones.quietSpot(fighter);
      return losses;
    },
  });
  const { land } = field;
  const zones = new Zones(field);
  const variant = chance.between(0, 5);
  const stages = range(0, 6).map((stage) => PvpMapChangecfg[10000 + 100 * variant + stage]);
  const waiting = recruit(players - accounts.length, chance);
  const bots: Bot[] = [];
  const emblem = Math.min(...accounts.map((one) => tierOf(counterOf(one, Counter.merit)).type));

  const hunt: Errand = (bot) => {
    const { fighter } = bot;
    const reach = field.phase === stages.at(-1) ? Number.POSITIVE_INFINITY : earshot;
    const wanted = () =>
      [...field.loot.values()].filter((loot) => isBetter(fighter, loot) && land.isClear(fighter, loot));
    bot.pickUp(wanted());
    const rivals = field.standing.filter((other) => other !== fighter);
    return bot.nearestWithin(reach, wanted()) ?? bot.nearestWithin(reach, rivals) ?? bot.stroll();
  };

  function enter(who: Entrant, supplies: Weapon[], strength = 1, pieces: number[] = []): Fighter {
    const fighter = field.enter(who, [...basicArms.map(borrowed), ...supplies], zones.quietSpot(), {
      suit: basicSuit,
      strength,
    });
    // Everybody has a first weapon within earshot: the collector's pieces that he wears, if he has any.
    for (const id of pieces.length > 0 ? pieces : [chance.pick(findable)]) {
      field.drop(asLoot(id), land.spotAround(fighter, 150, 200, chance), fighter);
    }
    return fighter;
  }

  const enterBot = (who: Entrant) => bots.push(new Bot(field, enter(who, [], botsStrength(emblem)), hunt));

  function beginStage(number: number): void {
    field.beginPhase(stages[number]);
    if (stages[number].move_player) zones.clearOut();
    else zones.expect(stages[number + 1]);
    field.after(noticeTakes, () =>
      field.spawn(PvpMonstercfg[chance.between(10301, 10304)], zones.anySpot(), tank),
    );
    field.after(2 * noticeTakes, () => field.drop(asLoot(chance.pick(findable)), zones.anySpot()));
  }

  field.beginPhase(stages[0]);
  for (const number of range(1, 6)) {
    field.after(stages[number].time * 1000 * settings.phasePace, () => beginStage(number));
  }
  for (const account of accounts) {
    enter(entrant(account), wornBy(account, BattleType.hegemony).filter(isUsedUp), 1, account.wornPieces);
  }
  for (const who of waiting.splice(1)) enterBot(who);
  field.after(latecomer, () => waiting.splice(0).forEach(enterBot));
  for (const place of land.places) {
    const set = guardSets[land.regionAt(place) ?? ''] ?? 10200;
    field.spawn(PvpMonstercfg[set + chance.between(1, 4)], land.spotAround(place, 280, 380, chance), guard);
  }

  /** Those who are in come before all who are out: by kills, so that nobody wins by hiding, then by lives and health. */
  function placeOf(fighter: Fighter): number {
    const standing = ({ out, tally, revivals, hp, hpMax }: Fighter) =>
      out ? out.at - limit * 2000 : 10 * tally.kills + revivals + hp / hpMax;
    return 1 + waiting.length + field.fighters.filter((other) => standing(other) > standing(fighter)).length;
  }

  return {
    type: BattleType.hegemony,
    field,
    bots,
    limit,
    start: () => ({ Playersize: field.standing.length + waiting.length }),
    hasWon(fighter) {
      if (fighter.out) return false;
      const isOver = field.standing.length + waiting.length === 1 || field.time >= limit * 1000;
      return isOver ? placeOf(fighter) === 1 : undefined;
    },
    settle(fighter, isWon) {
      // Who stays away until he is given up comes after all who are still in.
      const hasLeft = !fighter.out && field.time < limit * 1000;
      const behind = hasLeft ? field.standing.length + waiting.length : placeOf(fighter);
      const place = isWon ? 1 : Math.max(2, behind);
      const fought = sum(fighter.log.map(({ isHis, points }) => (isHis ? points : -points)));
      const seconds = Math.round((fighter.out?.at ?? field.time) / 1000);
      return { place, seconds, merit: merit.byPlace[Math.min(place, players) - 1] + fought, gain: [] };
    },
  };
}

/** Battle tower: alone against the two monsters of a floor, who wait in the other room. */
import { PvepMapChangecfg } from '../../../game/config/PvepMapChangecfg';
import { PvepMonstercfg } from '../../../game/config/PvepMonstercfg';
import { Towercfg } from '../../../game/config/Towercfg';
import type { Account } from '../../accounts/account';
import { Field } from '../room/Field';
import { facing } from '../room/geometry';
import type { Course, Setting } from '../room/mode';
import { wornBy } from '../room/weapons';
import { BattleType } from '../running';
import { entrant, monsterAt, teamHasWon } from './common';

const limit = 300;
/** The first floors have monsters that stand still; from these floors on they get faster. */
const fasterFrom = [11, 51, 151];
/** The second monster of every fourth floor, who has so many times the health. */
const keeper = { kind: 106, health: 2 };
const strengthOn = (floor: number) => ({ health: 600 + 60 * floor, attack: 20 + floor / 4 });

export function tower({ chance, settings }: Setting, account: Account, floor: number): Course {
  const { battle_id, reward_type, reward_id } = Towercfg[floor];
  const field = new Field(chance, settings.valueFactor, { mapId: battle_id, revivals: 0 });
  const [safe, dangerous] = field.land.places;
  field.beginPhase(PvepMapChangecfg[30000 + floor]);
  field.enter(entrant(account), wornBy(account, BattleType.tower), safe, { angle: facing(safe, dangerous) });

  const difficulty = 1 + fasterFrom.filter((first) => floor >= first).length;
  for (const kind of [1 + (floor % 8), floor % 4 === 0 ? keeper.kind : 1 + ((floor + 3) % 8)]) {
    const { health, attack } = strengthOn(floor);
    const strength = { health: health * (kind === keeper.kind ? keeper.health : 1), attack };
    field.spawn(
      PvepMonstercfg[monsterAt(difficulty, kind)],
      field.land.spotAround(dangerous, 40, 100, chance, [...field.monsters.values()]),
      strength,
    );
  }

  const prize = reward_id.map((id, place) => ({ type: reward_type[place], id, count: 1 }));
  return {
    type: BattleType.tower,
    field,
    bots: [],
    limit,
    hasWon: teamHasWon(field, [], () => field.monsters.size === 0),
    settle: (_fighter, isWon) => ({ floor, gain: isWon ? prize : [] }),
  };
}

/** The shrinking map of hegemony: where people and things are put, and who must leave when a door closes. */
import type { PhaseRow } from '../../../game/config/PvepMapChangecfg';
import type { Fighter } from '../room/actors';
import type { Field } from '../room/Field';
import { distance, type Point } from '../room/geometry';
import { Land } from '../room/Land';

/** Milliseconds for which a client may not have heard that its player was moved. */
const moving = 500;

export class Zones {
  /** No door shuts it off. */
  private readonly arena: Point;
  /** Where nobody has been warned of a door. */
  private places: Point[];

  constructor(private readonly field: Field) {
    this.arena = field.land.places[9];
    this.places = field.chance.shuffled(field.land.places);
  }

  anySpot(): Point {
    const { land, chance } = this.field;
    return land.spotAround(chance.pick(this.places), 100, 250, chance);
  }

  /** At the place that is farthest from his nearest rival. */
  quietSpot(fighter?: Fighter): Point {
    const { land, chance, standing } = this.field;
    const rivals = standing.filter((other) => other !== fighter);
    const quiet = (place: Point) => Math.min(10_000, ...rivals.map((rival) => distance(rival, place)));
    const [place] = [...this.places].sort((one, other) => quiet(other) - quiet(one));
    return land.spotAround(place, 0, 60, chance);
  }

  /** From the warning on nobody is revived behind a door: he might get there only when it has closed. */
  expect({ battle_id, appear_door }: PhaseRow): void {
    const shut = new Land(battle_id);
    shut.moveDoors(appear_door, []);
    this.places = this.places.filter((place) => shut.way(place, this.arena));
  }

  /** Everybody is told a place, also who stays: a client takes the next move of its player for the server's order. */
  clearOut(): void {
    const { field } = this;
    for (const fighter of field.standing) {
      const mayStay = field.land.isClear(fighter, fighter, 10) && field.land.way(fighter, this.arena);
      field.move(fighter, mayStay ? fighter : this.quietSpot(fighter));
      fighter.born = { x: fighter.x, y: fighter.y };
      fighter.heldUntil = Math.max(fighter.heldUntil, field.time + moving);
    }
  }
}

/** The player in a battle of the Lone Hero. */
import { byId } from './rows';

export interface HeroRow {
  id: number;
  /** Milliseconds that an untrained player needs to change guns, to reload and to change lanes. */
  changing_speed: number;
  reload_speed: number;
  tunnel_speed: number;
  /** His step into another lane. */
  tunnel_speed_sound: number;
  /** Tells that his health has come into another band. */
  first_person_injury: number;
}

export const Gd_rolecfg: Record<number, HeroRow> = byId([
  {
    id: 10001,
    changing_speed: 1000,
    reload_speed: 1000,
    tunnel_speed: 1000,
    tunnel_speed_sound: 600001,
    first_person_injury: 410100,
  },
]);

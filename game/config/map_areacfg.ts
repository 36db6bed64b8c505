/** What each kind of ground sounds like underfoot. */
import { byName } from './rows';

export interface GroundRow {
  id: string;
  /** A sound tag, whose name is the value of the footsteps' switch. */
  area: number;
}

/** In the order of their tags; some have two names. */
const materials =
  'Grass/caodi nidi zhuandi Dirt/tudi Concrete/malu Stone/shitoudi dalishilu Wood/mudiban Metal/jinshudi Tile Carpet';

export const map_areacfg: Record<string, GroundRow> = byName(
  materials
    .split(' ')
    .flatMap((names, place) => names.split('/').map((id) => ({ id, area: 810001 + place }))),
);

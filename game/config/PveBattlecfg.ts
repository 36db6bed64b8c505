/** The battlefields of the Lone Hero: one for each stage and difficulty. */
import { GdStagecfg } from './GdStagecfg';
import { byId } from './rows';

export interface BattlefieldRow {
  id: number;
  /** How many lanes it has. */
  road_num: number;
  /** The health in per cent that must be left for the third star. */
  condition_number1: number;
  /** How many groups may reach the player's line for the second star. */
  condition_number2: number;
}

/** From which stages on there is one lane more than three, and one group less than five may get through. */
const wider = { normal: [1000104, 1000106], elite: [1000106, 1000205] };
const stricter = [1000106, 1000501, 1000801];

export const PveBattlecfg: Record<number, BattlefieldRow> = byId(
  Object.values(GdStagecfg).flatMap((stage) => {
    const reached = (steps: number[]) => steps.filter((step) => stage.id >= step).length;
    const field = (id: number, widening: number[], condition_number1: number) => ({
      id,
      road_num: 3 + reached(widening),
      condition_number1,
      condition_number2: 5 - reached(stricter),
    });
    return [
      field(stage.ordinary_battle_field_id, wider.normal, 50),
      field(stage.Elite_battlefield, wider.elite, 80),
    ];
  }),
);

/** The stages of hegemony: three doors close, each a minute after a warning, in one of six orders. */
import { type PhaseRow, phase } from './field/phases';
import { byId } from './rows';

const door = (number: number, warning: number) => ({
  name: `wallDoor30001_${number}`,
  warning,
  closed: warning + 1,
});
const west = door(1, 8500049);
const south = door(2, 8500045);
const east = door(3, 8500043);
const allClosed = 8500048;

const orders = [
  [east, south, west],
  [south, east, west],
  [west, east, south],
  [east, west, south],
  [west, south, east],
  [south, west, east],
];

export const PvpMapChangecfg: Record<number, PhaseRow> = byId(
  orders.flatMap((doors, variant) => {
    // Every stage names all doors that stand, so that it alone puts the map right for somebody who comes back.
    const stage = (number: number, changes?: Partial<PhaseRow>) => {
      const shut = Math.floor(number / 2);
      return phase(10000 + 100 * variant + number, 30001, 1000301 + 10000 * variant + shut, {
        pvp: 1,
        appear_door: doors.slice(0, shut).map(({ name }) => name),
        ...changes,
      });
    };
    return [
      stage(0),
      ...doors.flatMap(({ warning, closed }, before) => [
        stage(2 * before + 1, { time: 300 * before + 240, play_sound: 200039, play_tts: warning }),
        stage(2 * before + 2, {
          time: 300 * before + 300,
          move_player: 1,
          play_sound: 200038,
          play_tts: before === doors.length - 1 ? allClosed : closed,
        }),
      ]),
    ];
  }),
);
